#include "game/meta/MetaTypes.h"
#include "game/meta/mystery/MysteryBoxManager.h"
#include "game/meta/mystery/MysteryBoxWindowController.h"
#include "game/meta/wheel/LuckyGameReward.h"
#include "game/meta/wheel/LuckyWheelWindowController.h"

namespace game
{

void RegisterWheelAndBoxTypes(TypeRegistry& types)
{
    types.Add<LuckyWheelSegment, LuckyWheelWindowController, LuckyRewardDisplayController>()
        .Add<ALuckyGameRewardDefinition, LuckyRewardDefinitionDiamonds,
             LuckyRewardDefinitionEarningsMultiplier, LuckyRewardDefinitionGoldenBox,
             LuckyRewardDefinitionSpeedUp, LuckyRewardDefinitionTimePotion, LuckyRewardDefinitionTownTools>()
        .Add<MysteryBoxManager, MysteryBoxWindowController, MysteryBoxKeyButtonController>();
}

} // namespace game
