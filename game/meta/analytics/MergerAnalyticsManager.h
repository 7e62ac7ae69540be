#pragma once

#include "game/Framework.h"
#include "game/meta/quests/Quest.h"
#include "game/model/events/NotificationEvents.h"
#include "game/model/events/TutorialEvents.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/mode/IGameModeAnalytics.h"
#include "services/ads/IAds.h"
#include "services/analytics/BaseAnalyticsManager.h"

namespace game
{

// The game's analytics service: it listens to the game and reports what is worth knowing. What the player
// does with a feature is reported as an event "userAction", see UserActions.cpp.
class MergerAnalyticsManager : public BaseAnalyticsManager, public IGameModeAnalytics
{
public:
    static void Describe(TypeBuilder<MergerAnalyticsManager>& type);

    // Reported unless the window in focus sets `SendScreenViewEvent`.
    static constexpr const char* DEFAULT_WINDOW_ID = "Default";

    void LinkToGameMode(GameMode& mode) override;
    void UnlinkGameMode(GameMode& mode) override;

    // "2", "3", "2.9": without decimals if the amount is nearly whole.
    static std::string StringifyDoubleReward(double amount);
    // True for the first ten, then less and less often.
    static bool IsAdNumberWorthReporting(int number);

    void RegisterAsService() override;
    void OnStart() override;
    void OnDestroy() override;

private:
    Routine ListenWhenReady();
    void RegisterUserActions();
    void UpdateScreenView();

    void OnRewardedVideoCompleted(const std::string& locationId);
    void OnInterstitialShown();
    void OnNewUnitLevelDiscovered(const EventNewUnitLevelDiscovered& event);
    void OnPlayerLevelChanged(int level, const OrderedMap<std::string, double>& rewards);
    void OnQuestClaimed(const EventQuestClaimed& event);
    void OnQuestCanceled(const EventQuestCanceled& event);
    void LogQuestResult(const Quest& quest, const std::string& resolvedFrom, AnalyticsParams parameters);
    void OnTutorialStepStarted(const EventTutorialStepStarted& event);
    void LogNotificationClicked(const EventNotificationClicked& event);

    static bool IsMainGameMode();
    std::optional<AnalyticsParameter> ParamCurrentUnitLevel() const;

    enum class ReportedIn
    {
        AnyMode,
        MainMode
    };
    // Reports each event T as a "userAction" with the parameters that `parameters` returns for it.
    template <class T, class F>
    void OnAction(ReportedIn modes, F parameters);
};

} // namespace game
