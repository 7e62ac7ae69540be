#include "game/meta/quests/definitions/ProgressQuests.h"

#include <algorithm>

#include "framework/data/currency/Currency.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/view/window/WindowManager.h"
#include "game/meta/quests/Quest.h"
#include "game/model/economy/Economy.h"
#include "game/model/save/SaveData.h"
#include "game/model/unlocks/FeatureUnlockLevels.h"
#include "game/shell/events/AEventManager.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/shell/mode/ShopUpgradeTimer.h"
#include "game/shell/screen/MainScreenController.h"
#include "game/shell/windows/WindowExtensions.h"
#include "game/shell/windows/WindowID.h"
#include "services/ads/IAds.h"

namespace game
{

// ---- Upgrades -----------------------------------------------------------------------------------

void AQuestPurchaseUpgrades::Describe(TypeBuilder<AQuestPurchaseUpgrades>& type)
{
    type.Base<AQuestDefinition>().Field("maxExpectedTimeUntilAffordable",
                                        &AQuestPurchaseUpgrades::MaxExpectedTimeUntilAffordable);
}

void AQuestPurchaseUpgrades::Redirect()
{
    const RemoteConfigValue standalone =
        RemoteConfigFetcher::GetValueImmediately("shopupgrades_enable_standalone_window");
    if (standalone.Or(true))
        MergerGame::WindowMgr()->OpenWindowOnRoot(WindowID::Upgrades);
    else
        MergerGame::WindowExt()->ShowShop(ShopContext{GameMode::Current()});
}

bool AQuestPurchaseUpgrades::IsUpgradeDefined(game::UpgradeType type)
{
    return bool(GameMode::Current()->Economy().GetShopUpgradeDefinition(type));
}

bool AQuestPurchaseUpgrades::CanBeBoughtAgain(game::UpgradeType type)
{
    const Ref<GameMode> mode = GameMode::Current();
    const Economy& economy = mode->Economy();
    const int levelsInProgress = ShopUpgradeTimer::Of(*mode, type) ? 1 : 0;
    return economy.GetShopUpgradeCurrentLevel(type) + levelsInProgress < economy.GetShopUpgradeMaxLevel(type);
}

bool AQuestPurchaseUpgrades::IsUpgradeExpectedToBeAffordableSoon(game::UpgradeType type) const
{
    const Ref<GameMode> mode = GameMode::Current();
    const Economy& economy = mode->Economy();
    if (!CanBeBoughtAgain(type))
        return false;
    const int level = economy.GetShopUpgradeCurrentLevel(type);
    const CurrencyAmount price = economy.GetShopUpgradePrice(type, level + 1);
    if (price.ID == CurrencyID::Undefined)
        return false;
    const double missing =
        std::max(price.Value - Currency::Instance()->GetCurrency(mode->PrimaryCurrency()), 0.0);
    const double earnings = economy.GetMainEconomyDefinition()
                                .GetUnitDefinition(economy.CurrentLastUnitLevelDiscovered())
                                .EarningsPerSec();
    return missing <= MaxExpectedTimeUntilAffordable * earnings;
}

bool QuestPurchaseUpgrades::IsViable() const
{
    const auto& upgrades = GameMode::Current()->Economy().GetDefinedShopUpgrades();
    const auto affordable =
        std::ranges::count_if(upgrades, [this](const Ref<ShopUpgradeDefinition>& upgrade) {
            return IsUpgradeExpectedToBeAffordableSoon(upgrade->Type);
        });
    return affordable >= RequiredCount;
}

bool QuestPurchaseUpgrades::HasLapsed() const
{
    return std::ranges::none_of(
        GameMode::Current()->Economy().GetDefinedShopUpgrades(),
        [](const Ref<ShopUpgradeDefinition>& upgrade) { return CanBeBoughtAgain(upgrade->Type); });
}

void QuestPurchaseSpecificUpgradeDefinition::Describe(
    TypeBuilder<QuestPurchaseSpecificUpgradeDefinition>& type)
{
    type.Base<AQuestPurchaseUpgrades>().Field("upgrade",
                                              &QuestPurchaseSpecificUpgradeDefinition::UpgradeType);
}

bool QuestPurchaseSpecificUpgradeDefinition::IsViable() const
{
    return IsUpgradeDefined(UpgradeType) && IsUpgradeExpectedToBeAffordableSoon(UpgradeType);
}

void QuestPurchaseSpecificUpgradeDefinition::OnEventTriggered(EventShopUpgradePurchase& event)
{
    if (event.UpgradeType == UpgradeType)
        IncrementSignal.Dispatch();
}

// ---- Levels, videos, the wheel ------------------------------------------------------------------

void QuestReachNextXPLevelDefinition::Describe(TypeBuilder<QuestReachNextXPLevelDefinition>& type)
{
    type.Base<AQuestDefinition>().Field("approxMaxMergeCountNeeded",
                                        &QuestReachNextXPLevelDefinition::ApproxMaxMergeCountNeeded);
}

bool QuestReachNextXPLevelDefinition::IsViable() const
{
    const Ref<GameMode> mode = GameMode::Current();
    const Economy& economy = mode->Economy();
    const int needed = economy.GetPlayerNextLevelXPRequirement() - economy.PlayerLevelXP();
    const double money = Currency::Instance()->GetCurrency(mode->PrimaryCurrency());
    const int xpPerMerge = economy.GetUnitMergeXP(economy.GetInstantBuyUnitLevel(money));
    const int merges = xpPerMerge > 0 ? needed / xpPerMerge : 0;
    return merges <= ApproxMaxMergeCountNeeded;
}

void QuestWatchVideosDefinition::InitializeInternal()
{
    if (Ref<IAds> ads = AGame::Service<IAds>())
        ads->OnRewardedVideoCompletedSignal.Add({this, &QuestWatchVideosDefinition::OnVideoCompleted});
}

void QuestWatchVideosDefinition::TerminateInternal()
{
    if (Ref<IAds> ads = AGame::Service<IAds>())
        ads->OnRewardedVideoCompletedSignal.Remove({this, &QuestWatchVideosDefinition::OnVideoCompleted});
}

bool QuestSpinLuckyWheelDefinition::IsViable() const
{
    const int best = GameMode::Current()->Economy().LifetimeLastUnitLevelDiscovered();
    const RemoteConfigValue remote = RemoteConfigFetcher::GetValueImmediately("lucky_game_unlock_unit_lvl");
    if (int level = 0; remote.TryGetTypedValue(level))
        return best >= level;
    const Ref<FeatureUnlockLevels> levels = FeatureUnlockLevels::Instance();
    return levels && levels->IsFeatureUnlocked("LuckyWheel", best);
}

void QuestSpinLuckyWheelDefinition::Redirect()
{
    WindowManager& windows = *MergerGame::WindowMgr();
    if (Ref<WindowDetail> open = windows.GetOpenedWindow(WindowID::LuckyWheel))
    {
        if (windows.GetTopWindow() == open)
            return;
        windows.CloseWindowImmediately(*open);
    }
    windows.OpenWindowOnRoot(WindowID::LuckyWheel);
}

void QuestVisitEventDefinition::Describe(TypeBuilder<QuestVisitEventDefinition>& type)
{
    type.Base<AQuestDefinition>()
        .Field("event", &QuestVisitEventDefinition::Event)
        .Field("minEventSecondsRemaining", &QuestVisitEventDefinition::MinEventSecondsRemaining);
}

// The server may have closed events while one is running. Its button is then gone, and with it the way back.
bool QuestVisitEventDefinition::AreEventsOpen()
{
    return GameModeSaveData::Main().IsFeatureUnlocked("Events");
}

bool QuestVisitEventDefinition::IsEventRunning() const
{
    const Ref<AEventManager> events = AEventManager::Instance();
    const Ref<EventDefinition> current = events ? events->CurrentEvent() : Ref<EventDefinition>();
    return current && current->GameModeDefinition == Event && AreEventsOpen();
}

bool QuestVisitEventDefinition::IsViable() const
{
    return IsEventRunning() &&
           AEventManager::Instance()->GetSecondsRemaining() >= double(MinEventSecondsRemaining);
}

// The next event will do as well, if it is played in the same mode.
bool QuestVisitEventDefinition::HasLapsed() const
{
    const Ref<AEventManager> events = AEventManager::Instance();
    const Ref<EventDefinition> event = !events                  ? Ref<EventDefinition>()
                                       : events->CurrentEvent() ? events->CurrentEvent()
                                                                : events->NextEvent();
    return (event && event->GameModeDefinition != Event) || !AreEventsOpen();
}

void QuestVisitEventDefinition::Redirect()
{
    if (!IsEventRunning())
        return;
    const auto changeMode = [mode = Event](const WindowReturnData&) {
        MainScreenController::ChangeMode(*mode);
    };
    WindowManager& windows = *MergerGame::WindowMgr();
    if (Ref<WindowDetail> open = windows.GetOpenedWindow(WindowID::Quests))
        open->WindowController()->CloseWindow({}, changeMode);
    else
        changeMode({});
}

void QuestVisitEventDefinition::InitializeInternal()
{
    GameMode::OnGameModeStartChanging().Add({this, &QuestVisitEventDefinition::OnGameModeStartChanging});
}

void QuestVisitEventDefinition::TerminateInternal()
{
    GameMode::OnGameModeStartChanging().Remove({this, &QuestVisitEventDefinition::OnGameModeStartChanging});
}

void QuestVisitEventDefinition::OnGameModeStartChanging(GameModeDefinition* mode)
{
    if (mode == Event.Get())
        IncrementSignal.Dispatch();
}

// ---- Quests about quests ------------------------------------------------------------------------

void QuestCompleteQuests::OnEventTriggered(EventQuestCompleted& event)
{
    if (event.Quest->Definition != this)
        IncrementSignal.Dispatch();
}

void QuestUnlockQuests::Describe(TypeBuilder<QuestUnlockQuests>& type)
{
    type.Base<AQuestDefinition>().Field("flag", &QuestUnlockQuests::FlagQuestReceived);
}

bool QuestUnlockQuests::IsViable() const
{
    return !SaveData::AppData()->IsTutorialFlagCompleted(FlagQuestReceived->Identifier());
}

void QuestUnlockQuests::OnActivated()
{
    IncrementSignal.Dispatch();
    SaveData::AppData()->SetTutorialFlagCompleted(FlagQuestReceived->Identifier(), true);
}

} // namespace game
