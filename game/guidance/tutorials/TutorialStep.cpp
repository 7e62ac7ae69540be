#include "game/guidance/tutorials/TutorialStep.h"

namespace game
{
namespace
{

bool IsFulfilled(const Ref<ICondition>& condition)
{
    return condition->Evaluate();
}

} // namespace

void ATutorialStep::Describe(TypeBuilder<ATutorialStep>& type)
{
    using Self = ATutorialStep;
    type.Field("name", &Self::StepName)
        .Field("hideOnEnter", &Self::HideOnEnter)
        .Field("showOnEnter", &Self::ShowOnEnter)
        .Field("onEnter", &Self::ExecuteOnEnter)
        .Field("hideOnExit", &Self::HideOnExit)
        .Field("showOnExit", &Self::ShowOnExit)
        .Field("onExit", &Self::ExecuteOnExit)
        .Field("step", &Self::StepType)
        .Field("tapDelay", &Self::TapToContinueDelay)
        .Field("waitUntil", &Self::WaitUntil)
        .Field("seconds", &Self::SecondsToWait)
        .Field("blocksTouches", &Self::BlockRaycasts)
        .Field("overlay", &Self::OverlayType)
        .Field("cornerRadius", &Self::SpotlightMaxCornerRadius)
        .Field("dragFrom", &Self::DragFrom)
        .Field("dragTo", &Self::DragTo)
        .Field("click", &Self::ClickTarget)
        .Field("alsoLit", &Self::AdditionalSpotlightTargets)
        .Field("skipOnlyIfPreviousSkipped", &Self::SkipOnlyIfPreviousSkipped)
        .Field("skipIf", &Self::SkipStepIfAnyTrue)
        .Field("bubble", &Self::ShowBubble);
}

bool ATutorialStep::CheckAlreadyCompleted() const
{
    return std::ranges::any_of(SkipStepIfAnyTrue, &IsFulfilled);
}

void ATutorialStepList::Describe(TypeBuilder<ATutorialStepList>& type)
{
    type.Base<Asset>()
        .Field("analyticsID", &ATutorialStepList::AnalyticsID)
        .Field("startIf", &ATutorialStepList::StartConditions);
}

bool ATutorialStepList::IsReadyToStart() const
{
    return std::ranges::all_of(StartConditions, &IsFulfilled);
}

} // namespace game
