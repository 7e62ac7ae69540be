#include "framework/data/timers/TimerController.h"

#include "framework/core/AGame.h"
#include "framework/data/timers/TimerManager.h"

namespace velk
{

// ---- Shared by all controllers -------------------------------------------------------------------

template <class Base>
void ATimerController<Base>::SetTimerID(const std::string& id)
{
    Clear();
    _timerID = id;
    Restart();
}

template <class Base>
void ATimerController<Base>::Clear()
{
    if (Ref<ITimerManager> service = TimerManager::Service())
        service->OnRefreshSignal().Remove({this, &ATimerController::OnRefresh});
    _timer = {};
    _tickRoutine.Stop();
}

template <class Base>
void ATimerController<Base>::Restart()
{
    _timer.Info = nullptr; // a subclass may have moved on to another id
    if (Ref<ITimerManager> service = TimerManager::Service(); service && !TimerID().empty())
        _timer.Info = service->GetTimerInfo(TimerID());
    UpdateState(true);
}

template <class Base>
void ATimerController<Base>::UpdateState(bool isForced)
{
    const std::optional<TimerState> state = _timer.FindState(TimerID(), isForced);
    if (!state || (*state == _timer.State && !isForced))
        return;
    const bool isChanged = *state != _timer.State;
    _timer.State = *state;
    if (isChanged)
    {
        _tickRoutine.Stop();
        if (Component* host = *state == TimerState::Running ? TickHost() : nullptr)
            _tickRoutine = host->Start(Tick(this));
        // Before any signal: a listener may start the timer at once.
        if (Ref<ITimerManager> service = TimerManager::Service(); service && *state != TimerState::Undefined)
            service->OnRefreshSignal().Add({this, &ATimerController::OnRefresh});
    }
    OnStateChange(*state);
    _signalOnTimerStateChange.Dispatch(*state);
}

template <class Base>
void ATimerController<Base>::OnRefresh(TimerRefreshEvent event, const Ref<TimerInfoSO>& timer)
{
    if (_timer.AcceptEvent(TimerID(), event, timer))
        UpdateState(false);
}

// The game object may run this routine, which must not keep an unused controller alive.
template <class Base>
Routine ATimerController<Base>::Tick(Weak<ATimerController> self)
{
    while (self && self->State() == TimerState::Running)
    {
        self->DoTimeUpdate();
        co_await RealSeconds(self->UpdateFrequency);
    }
}

template <class Base>
void ATimerController<Base>::DoTimeUpdate()
{
    _signalOnTimeChange.Dispatch(GetRemainingTimeInSeconds());
    UpdateTime();
}

template <class Base>
double ATimerController<Base>::GetRemainingTimeInSeconds() const
{
    return _timer.Info ? TimerManager::Service()->GetTimerExpirationDuration(*_timer.Info) : -1;
}

template <class Base>
std::string ATimerController<Base>::GetTimerExpirationTimeFormat() const
{
    return _timer.Info ? TimerManager::Service()->GetTimerExpirationDurationFormat(_timer.Info) : "";
}

template <class Base>
void ATimerController<Base>::StartTimer(double seconds, const std::string& param)
{
    if (!TimerID().empty())
        TimerManager::Service()->CreateTimer(TimerID(), float(seconds), param);
}

template <class Base>
void ATimerController<Base>::AddTime(double seconds)
{
    if (!TimerID().empty())
        TimerManager::Service()->IncreaseTimerIfRunning(TimerID(), float(seconds));
}

template <class Base>
void ATimerController<Base>::RemoveTime(double seconds)
{
    if (!TimerID().empty())
        TimerManager::Service()->DecreaseTimerIfRunning(TimerID(), float(seconds));
}

template <class Base>
void ATimerController<Base>::ExpireTimer()
{
    if (!TimerID().empty())
        TimerManager::Service()->SetExpiredIfRunning(TimerID());
}

template <class Base>
void ATimerController<Base>::RemoveExpiredTimer()
{
    if (!TimerID().empty())
        TimerManager::Service()->RemoveTimer(TimerID());
}

template <class Base>
DateTime ATimerController<Base>::GetCurrentDateTime() const
{
    return TimerManager::Service()->GetCurrentDateTime();
}

template class ATimerController<Component>;
template class ATimerController<AWindowBehaviour>;
template class ATimerController<Tracked>;

// ---- In a scene ----------------------------------------------------------------------------------

void TimerController::Describe(TypeBuilder<TimerController>& type)
{
    type.Base<Component>()
        .Implements<ITimerController>()
        .Field("TimerID", &TimerController::_timerID)
        .Field("UpdateFrequency", &TimerController::UpdateFrequency);
}

void TimerController::OnStart()
{
    _isInitialized = true;
    TimerController::OnEnable();
}

void TimerController::OnEnable()
{
    if (!_isInitialized)
        return;
    Clear();
    if (!TimerID().empty())
        Restart();
}

void TimerController::OnDisable()
{
    Clear();
}

// ---- In a window ---------------------------------------------------------------------------------

void TimerControllerInWindow::Describe(TypeBuilder<TimerControllerInWindow>& type)
{
    type.Base<AWindowBehaviour>()
        .Implements<ITimerController>()
        .Field("TimerID", &TimerControllerInWindow::_timerID)
        .Field("UpdateFrequency", &TimerControllerInWindow::UpdateFrequency);
}

void TimerControllerInWindow::OnShowView(BaseParentViewBehaviour* parentView)
{
    AWindowBehaviour::OnShowView(parentView);
    Clear();
    Restart();
}

void TimerControllerInWindow::OnHideView(BaseParentViewBehaviour* parentView)
{
    AWindowBehaviour::OnHideView(parentView);
    Clear();
}

// ---- In code -------------------------------------------------------------------------------------

Component* TimerControllerObject::TickHost()
{
    return AGame::Instance();
}

} // namespace velk
