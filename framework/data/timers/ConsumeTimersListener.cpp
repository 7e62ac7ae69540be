#include "framework/data/timers/ConsumeTimersListener.h"

#include "framework/data/timers/TimerManager.h"

namespace velk
{
namespace
{

bool IsUnconsumed(const Ref<TimerInfoSO>& timer)
{
    return timer && timer->IsExpired && !timer->IsConsumed;
}

} // namespace

// ---- All timers ----------------------------------------------------------------------------------

void AConsumeTimersListener::OnStart()
{
    Ref<ITimerManager> service = TimerManager::Service();
    if (!service)
        return;
    service->RefreshAll(); // first, so that timers that end now are reported once
    service->OnRefreshSignal().Add({this, &AConsumeTimersListener::OnRefresh});
    service->GetUnconsumedExpiredTimers({this, &AConsumeTimersListener::OnConsume});
}

void AConsumeTimersListener::OnRefresh(TimerRefreshEvent, const Ref<TimerInfoSO>& timer)
{
    if (IsUnconsumed(timer))
        OnConsume(*timer);
}

// ---- A single timer ------------------------------------------------------------------------------

void AConsumeSpecificTimerListener::Describe(TypeBuilder<AConsumeSpecificTimerListener>& type)
{
    type.Base<Component>().Field("TimerID", &AConsumeSpecificTimerListener::_timerID);
}

void AConsumeSpecificTimerListener::SetTimerID(const std::string& id)
{
    OnDisable();
    _timerID = id;
    Ref<ITimerManager> service = TimerManager::Service();
    if (!service || id.empty())
        return;
    Ref<TimerInfoSO> timer = service->GetTimerInfo(id);
    OnEnable();
    if (IsUnconsumed(timer))
        OnConsume(*timer);
}

void AConsumeSpecificTimerListener::OnStart()
{
    SetTimerID(std::string(_timerID));
}

void AConsumeSpecificTimerListener::OnEnable()
{
    if (Ref<ITimerManager> service = TimerManager::Service(); service && !_timerID.empty())
        service->OnRefreshSignal().Add({this, &AConsumeSpecificTimerListener::OnRefresh});
}

void AConsumeSpecificTimerListener::OnDisable()
{
    if (Ref<ITimerManager> service = TimerManager::Service())
        service->OnRefreshSignal().Remove({this, &AConsumeSpecificTimerListener::OnRefresh});
}

void AConsumeSpecificTimerListener::OnRefresh(TimerRefreshEvent, const Ref<TimerInfoSO>& timer)
{
    if (IsUnconsumed(timer) && timer->ID == _timerID)
        OnConsume(*timer);
}

} // namespace velk
