#pragma once

#include "engine/motion/Animator.h"
#include "engine/ui/Button.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/Framework.h"

namespace game
{

// Opens the lucky wheel, and calls for attention while a video still buys a spin today.
class LuckyWheelButton : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<LuckyWheelButton>& type);
    void OnShow() override;

private:
    void OpenWheel();
    void UpdateHighlight();

    std::vector<Ref<SceneObject>> HighlightObjects;
    Ref<Animator> HighlightAnimator; // may be none
    Ref<engine::Button> Button;
};

} // namespace game
