#include "framework/effects/time/TimeAnimatorEngine.h"

namespace velk
{

void TimeAnimatorEngine::Describe(TypeBuilder<TimeAnimatorEngine>& type)
{
    type.Base<UpdateInEditorCore>()
        .Implements<IResetTimers>()
        .Field("time", &TimeAnimatorEngine::GlobalTimeSettings)
        .Field("optimize", &TimeAnimatorEngine::Optimalization)
        .Operation("ResetAnimation", &TimeAnimatorEngine::ResetAnimation)
        .Operation("ResetAllTimers", &TimeAnimatorEngine::ResetAllTimers);
}

void TimeAnimatorEngine::OnEnable()
{
    GlobalTimeSettings.OnEnable();
    UpdateProgress(0, false);
    UpdateInEditorCore::OnEnable();
}

void TimeAnimatorEngine::OnDisable()
{
    UpdateProgress(0, true);
    UpdateInEditorCore::OnDisable();
}

void TimeAnimatorEngine::OnUpdate()
{
    const bool turnOff = UpdateAdvancedTiming();
    UpdateProgress(m_ProgressValue, turnOff);
}

bool TimeAnimatorEngine::UpdateAdvancedTiming()
{
    m_ProgressValue = GlobalTimeSettings.Update(GetDeltaTime());
    return Optimalization && (GlobalTimeSettings.IsCompleted() || !GlobalTimeSettings.IsLoopingProgressing());
}

void TimeAnimatorEngine::ResetTimers()
{
    if (!IsActiveAndEnabled())
        return;
    OnEnable();
    ResetAnimation();
}

void TimeAnimatorEngine::ResetAllTimers()
{
    for (IResetTimers* timers : Owner().Root().GetAllInChildren<IResetTimers>())
        timers->ResetTimers();
}

} // namespace velk
