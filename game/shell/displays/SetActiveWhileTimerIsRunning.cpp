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
    Listen(_timerController->SignalOnTimerStateChange(), &SetActiveWhileTimerIsRunning::Apply);
    Apply(_timerController->State());
}

void SetActiveWhileTimerIsRunning::Apply(TimerState state)
{
    for (const Ref<SceneObject>& object : _controlledObjects)
        if (object)
            object->SetActive((state == TimerState::Running) == _active);
}

} // namespace game
