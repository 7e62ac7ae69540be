#pragma once

#include <set>

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Text.h"
#include "framework/core/AServiceManager.h"
#include "framework/view/window/WindowManager.h"
#include "game/shell/ads/CooldownTimer.h"

namespace velk
{
class RemoteConfigValue;
}

namespace game
{

struct EventGameModeTransition;

enum class InterstitialTriggerType
{
    None = 0,
    OnLastWindowClosing = 1,
    OnVisibleCountdown = 2
};

// Remote value "interstitial_config". Times in seconds.
struct InterstitialConfig
{
    static void Describe(TypeBuilder<InterstitialConfig>& type);

    float CooldownOnGameLoaded = 1;
    float CooldownAfterInter = 60; // at least 30
    float CooldownAfterRew = 90;
    float CooldownAfterGemsSpent = 5;
    InterstitialTriggerType TriggerType = InterstitialTriggerType::OnVisibleCountdown;
    int MinSessionIndex = 1; // how often the player must have come back to offline earnings
    int MinUnitLevel = 0;
};

// Decides when an interstitial is shown: once the cooldown is over. Other ads and spent diamonds make it
// longer; a mode change and windows that suppress interstitials pause it. Code that needs a quiet moment asks
// for it:
//
//     AGame::Service<InterstitialDisplayManager>()->Cooldown.SetUnlessAlreadyLonger(30);
class InterstitialDisplayManager : public AServiceManager<InterstitialDisplayManager>
{
public:
    const InterstitialConfig& Config() const { return _config; }
    CooldownTimer Cooldown;
    bool IsInitialized() const { return _isInitialized; }

    // Whole seconds to the next interstitial; -1: none is coming.
    int Countdown() const { return _countdown; }
    Signal<int> OnRemainingCooldownSecondsChanged;

    // True from the request until the ad has closed or failed.
    bool IsShowingInterstitial() const { return _isShowingInterstitial; }
    Signal<bool> OnInterstitialPlayingChangeSignal;
    // A rewarded video stays there after its reward, when its button may already be gone with the window.
    bool IsVideoOnScreen() const { return _isPausedByVideo; }

    bool IsUserEligible() const;

    void OnCreate() override;
    void OnStart() override;
    void OnDestroy() override;

private:
    void ApplyConfig(const RemoteConfigValue& value);
    Routine InitializeWhenPlayed();
    void Initialize();
    Routine Tick();
    void SetCountdown(int seconds);
    void SetIsShowingInterstitial(bool isShowing);
    void ShowInterstitialIfReady(const std::string& source);
    void ShowInterstitial(const std::string& source);

    void PauseDuringAnnouncements();
    void OnInterstitialVisibleChange(bool visible);
    void OnInterstitialFailed() { SetIsShowingInterstitial(false); }
    void OnRewardedVideoVisibleChange(const std::string& locationId, bool visible);
    void OnRewardedVideoCompleted() { Cooldown.SetUnlessAlreadyLonger(_config.CooldownAfterRew); }
    void OnDiamondsChange(double amount, double difference, const glm::vec3& position);
    void OnOfflineEarningsDeclined();
    void OnGameModeTransition(const EventGameModeTransition& transition);
    void OnWindowEvent(WindowEventType type, WindowDetail* window);
    void PauseBehind(WindowDetail& window);

    InterstitialConfig _config;
    bool _isInitialized = false;
    int _countdown = -1;
    bool _isShowingInterstitial = false;
    RoutineHandle _tick;
    // Only pauses that began here end here: for some videos and windows, only the end is reported.
    bool _isPausedByVideo = false;
    bool _isPausedByTransition = false;
    bool _isPausedByAnnouncement = false;
    std::set<int> _pausingWindows; // by their unique ids
};

// Shows the last seconds before an interstitial on the main screen.
class InterstitialCountdownDisplay : public Component
{
public:
    static void Describe(TypeBuilder<InterstitialCountdownDisplay>& type);
    void OnStart() override;
    void SetInitialState() { Display(-1); }

private:
    void Refresh();
    void Display(int seconds);

    Ref<CanvasGroup> _canvasGroup;
    Ref<AText> _countdownNumberTxt;
    int _lastXSeconds = 10;
    float _alphaWhenActive = 0.6f;
    Ref<InterstitialDisplayManager> _manager;
    bool _isRefreshing = false;
};

} // namespace game
