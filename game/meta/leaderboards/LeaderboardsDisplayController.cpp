#include "game/meta/leaderboards/LeaderboardsDisplayController.h"

#include "engine/ui/Text.h"
#include "framework/core/AGame.h"
#include "game/meta/leaderboards/LeaderboardsManager.h"
#include "game/shell/events/AEventManager.h"

namespace game
{
namespace
{

constexpr float FirstTurnDelay = 0.5f, TurnInterval = 0.2f; // seconds

} // namespace

void LeaderboardPageButton::Describe(TypeBuilder<LeaderboardPageButton>& type)
{
    type.Field("button", &LeaderboardPageButton::Button).Field("shift", &LeaderboardPageButton::Shift);
}

void LeaderboardColors::Describe(TypeBuilder<LeaderboardColors>& type)
{
    using Self = LeaderboardColors;
    type.Field("default", &Self::Default)
        .Field("alternating", &Self::Alternating)
        .Field("player", &Self::Player)
        .Field("first", &Self::FirstPlace)
        .Field("second", &Self::SecondPlace)
        .Field("third", &Self::ThirdPlace);
}

void LeaderboardsDisplayController::Describe(TypeBuilder<LeaderboardsDisplayController>& type)
{
    using Self = LeaderboardsDisplayController;
    type.Base<Component>()
        .Field("entry", &Self::_leaderboardEntryTemplate)
        .Field("pool", &Self::_pool)
        .Field("scroll", &Self::_scroll)
        .Field("entries", &Self::_entriesLayoutGroup)
        .Field("playerOutside", &Self::_playerOutsideTheTopAreaEntry)
        .Field("colors", &Self::_colors)
        .Field("entriesPerPage", &Self::_entriesPerPage)
        .Field("topAreaSize", &Self::_topAreaSizeDisplay)
        .Field("refresh", &Self::_refreshButton)
        .Field("pageButtons", &Self::_pageButtons)
        .Field("eventTimer", &Self::_eventTimerController)
        .Field("eventParts", &Self::_eventSpecificElementsParent)
        .Field("eventRuns", &Self::_runningEventSetupParent)
        .Field("eventEnded", &Self::_eventEndedSetupParent)
        .Field("nextEvent", &Self::_timerDisplayToNextEventParent);
}

void LeaderboardsDisplayController::OnCreate()
{
    Component::OnCreate();
    _refreshButton->OnClick.Add({this, &LeaderboardsDisplayController::Refresh});
    for (const LeaderboardPageButton& page : _pageButtons)
    {
        page.Button->OnClick.Add({this, [this, &page] {
                                      if (std::exchange(_turnsWhileHeld, 0) == 0)
                                          TurnPage(page);
                                  }});
        page.Button->OnHoldDown.Add({this, [this, &page](float seconds) { OnHoldDown(page, seconds); }});
    }
    _eventTimerController->SignalOnTimerStateChange().Add(
        {this, &LeaderboardsDisplayController::SetupEventTabBasedOnState});
    if (const Ref<AEventManager> events = AEventManager::Instance()) // null in the developers' gallery
        events->SignalNextEventChanged.Add({this, &LeaderboardsDisplayController::Refresh});
}

// ---- The page ---------------------------------------------------------------------------------------

void LeaderboardsDisplayController::UpdateLeaderboards(game::LeaderboardVersion version, DisplayMode mode,
                                                       int positionOffset)
{
    _leaderboardVersion = version;
    _displayMode = mode;
    SetupEventTabBasedOnState();
    StopProcess();

    LeaderboardsManager& manager = *AGame::Service<LeaderboardsManager>();
    const int playerPosition = manager.GetPlayerPositionInLeaderboard(version);
    const int listedCount = int(manager.NewestGeneratedLeaderboardEntities().size());
    int position = 1;
    if (mode == DisplayMode::PLAYER_CENTERED)
    {
        position = std::min(playerPosition, listedCount - 1);
        if (playerPosition > position)
            _scrollTarget = GetScrollPosForEntry(_entriesPerPage, _entriesPerPage);
    }
    else if (mode == DisplayMode::POSITION_CENTERED)
        position = std::clamp(_startPosition + positionOffset, 1, listedCount);
    _startPosition = std::max(position - 1, 0) / _entriesPerPage * _entriesPerPage + 1;
    _leaderboardEntitiesToShow = manager.GetLeaderboardEntities(version, _startPosition, _entriesPerPage);

    const auto player = std::ranges::find(_leaderboardEntitiesToShow, true, &LeaderboardEntity::IsPlayer);
    const bool isOnPage = player != _leaderboardEntitiesToShow.end();
    _playerOutsideTheTopAreaEntry->Owner().SetActive(!isOnPage);
    if (isOnPage)
        _scrollTarget = GetScrollPosForEntry(int(player - _leaderboardEntitiesToShow.begin()),
                                             int(_leaderboardEntitiesToShow.size()));
    else
        _playerOutsideTheTopAreaEntry->UpdateEntry(version, manager.NewestGeneratedPlayerEntity(),
                                                   _colors.Player);

    const int topPlayers = manager.GetLeaderboardSettings(version).LastPositionOutsideTheTop - 1;
    _topAreaSizeDisplay->SetParameterValue("PARAM1", std::to_string(topPlayers));
    UpdatePageControlsAvailability(listedCount);

    SceneObject& content = _entriesLayoutGroup->Owner();
    content.SetSizeDelta({content.SizeDelta().x, ContentHeight(int(_leaderboardEntitiesToShow.size()))});
    _scroll->StopMoving();
    ScrollTo(0);
    _scroll->SetEnabled(_scrollTarget <= 0); // otherwise it is still scrolling to its target
}

void LeaderboardsDisplayController::TurnPage(const LeaderboardPageButton& button)
{
    if (button.Button->IsInteractable())
        UpdateLeaderboards(_leaderboardVersion, DisplayMode::POSITION_CENTERED, button.Shift);
}

void LeaderboardsDisplayController::OnHoldDown(const LeaderboardPageButton& button, float seconds)
{
    const int turns = seconds < FirstTurnDelay ? 0 : int((seconds - FirstTurnDelay) / TurnInterval) + 1;
    if (turns > _turnsWhileHeld)
        TurnPage(button);
    _turnsWhileHeld = turns;
}

void LeaderboardsDisplayController::Refresh()
{
    AGame::Service<LeaderboardsManager>()->GenerateLeaderboardEntities(_leaderboardVersion);
    UpdateLeaderboards(_leaderboardVersion, _displayMode);
}

void LeaderboardsDisplayController::UpdatePageControlsAvailability(int listedCount)
{
    for (const LeaderboardPageButton& page : _pageButtons)
        page.Button->SetInteractable(page.Shift < 0 ? _startPosition > 1
                                                    : _startPosition + _entriesPerPage <= listedCount);
}

void LeaderboardsDisplayController::SetupEventTabBasedOnState()
{
    const bool isTimerRunning = _eventTimerController->State() == TimerState::Running;
    const bool isEventRunning = isTimerRunning && AEventManager::Instance()->CurrentEvent();
    _eventSpecificElementsParent->SetActive(_leaderboardVersion == game::LeaderboardVersion::EVENT);
    _runningEventSetupParent->SetActive(isEventRunning);
    _eventEndedSetupParent->SetActive(!isEventRunning);
    _timerDisplayToNextEventParent->SetActive(isTimerRunning && !isEventRunning);
}

// ---- The rows ---------------------------------------------------------------------------------------

void LeaderboardsDisplayController::StopProcess()
{
    for (const Ref<SceneObject>& entry : _displayedEntries)
        _pool->Despawn(*entry);
    _displayedEntries.clear();
    _leaderboardEntitiesToShow.clear();
    _scrollTarget = 0;
}

void LeaderboardsDisplayController::OnFrame()
{
    if (_displayedEntries.size() < _leaderboardEntitiesToShow.size())
        AddEntry();
}

void LeaderboardsDisplayController::AddEntry()
{
    const size_t index = _displayedEntries.size();
    const LeaderboardEntity& entity = _leaderboardEntitiesToShow[index];
    LeaderboardEntry& entry = _pool->Spawn(_leaderboardEntryTemplate, &_entriesLayoutGroup->Owner());
    entry.Owner().SetName(std::to_string(entity.Position)); // to tell the rows apart in the scene tree
    entry.UpdateEntry(_leaderboardVersion, entity, GetEntryColor(entity, int(index)));
    _displayedEntries.push_back(&entry.Owner());

    const float progress = float(_displayedEntries.size()) / float(_leaderboardEntitiesToShow.size());
    if (_scrollTarget > 0)
        ScrollTo(_scrollTarget * progress * progress);
    if (progress >= 1)
        _scroll->SetEnabled(true);
}

void LeaderboardsDisplayController::ScrollTo(float position)
{
    SceneObject& content = _entriesLayoutGroup->Owner();
    content.SetAnchoredPosition(glm::vec2(content.AnchoredPosition().x, position));
}

float LeaderboardsDisplayController::ContentHeight(int rows) const
{
    const glm::vec4 padding = _entriesLayoutGroup->Padding();
    return _leaderboardEntryTemplate->Owner().SizeDelta().y * float(rows) +
           _entriesLayoutGroup->Spacing() * float(std::max(rows - 1, 0)) + padding.y + padding.w;
}

float LeaderboardsDisplayController::GetScrollPosForEntry(int index, int count) const
{
    const float viewHeight = _scroll->Viewport().GetRect().Height();
    const float above = _leaderboardEntryTemplate->Owner().SizeDelta().y * float(index) +
                        _entriesLayoutGroup->Spacing() * float(std::max(index - 1, 0)) +
                        _entriesLayoutGroup->Padding().w;
    return std::min(std::max(above - viewHeight / 2, 0.f), ContentHeight(count) - viewHeight);
}

Color LeaderboardsDisplayController::GetEntryColor(const LeaderboardEntity& entity, int index) const
{
    if (entity.IsPlayer)
        return _colors.Player;
    switch (entity.Position)
    {
    case 1:
        return _colors.FirstPlace;
    case 2:
        return _colors.SecondPlace;
    case 3:
        return _colors.ThirdPlace;
    default:
        return index % 2 == 1 ? _colors.Alternating : _colors.Default;
    }
}

} // namespace game
