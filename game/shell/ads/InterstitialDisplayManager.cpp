#include "game/shell/ads/InterstitialDisplayManager.h"

#include <cmath>

#include "engine/base/EnumNames.h"
#include "engine/base/Log.h"
#include "engine/core/Time.h"
#include "framework/core/EventAggregator.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/remote/CredibleNumber.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/data/timers/TimerManager.h"
#include "game/model/events/AdEvents.h"
#include "game/model/events/GameModeEvents.h"
#include "game/model/events/OfflineEarningsEvents.h"
#include "game/model/save/SaveData.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/shell/screen/MainScreenController.h"
#include "game/shell/windows/Interruptions.h"
#include "game/shell/windows/WindowControllerExtended.h"
#include "services/ads/IAds.h"

namespace game
{
namespace
{

constexpr float TickInterval = 0.2f;        // seconds
constexpr float LateCountdownSeconds = 10;  // seconds
constexpr float MinCooldownAfterInter = 30; // seconds; with less there would be nothing but ads
constexpr float MaxCooldown = 1e9f;         // seconds: never again

// Remembers the last interstitial: players who come back soon after it don't get the next one at once. It
// continues while the game is closed, because phones often end games in the background.
constexpr const char* RecentInterstitialTimer = "recentInterstitial";
constexpr float RecentInterstitialFactor = 10; // of the cooldown, which alone would end during each absence

// Counts from the ad, because the saved end may come from a remote cooldown that has been corrected since.
bool WasInterstitialShownRecently(float cooldown)
{
    const Ref<ITimerManager> timers = TimerManager::Service();
    const Ref<TimerInfoSO> timer = timers->GetTimerInfo(RecentInterstitialTimer);
    if (!timer)
        return false;
    const double secondsAgo = timer->Duration - timers->GetTimerExpirationDuration(*timer);
    return secondsAgo < RecentInterstitialFactor * cooldown;
}

} // namespace

void InterstitialConfig::Describe(TypeBuilder<InterstitialConfig>& type)
{
    using Self = InterstitialConfig;
    type.Field("CooldownOnGameLoaded", &Self::CooldownOnGameLoaded)
        .Field("CooldownAfterInter", &Self::CooldownAfterInter)
        .Field("CooldownAfterRew", &Self::CooldownAfterRew)
        .Field("CooldownAfterGemsSpent", &Self::CooldownAfterGemsSpent)
        .Field("TriggerType", &Self::TriggerType)
        .Field("MinSessionIndex", &Self::MinSessionIndex)
        .Field("MinUnitLevel", &Self::MinUnitLevel);
}

// ---- Start and end ------------------------------------------------------------------------------

void InterstitialDisplayManager::OnCreate()
{
    AServiceManager::OnCreate();
    RemoteConfigFetcher::GetValue("interstitial_config", {this, &InterstitialDisplayManager::ApplyConfig});
}

void InterstitialDisplayManager::ApplyConfig(const RemoteConfigValue& value)
{
    InterstitialConfig config;
    if (!value.TryGetTypedValue(config))
        return;
    config.CooldownAfterInter =
        RemoteIfCredible("interstitial_config.CooldownAfterInter", _config.CooldownAfterInter,
                         config.CooldownAfterInter, MinCooldownAfterInter, MaxCooldown);
    if (config.TriggerType < InterstitialTriggerType::None ||
        config.TriggerType > InterstitialTriggerType::OnVisibleCountdown)
    {
        LogRejectedValue("interstitial_config.TriggerType", "isn't 0 to 2");
        config.TriggerType = _config.TriggerType;
    }
    _config = config;
}

void InterstitialDisplayManager::OnStart()
{
    AServiceManager::OnStart();
    Start(InitializeWhenPlayed());
}

Routine InterstitialDisplayManager::InitializeWhenPlayed()
{
    // The mode is already complete behind the loading bar, but an ad there would be the first thing a player
    // sees.
    co_await Until([] {
        Ref<MainScreenController> screen = MainScreenController::Instance();
        return screen && screen->Initialized() && screen->GameMode->IsInitializationComplete();
    });
    Initialize();
}

void InterstitialDisplayManager::Initialize()
{
    using Self = InterstitialDisplayManager;
    Ref<IAds> ads = AGame::Service<IAds>();
    ads->OnRewardedVideoVisibleChangeSignal.Add({this, &Self::OnRewardedVideoVisibleChange});
    ads->OnRewardedVideoCompletedSignal.Add({this, &Self::OnRewardedVideoCompleted});
    ads->OnInterstitialVisibleChangeSignal.Add({this, &Self::OnInterstitialVisibleChange});
    ads->OnInterstitialFailedToDisplaySignal.Add({this, &Self::OnInterstitialFailed});
    Cooldown.SetUnlessAlreadyLonger(_config.CooldownOnGameLoaded);
    if (WasInterstitialShownRecently(_config.CooldownAfterInter))
        Cooldown.SetUnlessAlreadyLonger(_config.CooldownAfterInter);
    Currency::Instance()->SignalOnDiamondsChange.Add({this, &Self::OnDiamondsChange});
    MergerGame::EventAggregator()->Register<EventOfflineEarningsDeclined>(
        {this, &Self::OnOfflineEarningsDeclined});
    MergerGame::EventAggregator()->Register<EventGameModeTransition>({this, &Self::OnGameModeTransition});
    if (_config.TriggerType == InterstitialTriggerType::OnVisibleCountdown)
    {
        _tick.Stop();
        _tick = MergerGame::Instance()->Start(Tick());
        for (const Ref<WindowDetail>& window : MergerGame::WindowMgr()->OpenedWindows())
            PauseBehind(*window);
    }
    MergerGame::WindowMgr()->OnWindowEventSignal().Add({this, &Self::OnWindowEvent});
    _isInitialized = true;
}

void InterstitialDisplayManager::OnDestroy()
{
    Cooldown.Cancel();
    _tick.Stop();
    AServiceManager::OnDestroy();
}

// ---- Showing ------------------------------------------------------------------------------------

Routine InterstitialDisplayManager::Tick()
{
    for (float passed = 0;; co_await NextFrame())
    {
        passed += Time::UnscaledDeltaTime();
        if (passed < TickInterval)
            continue;
        passed = std::fmod(passed, TickInterval);
        PauseDuringAnnouncements();
        // There is no countdown while no interstitial can come: it would stop at zero for good.
        const bool canShow = IsUserEligible() && AGame::Service<IAds>()->IsInterstitialReady();
        // An interstitial that only becomes available after the cooldown is announced like any other.
        if (canShow && _countdown < 0 && Cooldown.IsExpired())
            Cooldown.SetUnlessAlreadyLonger(LateCountdownSeconds);
        const std::optional<double> left = canShow ? Cooldown.GetSecondsRemaining() : std::nullopt;
        SetCountdown(left ? int(std::ceil(*left)) : -1);
        if (Cooldown.IsExpired())
            ShowInterstitialIfReady(EnumName(InterstitialTriggerType::OnVisibleCountdown));
    }
}

bool InterstitialDisplayManager::IsUserEligible() const
{
    return SaveData::IsLoaded() && GameModeSaveData::Main().IsLoaded() &&
           SaveData::AppData()->NumTimesOfflineEarningsPresented >= _config.MinSessionIndex &&
           GameModeSaveData::Main().Economy().LifetimeLastUnitLevelDiscovered >= _config.MinUnitLevel;
}

void InterstitialDisplayManager::ShowInterstitialIfReady(const std::string& source)
{
    // Each refused request would start loading again, however often that has just failed.
    if (_isInitialized && IsUserEligible() && Cooldown.IsExpired() &&
        AGame::Service<IAds>()->IsInterstitialReady())
        ShowInterstitial(source);
}

void InterstitialDisplayManager::ShowInterstitial(const std::string& source)
{
    SetIsShowingInterstitial(true);
    if (!AGame::Service<IAds>()->ShowInterstitialIfReady(source))
    {
        SetIsShowingInterstitial(false);
        return;
    }
    MergerGame::EventAggregator()->Trigger(EventInterstitialShown(source));
    Cooldown.SetUnlessAlreadyLonger(_config.CooldownAfterInter);
}

void InterstitialDisplayManager::SetCountdown(int seconds)
{
    if (std::exchange(_countdown, seconds) != seconds)
        OnRemainingCooldownSecondsChanged.Dispatch(seconds);
}

void InterstitialDisplayManager::SetIsShowingInterstitial(bool isShowing)
{
    if (std::exchange(_isShowingInterstitial, isShowing) != isShowing)
        OnInterstitialPlayingChangeSignal.Dispatch(isShowing);
}

// ---- Extending and pausing the cooldown ---------------------------------------------------------

void InterstitialDisplayManager::OnInterstitialVisibleChange(bool visible)
{
    TimerManager::Service()->CreateTimer(RecentInterstitialTimer,
                                         RecentInterstitialFactor * _config.CooldownAfterInter);
    if (visible)
        return;
    Cooldown.SetUnlessAlreadyLonger(_config.CooldownAfterInter);
    SetIsShowingInterstitial(false);
}

// Ignores the cooldown and the player's level, but several short absences mustn't bring an ad each. With
// OnLastWindowClosing, the window may have brought one as it closed.
void InterstitialDisplayManager::OnOfflineEarningsDeclined()
{
    if (!_isPausedByTransition && !_isShowingInterstitial &&
        !WasInterstitialShownRecently(_config.CooldownAfterInter))
        ShowInterstitial("OfflineEarningsDeclined");
}

// An ad over the splash would hide where the player is going.
void InterstitialDisplayManager::OnGameModeTransition(const EventGameModeTransition& transition)
{
    if (std::exchange(_isPausedByTransition, !transition.Finished) == transition.Finished)
        Cooldown.SetPaused(!transition.Finished);
}

void InterstitialDisplayManager::PauseDuringAnnouncements()
{
    const bool isAnnouncing = Interruptions::IsAnnouncementShowing();
    if (std::exchange(_isPausedByAnnouncement, isAnnouncing) != isAnnouncing)
        Cooldown.SetPaused(isAnnouncing);
}

void InterstitialDisplayManager::OnRewardedVideoVisibleChange(const std::string&, bool visible)
{
    if (std::exchange(_isPausedByVideo, visible) != visible)
        Cooldown.SetPaused(visible);
}

void InterstitialDisplayManager::OnDiamondsChange(double, double difference, const glm::vec3&)
{
    if (difference < 0)
        Cooldown.SetUnlessAlreadyLonger(_config.CooldownAfterGemsSpent);
}

void InterstitialDisplayManager::PauseBehind(WindowDetail& window)
{
    auto* controller = dynamic_cast<WindowControllerExtended*>(window.WindowController());
    if (controller && controller->SuppressInterstitialsWhileOpen &&
        _pausingWindows.insert(window.UniqueID()).second)
        Cooldown.Pause();
}

void InterstitialDisplayManager::OnWindowEvent(WindowEventType type, WindowDetail* window)
{
    switch (_config.TriggerType)
    {
    case InterstitialTriggerType::None:
        return;
    case InterstitialTriggerType::OnVisibleCountdown:
        if (window && type == WindowEventType::Opening)
            PauseBehind(*window);
        else if (window && type == WindowEventType::Closing && _pausingWindows.erase(window->UniqueID()))
            Cooldown.Unpause();
        return;
    case InterstitialTriggerType::OnLastWindowClosing:
        if (Ref<WindowManager> windows = MergerGame::WindowMgr(); // null while the game quits
            windows && window && type == WindowEventType::Closing && windows->OpenedWindows().size() <= 1)
            if (auto* controller = dynamic_cast<WindowControllerExtended*>(window->WindowController());
                !controller || !controller->SuppressInterstitialsOnClose)
                ShowInterstitialIfReady(EnumName(_config.TriggerType));
        return;
    }
    throw ArgumentOutOfRange("TriggerType", std::to_string(int(_config.TriggerType)));
}

// ---- On the main screen -------------------------------------------------------------------------

void InterstitialCountdownDisplay::Describe(TypeBuilder<InterstitialCountdownDisplay>& type)
{
    using Self = InterstitialCountdownDisplay;
    type.Base<Component>()
        .Field("canvasGroup", &Self::_canvasGroup)
        .Field("number", &Self::_countdownNumberTxt)
        .Field("lastSeconds", &Self::_lastXSeconds)
        .Field("alpha", &Self::_alphaWhenActive);
}

void InterstitialCountdownDisplay::OnStart()
{
    Component::OnStart();
    SetInitialState();
    _manager = AGame::Service<InterstitialDisplayManager>();
    _manager->Cooldown.SignalExpireTimeChanged.Add({this, &InterstitialCountdownDisplay::Refresh});
    Refresh();
}

void InterstitialCountdownDisplay::Refresh()
{
    const bool isRunning = _manager->Cooldown.IsRunning();
    if (std::exchange(_isRefreshing, isRunning) == isRunning)
        return;
    const Action<int> display{this, &InterstitialCountdownDisplay::Display};
    if (!isRunning)
    {
        _manager->OnRemainingCooldownSecondsChanged.Remove(display);
        return;
    }
    _manager->OnRemainingCooldownSecondsChanged.Add(display);
    Display(_manager->Countdown());
}

void InterstitialCountdownDisplay::Display(int seconds)
{
    const bool isShown = seconds >= 0 && seconds <= _lastXSeconds;
    _canvasGroup->SetAlpha(isShown ? _alphaWhenActive : 0);
    if (isShown)
        _countdownNumberTxt->SetText(std::to_string(seconds) + "s");
}

} // namespace game
