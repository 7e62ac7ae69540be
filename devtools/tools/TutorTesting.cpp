#include "devtools/tools/TutorTesting.h"

#include "engine/ui/DebugPanel.h"
#include "framework/core/scene/ComponentExtensions.h"

namespace devtools
{

void TutorTesting::Describe(TypeBuilder<TutorTesting>& type)
{
    type.Base<Component>()
        .Field("stepList", &TutorTesting::StepList, Field::Main)
        .Field("tutorAnimator", &TutorTesting::TutorAnimator)
        .Operation("ShowBubble", &TutorTesting::ShowBubble);
}

void TutorTesting::OnFrame()
{
    for (int i = 0; i < StepList->NumSteps(); ++i)
        if (const MergerTutorialStep& step = *StepList->GetStep(i); DebugPanel::Button(step.StepName))
            Show(step);
}

void TutorTesting::Show(const MergerTutorialStep& step)
{
    _currentStep = &step;
    step.PlaceTutor(*TutorAnimator, step.Bounce || step.Active != _isTutorOnScreen);
    _isTutorOnScreen = step.Active;
    if (step.Pose == TutorPose::DontChange)
        return;
    InvokeAfterTime(*this,
                    {this,
                     [this, &step] {
                         if (_currentStep == &step)
                             TutorAnimator->SetTrigger("TriggerPoseTransition");
                     }},
                    MergerTutorialStep::AnimatorPoseChangeDelay);
}

} // namespace devtools
