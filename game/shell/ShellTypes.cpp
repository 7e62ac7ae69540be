#include "game/shell/ShellTypes.h"

#include "game/shell/ads/MergerAdsManager.h"
#include "game/shell/alerts/AlertHintGroup.h"
#include "game/shell/boot/DataLoading.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/boot/MergerGameLoader.h"
#include "game/shell/boot/RegisterScreenAndWindowManagers.h"
#include "game/shell/daynight/DayNightLight.h"
#include "game/shell/displays/CurrencyAddDisplay.h"
#include "game/shell/displays/GameModeCurrencySwitchers.h"
#include "game/shell/displays/GameModeTimerController.h"
#include "game/shell/displays/GameVersionTextController.h"
#include "game/shell/displays/LanguageSwitcher.h"
#include "game/shell/displays/LoadingHints.h"
#include "game/shell/displays/RemoteConfigObjectDisabler.h"
#include "game/shell/displays/SetActiveWhileTimerIsRunning.h"
#include "game/shell/displays/TimeSpanDisplay.h"
#include "game/shell/events/AEventManager.h"
#include "game/shell/feedback/PlayClickSFXOnClick.h"
#include "game/shell/fonts/GameModeFontSwitcher.h"
#include "game/shell/hints/HintMessageController.h"
#include "game/shell/hints/HintMessagesManager.h"
#include "game/shell/hints/HintOnTap.h"
#include "game/shell/hints/MutuallyExclusiveSceneObject.h"
#include "game/shell/hints/PassingTip.h"
#include "game/shell/hints/ShowHintMessageOnClick.h"
#include "game/shell/hud/AffordableShopUpgradesNumberAlert.h"
#include "game/shell/hud/UnitDisplay.h"
#include "game/shell/layout/AnimatedLayout.h"
#include "game/shell/layout/ImageWithOverriddenUvs.h"
#include "game/shell/layout/SmoothDamper.h"
#include "game/shell/layout/SmoothGradient.h"
#include "game/shell/layout/VerticalLayoutGroupInverted.h"
#include "game/shell/layout/VerticalStabilizer.h"
#include "game/shell/layout/WidthLimit.h"
#include "game/shell/layout/WindowElementsPopInAnimator.h"
#include "game/shell/mesh/CanvasMeshRenderer.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/mode/Managers.h"
#include "game/shell/mode/MultiTemplateSwitcher.h"
#include "game/shell/mode/SlotItemTemplates.h"
#include "game/shell/mode/TemplateSwitcher.h"
#include "game/shell/mode/WorldMapTrigger.h"
#include "game/shell/screen/ChangeGameModeButton.h"
#include "game/shell/screen/LoadingOverlay.h"
#include "game/shell/screen/MainScreenController.h"
#include "game/shell/screen/SplashScreenService.h"
#include "game/shell/unlocks/FeatureManager.h"
#include "game/shell/unlocks/FeatureOrder.h"
#include "game/shell/unlocks/FeatureUnlockAnim.h"
#include "game/shell/unlocks/LockUntilUnitDiscovered.h"
#include "game/shell/unlocks/ProgressRequirements.h"
#include "game/shell/windows/ConfirmationWindowController.h"
#include "game/shell/windows/FeatureWindowController.h"
#include "game/shell/windows/InfoMessageWindowController.h"
#include "game/shell/windows/WindowExtensions.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{
namespace
{

Ref<AGameModeSkin> ThemeOfCurrentMode()
{
    const Ref<GameMode> mode = GameMode::Current();
    return mode ? mode->GameModeSkin() : nullptr;
}

Ref<AGameModeSkin> ThemeOfMainMode()
{
    const Ref<GameModeDefinition> mode = GameMode::Main();
    return mode ? mode->GameModeSkin() : nullptr;
}

} // namespace

void RegisterShellTypes(TypeRegistry& types)
{
    AGameModeSkin::SetSources(&ThemeOfCurrentMode, &ThemeOfMainMode);
    types.Module("game.shell")
        .Add<MergerGame, MergerGameLoader, RegisterScreenAndWindowManagers, TriggerGlobalDataLoad,
             WaitForDataToLoad, OfflineDromUserIDProvider, MergerAdsManager>()
        .Add<GameModeDefinition, SlotItemTemplates>()
        .Add<AEventManager, EventDefinitions>()
        .Add<GameMode, TemplateSwitcher, MultiTemplateSwitcher, WorldMapTrigger, StatisticsManager,
             WindowExtensions>()
        .Add<MainScreenController, ChangeGameModeButton, FeatureScreenController, FakeParentViewBehaviour,
             SplashScreenService, LoadingOverlay>();

    types
        .Add<HintMessagesManager, HintMessageController, ShowHintMessageOnClick, HintOnTap,
             MutuallyExclusiveSceneObject, PassingTip>()
        .Add<AnimatedLayout, SmoothDamper>()
        .Add<PlayClickSFXOnClick, TimeSpanDisplay, GameVersionTextController, LoadingHintDefinitions,
             LoadingHintDisplay, RemoteConfigObjectDisabler, SetActiveWhileTimerIsRunning, LanguageSwitcher>()
        .Add<WindowControllerExtended, FeatureWindowController, InfoMessageWindowController,
             ConfirmationWindowController>();

    types
        .Add<CurrencyAddDisplay, GameModeCurrencyColorSwitcher, GameModeCurrencyIconSwitcher,
             GameModeCurrrencyParticleSwitcher>()
        .Add<GameModeFontSwitcher, GameModeTimerController, GameModeTimerControllerInWindow>()
        .Add<NumberAlertHintDisplay, AffordableShopUpgradesNumberAlert>()
        .Add<UnitDisplay, LastDiscoveredUnitDisplay, OffsetUnitDisplay, LastUnitLayout>();

    types
        .Add<VerticalLayoutGroupInverted, VerticalStabilizer, WidthLimit, WindowElementsPopInAnimator,
             SmoothGradient, ImageWithOverriddenUvs>()
        .Add<CanvasMeshRenderer, CanvasMeshProvider, CanvasSceneMeshProvider, CanvasSkinnedMeshProvider,
             CanvasMultiMeshProvider>()
        .Add<DayNightCyclePlayer, DayNightLight, DayNightColorPreset, DayNightColorReceiver,
             DayNightColorReceiverWithSwitcher, DayNightParticleColorReceiver,
             DayNightTrajectoryWithinParent>();

    // Features that open one after another, and their badges
    types
        .Add<HideUntilUnitDiscovered, HideUntilAnyUnlocked, LockUntilUnitDiscovered, LockerObject,
             FeatureManager, FeatureUnlockAnim, FeatureUnlockAnimLayoutPreset>()
        .Add<FeaturePlaceholder, OrderFeaturesByUnlockLevel, UnlockHintDisplay, ToggleByCondition>()
        .Add<SimpleAlertHint, LuckyWheelAlertHint, AlertHintGroup, AlertHintStandalone,
             LiveOpsAlertHintController>()
        .Add<MaxEarningsPerSecondReachedRequirement, MergeCountRequirement, ProfileLevelRequirement,
             TotalCoinsEarnedRequirement, TotalCoinsSpentRequirement, UnitsBoughtRequirement,
             UpgradeLevelRequirement>();

    RegisterOutsideTypes(types);

    types.Add<QuestsManager>();
}

} // namespace game
