#pragma once

#include "framework/data/rewards/Reward.h"
#include "framework/view/displays/AModularDisplay.h"
#include "game/shell/mode/TemplateSwitcher.h"

namespace game
{

// Shows the icon that a reward's type defines.
class RewardIconDisplay : public AModularDisplayElement<Ref<ARewardSimple>>
{
public:
    static void Describe(TypeBuilder<RewardIconDisplay>& type);
    void OnLinkedDataChanged(const Ref<ARewardSimple>& reward) override;

private:
    Ref<TemplateSwitcher> _templateSwitcher;
};

} // namespace game
