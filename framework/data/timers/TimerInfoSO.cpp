#include "framework/data/timers/TimerInfoSO.h"

#include <algorithm>
#include <unordered_set>

#include "engine/base/DateTime.h"

namespace velk
{

void TimerInfoSO::Describe(TypeBuilder<TimerInfoSO>& type)
{
    type.Field("ID", &TimerInfoSO::ID)
        .Field("Param", &TimerInfoSO::Param)
        .Field("ExpireTicks", &TimerInfoSO::ExpireTicks)
        .Field("Duration", &TimerInfoSO::Duration)
        .Field("IsExpired", &TimerInfoSO::IsExpired)
        .Field("IsConsumed", &TimerInfoSO::IsConsumed);
}

void TimeManagerSO::Describe(TypeBuilder<TimeManagerSO>& type)
{
    type.Field("ExpiredTimers", &TimeManagerSO::ExpiredTimers)
        .Field("RunningTimers", &TimeManagerSO::RunningTimers)
        .Field("Clock", &TimeManagerSO::Clock);
}

void TimeManagerSO::WriteDefaults()
{
    ExpiredTimers.clear();
    RunningTimers.clear();
}

// A damaged file must not break the rules that the service relies on.
void TimeManagerSO::OnLoaded()
{
    std::unordered_set<std::string> ids;
    for (Timers* timers : {&RunningTimers, &ExpiredTimers})
    {
        std::erase_if(*timers,
                      [&](const Ref<TimerInfoSO>& timer) { return !timer || !ids.insert(timer->ID).second; });
        for (const Ref<TimerInfoSO>& timer : *timers)
            timer->ExpireTicks = std::clamp<int64_t>(timer->ExpireTicks, 0, DateTime::MaxTicks);
    }
    Clock.OnLoaded();
    std::ranges::stable_sort(RunningTimers, {}, [](const auto& timer) { return timer->ExpireTicks; });
}

void TimeManagerSO::InsertRunningTimer(const Ref<TimerInfoSO>& timer)
{
    auto position = std::ranges::upper_bound(RunningTimers, timer->ExpireTicks, {},
                                             [](const auto& running) { return running->ExpireTicks; });
    RunningTimers.insert(position, timer);
}

void TimeManagerSO::SortTimerOnDurationChange(const Ref<TimerInfoSO>& timer)
{
    if (std::erase(RunningTimers, timer) > 0)
        InsertRunningTimer(timer);
}

bool TimeManagerSO::IsRunning(const TimerInfoSO& timer) const
{
    return std::ranges::any_of(RunningTimers, [&](const auto& running) { return running.Get() == &timer; });
}

Ref<TimerInfoSO> TimeManagerSO::Find(const Timers& timers, const std::string& id)
{
    auto found =
        std::ranges::find(timers, id, [](const auto& timer) -> const std::string& { return timer->ID; });
    return found == timers.end() ? nullptr : *found;
}

} // namespace velk
