#include "game/shell/ShellTypes.h"

#include "game/meta/events/EventManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/currency/MergerCurrency.h"
#include "game/shell/economy/EconomyDefinition.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/mode/Managers.h"
#include "game/shell/mode/SlotItemTemplates.h"
#include "game/shell/mode/TemplateSwitcher.h"
#include "game/shell/save/SlotItemSO.h"
#include "game/shell/save/StorePasswords.h"
#include "game/shell/screen/LoadingOverlay.h"
#include "game/shell/sound/SoundModel.h"
#include "game/shell/unlocks/FeatureUnlockLevels.h"
#include "game/shell/windows/WindowExtensions.h"

namespace game
{

void RegisterShellTypes(TypeRegistry& types)
{
    types.Module("game.shell")
        .Add<MergerGame, MergerCurrency, StorePasswords>()
        .Add<UnitSO, UnitBoxSO, BoostBoxSO, RateBoxSO, PromoCodeBoxSO>()
        .Add<EconomyDefinition, GameModeDefinition, SlotItemTemplates, SoundModel, FeatureUnlockLevels>()
        .Add<GameMode, TemplateSwitcher, StatisticsManager, WindowExtensions, LoadingOverlay>();

    // Stand-ins, until their own rooms have them
    types.Add<EventManager, EventDefinitions>()
        .Add<SlotManager, RoadSlotManager, SlotContentManager, SlotInteractionManager, UnitBoxManager,
             UnitStore, ChestSpawnController, NextSlotPlaceholder>()
        .Add<DummyEarningArea, OfflineEarnings, BoostBoxBonusManager, RateAppManager>()
        .Add<FreeUnitOfferManager, UnitInstantBuyController, UnitInstantDiamondBuyController, MainButtons,
             PlayerProgressDisplay, XPChunksManager>()
        .Add<HelpHandManager, AutoHandManager, QuestsManager>();
}

} // namespace game
