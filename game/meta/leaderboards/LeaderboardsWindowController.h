#pragma once

#include "game/meta/leaderboards/LeaderboardsDisplayController.h"
#include "game/shell/windows/FeatureWindowController.h"

namespace game
{

class GameModeSaveData;

struct LeaderboardsContext
{
    LeaderboardVersion Tab = LeaderboardVersion::MAIN;
};

// Shows the ranks of the main game, and on a second tab those of the event. Opens at the player's position.
class LeaderboardsWindowController : public FeatureWindowController
{
public:
    static void Describe(TypeBuilder<LeaderboardsWindowController>& type);

    void OnCreate() override;
    void OnShow() override;
    void PrepareToOpenWindow(const Any& context) override;
    void OnWindowClosed(bool onPreload) override;

private:
    void ShowTab(LeaderboardVersion version);
    void OnTabClicked(LeaderboardVersion version);
    void OnMainLeaderboardButtonClicked() { OnTabClicked(LeaderboardVersion::MAIN); }
    void OnEventLeaderboardButtonClicked() { OnTabClicked(LeaderboardVersion::EVENT); }
    void OnYourPositionButtonClicked() { Jump(DisplayMode::PLAYER_CENTERED); }
    void OnTop10ButtonClicked() { Jump(DisplayMode::TOP); }
    void Jump(DisplayMode mode) { _display->UpdateLeaderboards(_display->LeaderboardVersion(), mode); }
    bool CheckEventLeaderboardAvailability();
    static Routine LoadEventEarnings(Ref<LeaderboardsWindowController> self, GameModeSaveData& save);

    Ref<LeaderboardsDisplayController> _display;
    Ref<SceneObject> _eventButtonLock, _mainLeaderboardActiveStateObj, _eventLeaderboardActiveStateObj;
    Ref<Button> _mainLeaderboardButton, _eventLeaderboardButton, _yourPositionButton, _top10PositionButton;
};

} // namespace game
