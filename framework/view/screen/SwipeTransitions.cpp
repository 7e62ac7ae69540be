#include "framework/view/screen/SwipeTransitions.h"

namespace velk
{

void ASwipeTransition::Describe(TypeBuilder<ASwipeTransition>& type)
{
    type.Base<AScreenTransition>()
        .Field("direction", &ASwipeTransition::Direction)
        .Field("ease", &ASwipeTransition::Ease)
        .Field("duration", &ASwipeTransition::Duration);
}

Ref<ISwipeTransitionController> ASwipeTransition::ControllerOf(const ScreenDetail* screen)
{
    BaseScreenController* controller = screen ? screen->ScreenController() : nullptr;
    return controller ? controller->Get<ISwipeTransitionController>() : nullptr;
}

Routine ASwipeTransition::OnNewScreenLoaded(Ref<ScreenDetail> newScreen)
{
    Controller2 = ControllerOf(newScreen);
    co_return;
}

Routine ASwipeTransition::Animate(bool)
{
    if (!Controller1 || !Controller2)
        co_return;
    Controller1->Mode = SwipeMode::Leaving;
    Controller2->Mode = SwipeMode::Arriving;
    Controller1->Direction = Controller2->Direction = Direction;
    Controller1->PrepareAnimation();
    Controller2->PrepareAnimation();
    const Action<float> move{this, &ASwipeTransition::Move};
    co_await Advance(Duration, Ease, move);
}

void ASwipeTransition::Move(float progress)
{
    if (Controller1)
        Controller1->Animate(progress);
    if (Controller2)
        Controller2->Animate(progress);
}

void ASwipeTransition::Cleanup()
{
    for (const Ref<ISwipeTransitionController>& controller : {Controller1, Controller2})
        if (controller)
            controller->CleanUpAfterAnimation();
    Controller1 = Controller2 = nullptr;
}

Routine SwipeTransition::OnOldScreenClosing(Ref<ScreenDetail> oldScreen)
{
    Controller1 = ControllerOf(oldScreen);
    co_return;
}

void ScreenshotSwipeTransition::Describe(TypeBuilder<ScreenshotSwipeTransition>& type)
{
    type.Base<ASwipeTransition>().Field("picture", &ScreenshotSwipeTransition::ScreenshotController);
}

Routine ScreenshotSwipeTransition::OnOldScreenClosing(Ref<ScreenDetail>)
{
    ScreenshotController->PrepareAnimation();
    Controller1 = ScreenshotController;
    co_return;
}

} // namespace velk
