#include "game/meta/analytics/MergerAnalyticsManager.h"

#include <cmath>

#include <fmt/format.h>

#include "framework/data/currency/Currency.h"
#include "framework/data/storage/JsonDataStorageUtils.h"
#include "framework/view/screen/ScreenManager.h"
#include "framework/view/window/WindowManager.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/AdEvents.h"
#include "game/model/save/SaveData.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/shell/screen/MainScreenController.h"
#include "game/shell/screen/ScreenIDs.h"
#include "game/shell/windows/WindowControllerExtended.h"
#include "game/skins/AGameModeSkin.h"
#include "services/analytics/StandardNames.h"
#include "services/notifications/NotificationsManager.h"

namespace game
{
namespace
{

constexpr const char* EventNewUser = "new_user";
constexpr const char* EventVideoAdWatchName = "video_ad_watched";
constexpr const char* EventNotificationClickedName = "notification_clicked";
constexpr const char* EventTutorialProgress = "tutorial_progress";
constexpr const char* EventNewUnitLevelDiscoveredName = "newMaxMerge";
constexpr const char* EventQuestResultName = "questResult";
constexpr const char* EventAdRewNumber = "ad_rew_{:04}";
constexpr const char* EventAdInterNumber = "ad_inter_{:04}";
constexpr const char* EventUnitLevelReached = "main_reached_unit_{}";

constexpr const char* UserPropRewAdsWatched = "ads_watched_rew";
constexpr const char* UserPropInterAdsWatched = "ads_watched_inter";
constexpr const char* UserPropInventoryGems = "inv_gems";
constexpr const char* UserPropInventoryTownTools = "inv_towntools";
constexpr const char* UserPropMaxMerge = "max_merge";

// Empty if either time is unknown.
std::optional<AnalyticsParameter> Duration(const char* name, std::optional<int64_t> from,
                                           std::optional<int64_t> to)
{
    return from && to ? std::optional(BaseAnalyticsManager::Param(name, *to - *from)) : std::nullopt;
}

bool IsUnitLevelWorthReporting(int level)
{
    return level == 10 || level == 15;
}

std::optional<AnalyticsParameter> ParamUserLevel()
{
    Ref<GameMode> mode = GameMode::Current();
    if (!mode || !mode->SaveData().IsLoaded())
        return {};
    return BaseAnalyticsManager::Param("userLevel", int32_t(mode->SaveData().Economy().PlayerLevel));
}

} // namespace

void MergerAnalyticsManager::Describe(TypeBuilder<MergerAnalyticsManager>& type)
{
    type.Base<BaseAnalyticsManager>().Implements<IGameModeAnalytics>();
}

// ---- Events -------------------------------------------------------------------------------------

void MergerAnalyticsManager::OnStart()
{
    BaseAnalyticsManager::OnStart();
    Start(ListenWhenReady());
}

Routine MergerAnalyticsManager::ListenWhenReady()
{
    co_await Until([] { return GameMode::Current() && AGame::IsServiceRegistered<IAds>(); });

    using Self = MergerAnalyticsManager;
    Ref<IAds> ads = AGame::Service<IAds>();
    Ref<Currency> wallet = Currency::Instance();
    auto property = [this](const char* name) -> Action<double, double, glm::vec3> {
        return {this, [this, name](double amount, double, glm::vec3) {
                    SetUserProperty(name, StringifyDoubleReward(amount));
                }};
    };
    RegisterSignalListener(dynamic_cast<Tracked&>(*ads), ads->OnRewardedVideoCompletedSignal,
                           {this, &Self::OnRewardedVideoCompleted});
    RegisterEventHandler<EventInterstitialShown>({this, &Self::OnInterstitialShown});
    RegisterEventHandler<EventNotificationClicked>({this, &Self::LogNotificationClicked});
    RegisterSignalListener(*wallet, wallet->SignalOnDiamondsChange, property(UserPropInventoryGems));
    RegisterSignalListener(*wallet, wallet->SignalOnTownToolsChange, property(UserPropInventoryTownTools));
    RegisterEventHandler<EventNewUnitLevelDiscovered>({this, &Self::OnNewUnitLevelDiscovered});
    RegisterEventHandler<EventQuestClaimed>({this, &Self::OnQuestClaimed});
    RegisterEventHandler<EventQuestCanceled>({this, &Self::OnQuestCanceled});
    RegisterEventHandler<EventTutorialStepStarted>({this, &Self::OnTutorialStepStarted});
    RegisterUserActions();
}

void MergerAnalyticsManager::OnDestroy()
{
    BaseAnalyticsManager::OnDestroy();
    NotificationsManager::UnRegisterOnClickedNotificationWhenReady();
}

void MergerAnalyticsManager::RegisterAsService()
{
    BaseAnalyticsManager::RegisterAsService();
    // If the back-end took longer than the game's start, a mode is already being played.
    if (Ref<MainScreenController> screen = MainScreenController::Instance();
        screen && screen->Initialized() && screen->GameMode->IsInitializationComplete())
        LinkToGameMode(*screen->GameMode);
}

// ---- Mode and screen ----------------------------------------------------------------------------

void MergerAnalyticsManager::LinkToGameMode(GameMode& mode)
{
    if (mode.Definition()->GameModePrefix() == GameModeSaveData::MainPrefix)
        mode.Economy().SignalOnPlayerLevelChanged.Add({this, &MergerAnalyticsManager::OnPlayerLevelChanged});
    UpdateScreenView();
}

void MergerAnalyticsManager::UnlinkGameMode(GameMode& mode)
{
    if (mode.Definition()->GameModePrefix() == GameModeSaveData::MainPrefix)
        mode.Economy().SignalOnPlayerLevelChanged.Remove(
            {this, &MergerAnalyticsManager::OnPlayerLevelChanged});
}

void MergerAnalyticsManager::UpdateScreenView()
{
    Ref<WindowManager> windows = MergerGame::WindowMgr();
    Ref<GameMode> mode = GameMode::Current();
    if (!windows || !mode || !mode->Definition() || !mode->GameModeSkin())
        return;

    std::string name = DEFAULT_WINDOW_ID;
    if (Ref<WindowDetail> window = windows->WindowDetailInFocus(); window && window->WindowDefinition())
        if (auto* controller = dynamic_cast<WindowControllerExtended*>(window->WindowController());
            controller && controller->SendScreenViewEvent)
            name = window->WindowDefinition()->ID;

    std::string screen = MergerGame::ScreenMgr()->CurrentScreenID();
    if (screen == ScreenIDs::MAIN_SCREEN)
        screen = mode->GameModeSkin()->EventGameModePrefix;
    SetCurrentScreen(name, screen);
}

bool MergerAnalyticsManager::IsMainGameMode()
{
    Ref<GameMode> mode = GameMode::Current();
    return mode && mode->Definition()->GameModePrefix() == GameModeSaveData::MainPrefix;
}

std::optional<AnalyticsParameter> MergerAnalyticsManager::ParamCurrentUnitLevel() const
{
    if (!IsMainGameMode())
        return {};
    return Param("currentUnitLevel",
                 int32_t(GameMode::Current()->Economy().CurrentLastUnitLevelDiscovered()));
}

// ---- Ads ----------------------------------------------------------------------------------------

bool MergerAnalyticsManager::IsAdNumberWorthReporting(int number)
{
    if (number <= 10)
        return true;
    if (number <= 50)
        return number % 10 == 0;
    return number % (number <= 500 ? 100 : 1000) == 0;
}

void MergerAnalyticsManager::OnRewardedVideoCompleted(const std::string& locationId)
{
    Saved<int>& count = SaveData::AppData()->NumRewardedAdsWatched;
    count = count + 1;
    SetUserProperty(UserPropRewAdsWatched, std::to_string(count));
    LogEvent(EventVideoAdWatchName,
             {Param("context", LastScreenClass() + "_" + locationId), ParamTimeInGame()});
    if (IsAdNumberWorthReporting(count))
        LogEvent(fmt::format(fmt::runtime(EventAdRewNumber), int(count)));
}

void MergerAnalyticsManager::OnInterstitialShown()
{
    Saved<int>& count = SaveData::AppData()->NumInterstitialAdsWatched;
    count = count + 1;
    SetUserProperty(UserPropInterAdsWatched, std::to_string(count));
    if (IsAdNumberWorthReporting(count))
        LogEvent(fmt::format(fmt::runtime(EventAdInterNumber), int(count)));
}

// ---- Progress -----------------------------------------------------------------------------------

void MergerAnalyticsManager::OnNewUnitLevelDiscovered(const EventNewUnitLevelDiscovered& event)
{
    if (!IsMainGameMode())
        return;
    const int best = GameMode::Current()->Economy().LifetimeLastUnitLevelDiscovered();
    if (event.UnitLevel >= best)
        SetUserProperty(UserPropMaxMerge, std::to_string(best));
    if (event.UnitLevel == 1)
        LogEvent(EventNewUser);
    LogEvent(EventNewUnitLevelDiscoveredName,
             {Param("mergeNumber", int32_t(event.UnitLevel)), ParamTimeInGame(), ParamUserLevel()});
    if (event.GameMode == GameMode::Main() && IsUnitLevelWorthReporting(event.UnitLevel))
        LogEvent(fmt::format(fmt::runtime(EventUnitLevelReached), event.UnitLevel));
}

void MergerAnalyticsManager::OnPlayerLevelChanged(int level, const OrderedMap<std::string, double>& rewards)
{
    if (IsMainGameMode())
        LogEvent(velk::analytics::EventLevelUp,
                 {Param(velk::analytics::ParameterLevel, int32_t(level)), ParamCurrentUnitLevel(),
                  ParamTimeInGame(), Param("levelReward", JsonDataStorageUtils::Serialize(rewards))});
}

// ---- Quests -------------------------------------------------------------------------------------

void MergerAnalyticsManager::OnQuestClaimed(const EventQuestClaimed& event)
{
    if (!IsMainGameMode() || !event.Quest)
        return;
    const QuestStateSO& state = *event.Quest->State;
    LogQuestResult(*event.Quest, event.Source,
                   {Duration("timeToResolve", state.TimeReceived(), state.TimeCompleted()),
                    Duration("timeToClaim", state.TimeCompleted(), Engagement::Time()),
                    Param("questDouble", int32_t(event.IsDoubled))});
}

void MergerAnalyticsManager::OnQuestCanceled(const EventQuestCanceled& event)
{
    if (IsMainGameMode() && event.Quest && event.QuestCancelSource == QuestCancelSourceType::User)
        LogQuestResult(*event.Quest, "questCancel",
                       AnalyticsParams{Duration("timeToResolve", event.Quest->State->TimeReceived(),
                                                Engagement::Time())});
}

void MergerAnalyticsManager::LogQuestResult(const Quest& quest, const std::string& resolvedFrom,
                                            AnalyticsParams parameters)
{
    const quests::CurrencyReward& reward = quest.Definition->CompletionReward;
    const std::optional<CurrencyAmount>& paid = quest.State->Reward();
    OrderedMap<std::string, double> rewards;
    rewards["timeSkip"] = reward.IsTimeSkip ? double(reward.SkipMinutes) * 60 : 0;
    rewards["gems"] = !reward.IsTimeSkip && paid && paid->ID == CurrencyID::Diamonds ? paid->Value : 0;

    LogEvent(
        EventQuestResultName,
        AnalyticsParamsBuilder()
            .AddMultiple(parameters)
            .AddMultiple({Param("questName", quest.Definition->Name()), Param("resolvedFrom", resolvedFrom),
                          ParamTimeInGame(), ParamCurrentUnitLevel(),
                          Param("questReward", JsonDataStorageUtils::Serialize(rewards))}));
}

void MergerAnalyticsManager::OnTutorialStepStarted(const EventTutorialStepStarted& event)
{
    if (IsMainGameMode())
        LogEvent(EventTutorialProgress, {Param("type", event.Type), Param("step", int32_t(event.StepIndex))});
}

void MergerAnalyticsManager::LogNotificationClicked(const EventNotificationClicked& event)
{
    if (event.ClickedNotificationPreset)
        LogEvent(EventNotificationClickedName,
                 AnalyticsParams{Param("id", event.ClickedNotificationPreset->TrackingID)});
}

std::string MergerAnalyticsManager::StringifyDoubleReward(double amount)
{
    const double whole = std::nearbyint(amount); // ties to even
    return std::abs(amount - whole) < 0.1 ? fmt::format("{:.0f}", whole) : fmt::format("{:.1f}", amount);
}

} // namespace game
