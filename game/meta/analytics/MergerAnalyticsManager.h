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

// The game's analytics service: it listens to the game and says what is worth knowing. What the player does
// with a feature is an event "userAction", see UserActions.cpp.
class MergerAnalyticsManager : public BaseAnalyticsManager, public IGameModeAnalytics
{
public:
    static void Describe(TypeBuilder<MergerAnalyticsManager>& type);

    static constexpr const char* DEFAULT_WINDOW_ID =
        "Default"; // the screen where no window wants to be named

    void LinkToGameMode(GameMode& mode) override;
    void UnlinkGameMode(GameMode& mode) override;

    // "2", "3", "2.9": whole where the amount nearly is.
    static std::string StringifyDoubleReward(double amount);
    // The first ten, then ever fewer.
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
    // Each event T becomes a "userAction" with what `parameters` makes of it.
    template <class T, class F>
    void OnAction(ReportedIn modes, F parameters);
};

} // namespace game
