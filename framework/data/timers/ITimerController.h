#pragma once

#include "framework/data/timers/ITimerManager.h"

namespace velk
{

// Follows one timer of the service by its id, even when it ends and is started again. All calls go to the
// service and the state follows from there, so an expired timer shows in the next frame.
class ITimerController
{
public:
    virtual ~ITimerController() = default;

    virtual TimerState State() const = 0;
    virtual std::string TimerID() const = 0;
    virtual std::string TimerParam() const = 0;
    virtual Signal<TimerState>& SignalOnTimerStateChange() = 0;
    virtual Signal<double>& SignalOnTimeChange() = 0; // remaining seconds, a few times a second

    virtual void SetTimerID(const std::string& id) = 0;
    virtual double GetRemainingTimeInSeconds() const = 0; // -1 without a timer
    virtual std::string GetTimerExpirationTimeFormat() const = 0;

    // Without an id these do nothing.
    virtual void StartTimer(double seconds, const std::string& param = {}) = 0;
    virtual void AddTime(double seconds) = 0;
    virtual void RemoveTime(double seconds) = 0;
    virtual void ExpireTimer() = 0;
    virtual void RemoveExpiredTimer() = 0; // also a running one

    virtual DateTime GetCurrentDateTime() const = 0;
};

} // namespace velk
