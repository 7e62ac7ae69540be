#pragma once

#include "engine/motion/Animator.h"
#include "engine/ui/Text.h"
#include "game/Framework.h"

namespace game
{

// Shows one prize of a lucky game.
class LuckyRewardDisplayController : public Component
{
public:
    static void Describe(TypeBuilder<LuckyRewardDisplayController>& type);

    void SetText(const std::string& text) { Text->SetText(text); }
    void SetGlowActive(bool active);

private:
    Ref<AText> Text;
    Ref<SceneObject> Glow;
    Ref<Animator> HighlightAnimator; // may be null
};

} // namespace game
