#include "framework/data/timers/TimerListener.h"

#include <limits>

#include "framework/core/AGame.h"
#include "framework/data/timers/TimerManager.h"

namespace velk
{

void TimerListener::Describe(TypeBuilder<TimerListener>& type)
{
    type.Field("TimerID", &TimerListener::_timerID, Field::Main);
}

void TimerListener::SetTimerID(const std::string& id)
{
    SetTimerID(id, AGame::HasInstance());
}

void TimerListener::SetTimerID(const std::string& id, bool enable)
{
    _timer.Info = nullptr;
    _timerID = id;
    if (enable)
        UpdateState(true);
}

void TimerListener::Enable()
{
    _timer.Info = nullptr;
    UpdateState(true);
}

void TimerListener::Disable()
{
    if (Ref<ITimerManager> service = TimerManager::Service())
        service->OnRefreshSignal().Remove({this, &TimerListener::OnRefresh});
    const TimerState oldState = std::exchange(_timer, {}).State;
    OnStateChange(oldState, TimerState::Undefined);
}

void TimerListener::Dispose()
{
    Disable();
    SignalOnTimerStateChange.RemoveAllListeners();
}

void TimerListener::UpdateState(bool isForced)
{
    const std::optional<TimerState> state = _timer.FindState(_timerID, isForced);
    if (!state || (*state == _timer.State && !isForced))
        return;
    const TimerState oldState = std::exchange(_timer.State, *state);
    if (Ref<ITimerManager> service = TimerManager::Service())
    {
        if (*state == TimerState::Undefined)
            service->OnRefreshSignal().Remove({this, &TimerListener::OnRefresh});
        else
            service->OnRefreshSignal().Add({this, &TimerListener::OnRefresh});
    }
    OnStateChange(oldState, *state);
}

void TimerListener::OnStateChange(TimerState, TimerState newState)
{
    SignalOnTimerStateChange.Dispatch(newState);
}

void TimerListener::OnRefresh(TimerRefreshEvent event, const Ref<TimerInfoSO>& timer)
{
    const bool isSameTimer = timer && timer == _timer.Info;
    if (_timer.AcceptEvent(_timerID, event, timer))
        UpdateState(isSameTimer && event == TimerRefreshEvent::Updated);
}

TimeSpan TimerListener::GetRemainingTimeSpan() const
{
    TimeSpan left;
    Ref<ITimerManager> service = TimerManager::Service();
    return service && service->GetRemainingTimeSpan(_timer.Info, left) ? left : TimeSpan::Max();
}

double TimerListener::GetRemainingTime() const
{
    return _timer.Info ? GetRemainingTimeSpan().TotalSeconds() : std::numeric_limits<double>::max();
}

} // namespace velk
