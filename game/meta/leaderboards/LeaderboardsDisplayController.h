#pragma once

#include "engine/core/SpawnPool.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Localize.h"
#include "engine/ui/ScrollView.h"
#include "framework/data/timers/TimerController.h"
#include "game/economy_ui/widgets/HoldableButton.h"
#include "game/meta/leaderboards/LeaderboardEntry.h"

namespace game
{

// Which page to show.
enum class DisplayMode
{
    TOP = 0,
    PLAYER_CENTERED = 1,
    POSITION_CENTERED = 2 // moved by a number of places from the current one
};

// A button that turns pages: down the ranks, or up if the shift is negative. It repeats while it is held.
struct LeaderboardPageButton
{
    static void Describe(TypeBuilder<LeaderboardPageButton>& type);

    Ref<HoldableButton> Button;
    int Shift = 0; // places
};

struct LeaderboardColors
{
    static void Describe(TypeBuilder<LeaderboardColors>& type);

    Color Default, Alternating, Player, FirstPlace, SecondPlace, ThirdPlace;
};

// The list of the leaderboards window: one page at a time, filled row by row while it is already visible.
class LeaderboardsDisplayController : public Component
{
public:
    static void Describe(TypeBuilder<LeaderboardsDisplayController>& type);

    void UpdateLeaderboards(game::LeaderboardVersion version, DisplayMode mode, int positionOffset = 0);
    void Refresh();     // with the player's current earnings, at the same place of the list
    void StopProcess(); // and empties the list
    game::LeaderboardVersion LeaderboardVersion() const { return _leaderboardVersion; }

    void OnCreate() override;
    void OnFrame() override;

private:
    void TurnPage(const LeaderboardPageButton& button);
    void OnHoldDown(const LeaderboardPageButton& button, float seconds);
    void UpdatePageControlsAvailability(int listedCount);
    void SetupEventTabBasedOnState();

    void AddEntry();
    void ScrollTo(float position);
    float ContentHeight(int rows) const;
    float GetScrollPosForEntry(int index, int count) const; // brings it to the middle
    Color GetEntryColor(const LeaderboardEntity& entity, int index) const;

    // ---- The list
    Ref<LeaderboardEntry> _leaderboardEntryTemplate;
    Ref<SpawnPool> _pool;
    Ref<ScrollView> _scroll;
    Ref<VerticalLayoutGroup> _entriesLayoutGroup; // on the rows' parent
    Ref<LeaderboardEntry> _playerOutsideTheTopAreaEntry;
    LeaderboardColors _colors;
    int _entriesPerPage = 50;

    // ---- Around it
    Ref<LocalizationParameters> _topAreaSizeDisplay;
    Ref<Button> _refreshButton;
    std::vector<LeaderboardPageButton> _pageButtons;
    Ref<TimerControllerInWindow> _eventTimerController;
    Ref<SceneObject> _eventSpecificElementsParent, _runningEventSetupParent, _eventEndedSetupParent,
        _timerDisplayToNextEventParent;

    game::LeaderboardVersion _leaderboardVersion = game::LeaderboardVersion::MAIN;
    DisplayMode _displayMode = DisplayMode::TOP;
    int _startPosition = 1; // of the page's first row
    std::vector<LeaderboardEntity> _leaderboardEntitiesToShow;
    std::vector<Ref<SceneObject>> _displayedEntries; // so far
    int _turnsWhileHeld = 0;
    float _scrollTarget = 0; // where the list is scrolled to once it is filled
};

} // namespace game
