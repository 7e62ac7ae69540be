#include "game/shell/displays/SetActiveWhileTimerIsRunning.h"

namespace game
{

void SetActiveWhileTimerIsRunning::Describe(TypeBuilder<SetActiveWhileTimerIsRunning>& type)
{
    using Self = SetActiveWhileTimerIsRunning;
    type.Base<AViewBehaviour>()
        .Field("timer", &Self::_timerController)
        .Field("objects", &Self::_controlledObjects)
        .Field("active", &Self::_active);
}

void SetActiveWhileTimerIsRunning::OnShow()
{
    AViewBehaviour::OnShow();
    if (!_timerController)
        return;
    _timerController->SignalOnTimerStateChange().Add({this, &SetActiveWhileTimerIsRunning::Apply});
    Apply(_timerController->State());
}

void SetActiveWhileTimerIsRunning::OnHide()
{
    if (_timerController)
        _timerController->SignalOnTimerStateChange().Remove({this, &SetActiveWhileTimerIsRunning::Apply});
    AViewBehaviour::OnHide();
}

void SetActiveWhileTimerIsRunning::Apply(TimerState state)
{
    for (const Ref<SceneObject>& object : _controlledObjects)
        if (object)
            object->SetActive((state == TimerState::Running) == _active);
}

} // namespace game
