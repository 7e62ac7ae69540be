#include "game/model/ModelTypes.h"

#include "game/model/currency/ConvertGoldBarsToTools.h"
#include "game/model/currency/MergerCurrency.h"
#include "game/model/economy/EconomyDefinition.h"
#include "game/model/economy/PrestigeSystemSettings.h"
#include "game/model/names/RandomWordGenerator.h"
#include "game/model/pools/Pools.h"
#include "game/model/save/SlotItemSO.h"
#include "game/model/save/StorePasswords.h"
#include "game/model/town/TownWorldDefinition.h"
#include "game/model/tutorials/TutorialFlag.h"
#include "game/model/unlocks/FeatureUnlockLevels.h"
#include "game/model/values/ReferencedFloat.h"
#include "game/model/values/SpriteList.h"

namespace game
{

void RegisterModelTypes(TypeRegistry& types)
{
    types.Module("game.model")
        .Add<MergerCurrency, ConvertGoldBarsToTools, StorePasswords, Pools>()
        .Add<UnitSO, UnitBoxSO, BoostBoxSO, RateBoxSO, PromoCodeBoxSO>()
        .Add<EconomyDefinition, ShopUpgradeDefinition, FeatureUnlockLevels, TownWorldDefinition>()
        .Add<PrestigeSystemSettings>()
        .Add<AReferencedFloat, ReferencedFloat, SpriteList, TutorialFlag, FeatureIDs>()
        .Add<BaseRandomWordGenerator, RandomWordGenerationSet, SyllableSet, RandomNumberSet,
             MultiGenerationSet>();
}

} // namespace game
