#include "game/meta/rewards/RewardIconDisplay.h"

#include "engine/ui/Sprite.h"
#include "framework/data/rewards/RewardDisplay.h"

namespace game
{

void RewardIconDisplay::Describe(TypeBuilder<RewardIconDisplay>& type)
{
    type.Base<AModularDisplayElement<Ref<ARewardSimple>>>().Field("templates",
                                                                  &RewardIconDisplay::_templateSwitcher);
}

void RewardIconDisplay::OnLinkedDataChanged(const Ref<ARewardSimple>& reward)
{
    const Ref<ABaseRewardTypeDefinition> rewardType =
        reward ? reward->RewardType : Ref<ABaseRewardTypeDefinition>();
    if (!rewardType || !rewardType->Skin)
    {
        _templateSwitcher->SetCurrentInstance(nullptr);
        return;
    }
    auto* icon =
        _templateSwitcher->SetCurrentInstance<RewardIconTemplate>(rewardType->Skin->GetRewardIconDisplay());
    if (icon)
        icon->SetSprite(rewardType->GetSprite(reward->VisualSize, rewardType->ForceMainGameModeOnly));
}

} // namespace game
