#include "game/meta/MetaTypes.h"

#include "framework/data/rewards/RewardPool.h"
#include "game/meta/bonus/BoxWindowController.h"
#include "game/meta/events/EventIndicator.h"
#include "game/meta/events/EventManager.h"
#include "game/meta/events/EventOverWindowController.h"
#include "game/meta/events/EventPopUpNotificationScheduler.h"
#include "game/meta/events/LiveOpsAwareTimerController.h"
#include "game/meta/leaderboards/LeaderboardsButtonActivator.h"
#include "game/meta/leaderboards/LeaderboardsWindowController.h"
#include "game/meta/leaderboards/OpenLeaderboardButton.h"
#include "game/meta/quests/CollectionEntryDisplay.h"
#include "game/meta/quests/QuestBoard.h"
#include "game/meta/quests/QuestCompletedNotification.h"
#include "game/meta/quests/QuestCompletedPopUp.h"
#include "game/meta/quests/QuestEntryDisplay.h"
#include "game/meta/quests/QuestInstantClaimButton.h"
#include "game/meta/quests/QuestsButtonActivator.h"
#include "game/meta/quests/QuestsHint.h"
#include "game/meta/quests/QuestsWindowController.h"
#include "game/meta/quests/definitions/BoardQuests.h"
#include "game/meta/quests/definitions/ProgressQuests.h"
#include "game/meta/quests/definitions/TrackQuests.h"
#include "game/meta/rewards/MultiplyRewardWindowController.h"
#include "game/meta/rewards/PromoCodeOfferWindowController.h"
#include "game/meta/rewards/RewardIconDisplay.h"
#include "game/meta/rewards/RewardSkins.h"
#include "game/meta/rewards/RewardTypes.h"
#include "game/meta/rewards/ShopFreeGemsNotificationActivator.h"

namespace game
{

void RegisterMetaTypes(TypeRegistry& types)
{
    types.Module("game.meta")
        .Add<EventManager, EventSummaryModel, EventOverWindowController, BoxWindowController>();
    RegisterReportTypes(types);
    RegisterOfferTypes(types);
    RegisterCrossPromoTypes(types);
    types.Add<EventIndicator, EventIndicatorRevert, EventPopUpNotificationScheduler,
              LiveOpsAwareTimerController>();
    // Rewards
    types
        .Add<ABaseRewardTypeDefinition, ARewardSkin>()
        // Framework types, registered here because reading them needs the game's rewards.
        .Add<WeightedRewardPool, RewardPoolsTranslator, RewardTypeDefinitionsTranslator>()
        .Add<RewardTypeCurrency, RewardTypeGameModeCurrency, RewardTypeTimeSkip, RewardTypeSpeedUp,
             RewardTypeEarningsMultiplier, RewardTypeGoldenBoxes, RewardTypeLegendaryBoxes>()
        .Add<RewardSkinBasic, RewardSkinGameModeSprites, RewardSkinCurrency, RewardSkinGameModeCurrency>()
        .Add<RewardIconDisplay, MultiplyRewardWindowController, ShopFreeGems,
             ShopFreeGemsNotificationActivator, CodeChestManager, PromoCodeOfferWindowController>();
    RegisterWheelAndBoxTypes(types);
    // Quests
    types.Add<AQuestDefinition>()
        .Add<QuestBuyAnyUnitDefinition, QuestBuySpecificUnitDefinition, QuestFillMergeSlotsDefinition,
             QuestMergeUnitsDefinition, QuestFillTrackDefinition, QuestMultiplyOfflineEarningsDefinition,
             QuestNitroDefinition, QuestUseTurboDefinition>()
        .Add<QuestPurchaseUpgrades, QuestPurchaseSpecificUpgradeDefinition, QuestReachNextXPLevelDefinition,
             QuestWatchVideosDefinition, QuestSpinLuckyWheelDefinition, QuestCompleteQuests,
             QuestUnlockQuests, QuestVisitEventDefinition, QuestResetGameProgress,
             QuestShareNewUnitDefinition>()
        .Add<QuestBoard, TabController, QuestsTab, CollectionTab, QuestsWindowController, QuestEntryDisplay,
             CollectionEntryDisplay, CollectionUnitEntryDisplay, QuestInstantClaimButton,
             QuestCompletedNotification, QuestCompletedPopUp, QuestsButtonActivator, QuestsHint>();
    // Leaderboards
    types.Add<LeaderboardGenerationSettings, LeaderboardsManager, LeaderboardsButtonActivator,
              OpenLeaderboardButton, LeaderboardEntry, LeaderboardsDisplayController,
              LeaderboardsWindowController>();
}

} // namespace game
