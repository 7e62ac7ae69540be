#pragma once

#include <string>
#include <vector>

#include "framework/data/storage/SaveObject.h"
#include "framework/data/timers/PlayersClock.h"

namespace velk
{

// One named countdown. Later changes are made to the same object.
class TimerInfoSO : public Tracked
{
public:
    static void Describe(TypeBuilder<TimerInfoSO>& type);

    std::string ID;
    std::string Param;       // for its creator's own use
    int64_t ExpireTicks = 0; // UTC, as in DateTime
    float Duration = 0;      // full length in seconds
    bool IsExpired = false;
    bool IsConsumed = false; // set by the code that handles its end, see AConsumeTimersListener
};

// What the timer service saves.
class TimeManagerSO : public AJsonSaveObjectDirty
{
public:
    using Timers = std::vector<Ref<TimerInfoSO>>;

    static void Describe(TypeBuilder<TimeManagerSO>& type);

    Timers ExpiredTimers; // in the order they ended
    Timers RunningTimers; // the next one to end first
    PlayersClock Clock;   // the clock that they run on

    void InsertRunningTimer(const Ref<TimerInfoSO>& timer); // after those that end at the same time
    void SortTimerOnDurationChange(const Ref<TimerInfoSO>& timer);
    bool IsRunning(const TimerInfoSO& timer) const;

    Ref<TimerInfoSO> GetRunningTimerInfo(const std::string& id) const { return Find(RunningTimers, id); }
    Ref<TimerInfoSO> GetExpiredTimerInfo(const std::string& id) const { return Find(ExpiredTimers, id); }

    void WriteDefaults() override;
    void OnLoaded() override;

private:
    static Ref<TimerInfoSO> Find(const Timers& timers, const std::string& id);
};

} // namespace velk
