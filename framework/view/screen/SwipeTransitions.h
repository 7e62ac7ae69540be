#pragma once

#include "framework/view/screen/AScreenTransition.h"
#include "framework/view/screen/SwipeControllers.h"

namespace velk
{

class ASwipeTransition : public AScreenTransition
{
public:
    static void Describe(TypeBuilder<ASwipeTransition>& type);

    SwipeDirection Direction = SwipeDirection::Left;
    engine::Ease Ease = engine::Ease::InOutQuad;
    float Duration = 0.5f; // seconds

    Routine OnNewScreenLoaded(Ref<ScreenDetail> newScreen) override;
    bool DisposeOldScreenBeforeAnimation() const override { return false; }
    Routine Animate(bool forward) override;
    void Cleanup() override;

protected:
    // The screen's own swipe controller, or null.
    static Ref<ISwipeTransitionController> ControllerOf(const ScreenDetail* screen);

    Ref<ISwipeTransitionController> Controller1; // of the old screen
    Ref<ISwipeTransitionController> Controller2; // of the new one

private:
    void Move(float progress);
};

// Moves both screens. Each needs a swipe controller next to its screen controller; without them the new
// screen appears at once.
class SwipeTransition : public ASwipeTransition
{
public:
    Ref<AScreenTransition> Copy() const override { return Clone(*this); }
    Routine OnOldScreenClosing(Ref<ScreenDetail> oldScreen) override;
};

// A picture of the old screen moves out while the new screen moves in.
class ScreenshotSwipeTransition : public ASwipeTransition
{
public:
    static void Describe(TypeBuilder<ScreenshotSwipeTransition>& type);

    Ref<ImageSwipeTransitionController> ScreenshotController = Make<ImageSwipeTransitionController>();

    Ref<AScreenTransition> Copy() const override { return Clone(*this); }
    Routine OnOldScreenClosing(Ref<ScreenDetail> oldScreen) override;
};

} // namespace velk
