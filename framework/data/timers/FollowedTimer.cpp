#include "framework/data/timers/FollowedTimer.h"

#include "framework/data/timers/TimerManager.h"

namespace velk
{

std::optional<TimerState> FollowedTimer::FindState(const std::string& id, bool& isForced)
{
    if (!Info)
    {
        if (id.empty())
            return TimerState::Undefined;
        Ref<ITimerManager> service = TimerManager::Service();
        if (!service)
            return std::nullopt;
        Info = service->GetTimerInfo(id);
        if (!Info)
            return TimerState::NotRunning;
        isForced = false;
    }
    return Info->IsExpired ? TimerState::Expired : TimerState::Running;
}

bool FollowedTimer::AcceptEvent(const std::string& id, TimerRefreshEvent event, const Ref<TimerInfoSO>& timer)
{
    if (!timer)
        return false;
    if (timer == Info)
    {
        if (event == TimerRefreshEvent::Disposed)
            Info = nullptr;
        return true;
    }
    const bool isNewOne = State == TimerState::NotRunning ? event != TimerRefreshEvent::Disposed
                                                          : event == TimerRefreshEvent::Added;
    if (!isNewOne || timer->ID != id)
        return false;
    Info = timer;
    return true;
}

} // namespace velk
