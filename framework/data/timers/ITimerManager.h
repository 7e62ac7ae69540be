#pragma once

#include "engine/base/DateTime.h"
#include "engine/core/Signal.h"
#include "framework/data/timers/TimerInfoSO.h"

namespace velk
{

enum class TimerRefreshEvent
{
    GlobalRefresh, // sent without a timer, after all that ended together
    Added,
    Updated,
    Expired,
    Disposed
};

enum class TimerState
{
    Undefined,  // without an id
    NotRunning, // there is no such timer
    Running,
    Expired
};

// Named countdowns on the UTC clock that continue while the game is closed. An id has at most one timer,
// running or expired. Every change is saved.
class ITimerManager
{
public:
    using ExpiredListener = Action<TimerInfoSO&>;
    using Timers = TimeManagerSO::Timers;

    virtual ~ITimerManager() = default;

    virtual Signal<TimerRefreshEvent, Ref<TimerInfoSO>>& OnRefreshSignal() = 0;
    // Called for all timers with that id, including later ones. Listeners aren't saved.
    virtual void AddExpiredTimerListener(const std::string& id, ExpiredListener listener) = 0;
    virtual void RemoveExpiredTimerListener(const std::string& id, const ExpiredListener& listener) = 0;

    // These don't notify any listeners.
    virtual void ClearAllExpired() = 0;
    virtual void ClearAllRunning() = 0;
    virtual void Clear() = 0;

    // A running timer with that id is restarted, an expired one is replaced.
    virtual Ref<TimerInfoSO> CreateTimer(const std::string& id, float seconds,
                                         const std::string& param = {}) = 0;
    virtual Ref<TimerInfoSO> RemoveTimer(const std::string& id) = 0;

    // These return false if no timer with that id is running.
    virtual bool IncreaseTimerIfRunning(const std::string& id, float seconds) = 0;
    virtual bool DecreaseTimerIfRunning(const std::string& id, float seconds) = 0;
    virtual bool SkipAmountOfSecondsIfRunning(const std::string& id, float seconds) = 0; // keeps Duration
    virtual bool ChangeTimerDurationIfRunning(const std::string& id, float seconds) = 0; // from now on
    // It ends in the next frame. Given the timer itself, returns true even if that one has already ended.
    virtual bool SetExpiredIfRunning(const Ref<TimerInfoSO>& timer) = 0;
    virtual bool SetExpiredIfRunning(const std::string& id) = 0;
    virtual void SetAllExpired() = 0; // at once

    // These two let the timer expire first if its time is up, and still return it.
    virtual Ref<TimerInfoSO> GetTimerInfo(const std::string& id) = 0;
    virtual Ref<TimerInfoSO> GetRunningTimerInfo(const std::string& id) = 0;
    virtual Ref<TimerInfoSO> GetExpiredTimerInfo(const std::string& id) const = 0;
    virtual void GetUnconsumedExpiredTimers(const ExpiredListener& action) const = 0;
    virtual Timers GetRunningTimersWithPrefix(const std::string& prefix) const = 0;
    virtual Timers GetExpiredTimersWithPrefix(const std::string& prefix) const = 0;
    virtual Timers GetTimersWithPrefix(const std::string& prefix) const = 0; // the running ones first

    // Negative after the timer's end.
    virtual double GetTimerExpirationDuration(const TimerInfoSO& timer) const = 0; // seconds
    virtual std::string GetTimerExpirationDurationFormat(const Ref<TimerInfoSO>& timer) const = 0;
    virtual std::string GetTimerExpirationDurationFormat(const std::string& id) = 0;
    virtual bool GetRemainingTicks(const Ref<TimerInfoSO>& timer, int64_t& ticks) const = 0;
    virtual bool GetRemainingTimeSpan(const Ref<TimerInfoSO>& timer, TimeSpan& span) const = 0;

    virtual bool IsTimerRunning(const std::string& id) = 0;
    virtual bool IsTimerExpired(const std::string& id) = 0;
    virtual bool IsTimerDefined(const std::string& id) const = 0; // running or expired; doesn't refresh

    virtual bool RefreshTimerInfo(const Ref<TimerInfoSO>& timer) = 0; // true if it has just expired
    virtual void RefreshAll() = 0;

    virtual DateTime GetCurrentDateTime() const = 0; // UTC, see PlayersClock
    virtual int64_t GetCurrentTicks() const = 0;
    virtual void Save() = 0;
};

} // namespace velk
