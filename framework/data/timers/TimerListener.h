#pragma once

#include "framework/data/timers/FollowedTimer.h"

namespace velk
{

// Follows one timer without ticking: it reports state changes and returns the time left when asked.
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
    void Disable(); // reports `Undefined`, even if that was the state already
    void Dispose();

    TimerState State() const { return _timer.State; }
    bool IsRunning() const { return State() == TimerState::Running; }
    bool IsActive() const { return IsRunning(); }
    bool IsExpired() const { return State() == TimerState::Expired; }
    std::string TimerParam() const { return _timer.Info ? _timer.Info->Param : ""; }

    // The largest possible value if there is no timer.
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
