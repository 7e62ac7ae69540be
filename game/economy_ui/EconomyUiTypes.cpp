#include "game/economy_ui/EconomyUiTypes.h"

#include "game/economy_ui/buying/BigSaleOfferManager.h"
#include "game/economy_ui/buying/BigSaleOfferWindowController.h"
#include "game/economy_ui/buying/FreeUnitOfferManager.h"
#include "game/economy_ui/buying/FreeUnitVideoButtons.h"
#include "game/economy_ui/buying/FreeUpgradeWindowController.h"
#include "game/economy_ui/buying/PurchaseWithDiamondsButton.h"
#include "game/economy_ui/buying/ShopButton.h"
#include "game/economy_ui/buying/UnitInstantBuyController.h"
#include "game/economy_ui/buying/UnitPriceDisplay.h"
#include "game/economy_ui/buying/UnitPurchaseButton.h"
#include "game/economy_ui/buying/UnitPurchaseDisplay.h"
#include "game/economy_ui/construction/NextSlotPlaceholder.h"
#include "game/economy_ui/currency/CurrencyShopButton.h"
#include "game/economy_ui/currency/DynamicCurrencyOverlay.h"
#include "game/economy_ui/currency/LapCoins.h"
#include "game/economy_ui/currency/MainCurrencyDisplay.h"
#include "game/economy_ui/currency/ParticleCurrencyFlyInManager.h"
#include "game/economy_ui/currency/WindowPrimaryCurrencyItem.h"
#include "game/economy_ui/hud/EarningsPerSecDisplay.h"
#include "game/economy_ui/hud/MergeButtonController.h"
#include "game/economy_ui/hud/NextUnitLevelProgressBar.h"
#include "game/economy_ui/level/ComplementaryBarController.h"
#include "game/economy_ui/level/LevelUpWindowController.h"
#include "game/economy_ui/level/XPChunksManager.h"
#include "game/economy_ui/popups/BonusPopUps.h"
#include "game/economy_ui/popups/NotificationQueueManager.h"
#include "game/economy_ui/popups/RewardPopUps.h"
#include "game/economy_ui/potions/TimePotionsWindowController.h"
#include "game/economy_ui/profile/PlayerAvatar.h"
#include "game/economy_ui/profile/PlayerNameValidator.h"
#include "game/economy_ui/profile/PlayerProfileWindowController.h"
#include "game/economy_ui/profile/SettingsToggles.h"
#include "game/economy_ui/settings/LanguageWindowController.h"
#include "game/economy_ui/settings/MusicAttributionsDisplay.h"
#include "game/economy_ui/settings/RateAppWindowController.h"
#include "game/economy_ui/shop/ShopController.h"
#include "game/economy_ui/shop/ShopItemWindowController.h"
#include "game/economy_ui/shop/ShopUnitEntryDisplay.h"
#include "game/economy_ui/shop/ShopUpgradePurchaseWindowController.h"
#include "game/economy_ui/shop/UpgradeEntryDisplay.h"
#include "game/economy_ui/shop/UpgradesWindowController.h"
#include "game/economy_ui/speedup/SpeedUpButton.h"
#include "game/economy_ui/speedup/SpeedUpPopUp.h"
#include "game/economy_ui/speedup/SpeedUpWindowController.h"
#include "game/economy_ui/video/LuckyWheelButton.h"
#include "game/economy_ui/video/MysteryBoxButton.h"
#include "game/economy_ui/video/VideoButtons.h"
#include "game/economy_ui/widgets/HoldableButton.h"
#include "game/economy_ui/widgets/LinkedFill.h"
#include "game/economy_ui/widgets/OpenURLButton.h"
#include "game/economy_ui/widgets/ScrollerFog.h"
#include "game/economy_ui/widgets/ShowOnlyWhenRewardedAdAvailable.h"
#include "game/economy_ui/widgets/SlideIn.h"
#include "game/economy_ui/widgets/UIScaleApplier.h"
#include "game/economy_ui/widgets/ValueDisplay.h"
#include "game/economy_ui/windows/ClaimCurrencyWindowController.h"
#include "game/economy_ui/windows/NewUnitDiscoveredWindowController.h"
#include "game/economy_ui/windows/OfflineEarningsWindowController.h"
#include "game/economy_ui/windows/PlayCookingSounds.h"
#include "game/economy_ui/windows/PlayExplosionSound.h"
#include "game/economy_ui/windows/WorldMapWindowController.h"

