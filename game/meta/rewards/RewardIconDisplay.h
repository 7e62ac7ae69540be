#pragma once

#include "framework/data/rewards/Reward.h"
#include "framework/view/displays/AModularDisplay.h"
#include "game/shell/mode/TemplateSwitcher.h"

namespace game
{

// The icon of a reward, as its type has it.
class RewardIconDisplay : public AModularDisplayElement<Ref<ARewardSimple>>
{
public:
    static void Describe(TypeBuilder<RewardIconDisplay>& type);
    void OnLinkedDataChanged(const Ref<ARewardSimple>& reward) override;

private:
    Ref<TemplateSwitcher> _templateSwitcher;
};

} // namespace game
