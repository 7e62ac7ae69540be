#pragma once

#include "framework/data/timers/FollowedTimer.h"

namespace velk
{

// A light follower of one timer: it tells state changes and answers how long is left, but doesn't tick.
class TimerListener : public Tracked
{
public:
    static void Describe(TypeBuilder<TimerListener>& type);

    TimerListener() = default;
    explicit TimerListener(std::string id) : _timerID(std::move(id)) {}

    Signal<TimerState> SignalOnTimerStateChange;

    const std::string& TimerID() const { return _timerID; }
    void SetTimerID(const std::string& id); // follows it at once when there is a game object
    void SetTimerID(const std::string& id, bool enable);

    void Enable();
    void Disable(); // tells `Undefined`, also when it was that already
    void Dispose();

    TimerState State() const { return _timer.State; }
    bool IsRunning() const { return State() == TimerState::Running; }
    bool IsActive() const { return IsRunning(); }
    bool IsExpired() const { return State() == TimerState::Expired; }
    std::string TimerParam() const { return _timer.Info ? _timer.Info->Param : ""; }

    // The longest there is when there is no timer.
    int64_t GetRemainingTicks() const { return GetRemainingTimeSpan().Ticks(); }
    TimeSpan GetRemainingTimeSpan() const;
    double GetRemainingTime() const; // seconds

protected:
    virtual void OnStateChange(TimerState oldState, TimerState newState);

private:
    void UpdateState(bool isForced);
    void OnRefresh(TimerRefreshEvent event, const Ref<TimerInfoSO>& timer);

    std::string _timerID;
    FollowedTimer _timer;
};

} // namespace velk
