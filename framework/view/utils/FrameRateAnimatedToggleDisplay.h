#pragma once

#include "engine/motion/Animator.h"
#include "engine/ui/Button.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"

namespace velk
{

// Switches between 30 and 60 frames a second.
class FrameRateAnimatedToggleDisplay : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<FrameRateAnimatedToggleDisplay>& type);

    Ref<engine::Animator> Animator;
    Ref<engine::Button> Button;
    // Animator states: the transitions to 60 and back, and the resting state after each.
    std::string ToggleAnimation1ID, ToggleAnimation2ID;
    std::string ToggleAnimation1EndID, ToggleAnimation2EndID;

    void OnShow() override;

private:
    void OnClick();
    void Draw(bool animated);
};

} // namespace velk