namespace game
{

void RegisterEconomyUiTypes(engine::TypeRegistry& types)
{
    types.Module("game.economy_ui");
    // Buying
    types
        .Add<UnitPriceDisplay, UnitPriceDisplayForDiamonds, UnitPurchaseButton, UnitPurchaseButtonForDiamonds,
             UnitPurchaseDisplay, UnitInstantBuyController, UnitInstantDiamondBuyController, MainButtons>()
        .Add<PurchaseWithDiamondsButton, ShopButton, FreeUpgradeWindowController>()
        .Add<VideoButtonWithErrorMessage, AutoVideoButton>();
    // Free units, sales, time
    types
        .Add<FreeUnitOfferManager, FreeUnitVideoButton, InstantFreeUnitVideoButton,
             InstantFreeUnitVideoButtonSwapper, FreeOfferCooldownDisplay>()
        .Add<BigSaleOfferManager, BigSaleOfferWindowController>()
        .Add<TimePotionsWindowController, TimePotionEntry, TimePotionIconDisplay, LuckyWheelButton,
             MysteryBoxButton>();
    // One upgrade, piece by piece
    types
        .Add<ShopUpgradeDisplayRoot, ShopUpgradeNameDisplay, ShopUpgradeDescDisplay,
             ShopUpgradeCurrentLevelNumberDisplay, ShopUpgradeNextLevelNumberDisplay>()
        .Add<ShopUpgradeLevelDisplay, ShopUpgradeCurrentLevelInfoDisplay, ShopUpgradeNextLevelInfoDisplay>()
        .Add<ShopUpgradePurchaseWindowController, ShopUpgradeCurrentValueDisplay>();
    // The next slot of the board
    types.Add<NextSlotPlaceholder, NextSlotPlaceholderVisual, NextSlotPlaceholderPadder,
              NextSlotPlaceholderActivationAsSpecialSlot, NextSlotPlaceholderActivationSimpleFade>();
    // Shop
    types.Add<ShopItemWindowController, ShopController, DiscountDisplay, ShopUnitEntryDisplay,
              UpgradesWindowController, UpgradeEntryDisplay>();
    // Currency on the screen
    types
        .Add<CurrencyController, CurrencyControllerRotating, MainCurrencyDisplay, WindowPrimaryCurrencyItem,
             CurrencyShopButton>()
        .Add<CurrencyOverlay, CurrencyOverlayItem, DynamicCurrencyOverlay, DynamicCurrencyOverlayItem>()
        .Add<CurrencyFlyInAnimator, ParticleCurrencyFlyInController, ParticleCurrencyFlyInManager,
             LapCoins>();
    // Level
    types.Add<PlayerProgressDisplay, XPChunksManager, XPChunkController, LevelUpWindowController>()
        .Add<LevelUpRewardDisplay, LevelUpProgressBar, LevelUpProgressBarItem, ComplementaryBarController>();
    // Windows that open by themselves
    types.Add<NewUnitDiscoveredWindowController, BuildAnimTemplate, BuildAnimController, PlayCookingSounds,
              PlayExplosionSound, OfflineEarningsWindowController, OfflineEarningsLimitDisplay,
              ClaimCurrencyWindowController>();
    // Profile and settings
    types.Add<PlayerProfileNameDisplay, PlayerProfileWindowController, ChangeNameWindowController>()
        .Add<MusicToggleButton, SoundToggleButton, VibrationsToggleButton, LowFPSToggleButton>();
    types
        .Add<AvatarDefinitions, PlayerAvatarDisplay, PlayerAvatarSelectButton, PlayerNameValidator,
             LanguageWindowController, SetLanguage, MusicAttributionsDisplay, RateAppWindowController>()
        .Add<WorldMapWindowController>();
    // On the main screen
    types.Add<EarningsPerSecDisplay, MergeButtonController, NextUnitLevelProgressBar,
              NextUnitProgressBarSwitcher>();
    // Widgets
    types
        .Add<HoldableButton, ValueDisplay, UICanvasScaleApplier, UITransformScaleApplier, LinkedFill,
             ShowOnlyWhenRewardedAdAvailable, OpenURLButton>()
        .Add<HorizontalScrollerFogController, VerticalScrollerFogController>()
        .Add<SlideInHorizontal, SlideInScale, SlideInAnimator, AutoSlideInView, DelayedFadeIn>();
    // Rewards that pop up
    types.Add<NotificationQueueManager, CurrencyInfoPopUp, UnitReceivedPopUp, UpgradePopUp,
              EarningMultiplierPopUp, SpeedUpPopUp, TimeSkipPopUp, GoldenBoxPopUp>();
    // Speed-up
    types.Add<SpeedUpWindowController, SpeedUpDisplay, NitroDisplayController, SpeedUpButton,
              SpeedUpTimerDisplay>();
}

} // namespace game
