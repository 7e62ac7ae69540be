#include "game/meta/wheel/LuckyRewardDisplayController.h"

namespace game
{

void LuckyRewardDisplayController::Describe(TypeBuilder<LuckyRewardDisplayController>& type)
{
    type.Base<Component>()
        .Field("text", &LuckyRewardDisplayController::Text)
        .Field("glow", &LuckyRewardDisplayController::Glow)
        .Field("animator", &LuckyRewardDisplayController::HighlightAnimator);
}

void LuckyRewardDisplayController::SetGlowActive(bool active)
{
    Glow->SetActive(active);
    if (active && HighlightAnimator)
        HighlightAnimator->SetTrigger("Highlight");
}

} // namespace game
