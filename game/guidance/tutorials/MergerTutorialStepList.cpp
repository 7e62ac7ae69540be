#include "game/guidance/tutorials/MergerTutorialStepList.h"

namespace game
{

void MergerTutorialStep::Describe(TypeBuilder<MergerTutorialStep>& type)
{
    using Self = MergerTutorialStep;
    type.Base<ATutorialStep>()
        .Field("tutor", &Self::Active)
        .Field("bounce", &Self::Bounce)
        .Field("pose", &Self::Pose)
        .Field("gesture", &Self::Gesture)
        .Field("place", &Self::ScreenPos)
        .Field("breathing", &Self::BreathingStyle)
        .Field("says", &Self::BubbleTerm);
}

void MergerTutorialStep::PlaceTutor(Animator& tutor, bool moves) const
{
    tutor.SetInt("ScreenPos", int(ScreenPos));
    tutor.SetBool("Bounce", Bounce);
    tutor.SetBool("Active", Active);
    if (moves)
        tutor.SetTrigger("TriggerTransition");
    tutor.SetInt("Gesture", int(Gesture));
    if (Gesture != TutorGesture::None)
        tutor.SetTrigger("TriggerGesture");
    tutor.SetInt("Pose", int(Pose));
}

void MergerTutorialStepList::Describe(TypeBuilder<MergerTutorialStepList>& type)
{
    type.Base<ATutorialStepList>().Field("steps", &MergerTutorialStepList::_steps);
}

} // namespace game
