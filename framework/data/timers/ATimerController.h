#pragma once

#include "engine/core/Component.h"
#include "framework/data/timers/FollowedTimer.h"
#include "framework/data/timers/ITimerController.h"

namespace velk
{

// The common part of all timer controllers. `Base` decides when they follow their timer: a component, a view
// in a window or a plain object.
template <class Base>
class ATimerController : public Base, public ITimerController
{
public:
    float UpdateFrequency = 0.25f; // real seconds between two time signals

    TimerState State() const override { return _timer.State; }
    std::string TimerID() const override { return _timerID; }
    std::string TimerParam() const override { return _timer.Info ? _timer.Info->Param : ""; }
    Signal<TimerState>& SignalOnTimerStateChange() override { return _signalOnTimerStateChange; }
    Signal<double>& SignalOnTimeChange() override { return _signalOnTimeChange; }

    void SetTimerID(const std::string& id) override;
    double GetRemainingTimeInSeconds() const override;
    std::string GetTimerExpirationTimeFormat() const override;
    void StartTimer(double seconds, const std::string& param = {}) override;
    void AddTime(double seconds) override;
    void RemoveTime(double seconds) override;
    void ExpireTimer() override;
    void RemoveExpiredTimer() override;
    DateTime GetCurrentDateTime() const override;

protected:
    virtual void UpdateTime() {}              // after each time signal
    virtual void OnStateChange(TimerState) {} // before each state signal

    // Runs the ticking routine; null if nothing should tick now.
    virtual Component* TickHost() = 0;

    // Reads the timer from the service again and reports its state, changed or not.
    void Restart();
    void Clear(); // without a signal

    std::string _timerID;

private:
    static Routine Tick(Weak<ATimerController> self);
    void DoTimeUpdate();
    void UpdateState(bool isForced);
    void OnRefresh(TimerRefreshEvent event, const Ref<TimerInfoSO>& timer);

    FollowedTimer _timer;
    RoutineHandle _tickRoutine;
    Signal<TimerState> _signalOnTimerStateChange;
    Signal<double> _signalOnTimeChange;
};

} // namespace velk
