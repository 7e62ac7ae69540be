#include "game/meta/leaderboards/LeaderboardsWindowController.h"

#include "framework/core/AGame.h"
#include "game/meta/leaderboards/LeaderboardsManager.h"
#include "game/shell/events/AEventManager.h"
#include "game/shell/mode/GameModeSaveData.h"

namespace game
{

void LeaderboardsWindowController::Describe(TypeBuilder<LeaderboardsWindowController>& type)
{
    using Self = LeaderboardsWindowController;
    type.Base<FeatureWindowController>()
        .Field("display", &Self::_display)
        .Field("eventLock", &Self::_eventButtonLock)
        .Field("mainActive", &Self::_mainLeaderboardActiveStateObj)
        .Field("eventActive", &Self::_eventLeaderboardActiveStateObj)
        .Field("main", &Self::_mainLeaderboardButton)
        .Field("event", &Self::_eventLeaderboardButton)
        .Field("yourPosition", &Self::_yourPositionButton)
        .Field("top", &Self::_top10PositionButton);
}

void LeaderboardsWindowController::OnCreate()
{
    FeatureWindowController::OnCreate();
    using Self = LeaderboardsWindowController;
    _mainLeaderboardButton->OnClick.Add({this, &Self::OnMainLeaderboardButtonClicked});
    _eventLeaderboardButton->OnClick.Add({this, &Self::OnEventLeaderboardButtonClicked});
    _yourPositionButton->OnClick.Add({this, &Self::OnYourPositionButtonClicked});
    _top10PositionButton->OnClick.Add({this, &Self::OnTop10ButtonClicked});
}

void LeaderboardsWindowController::OnShow()
{
    FeatureWindowController::OnShow();
    Listen(AEventManager::Instance()->SignalCurrentEventChanged,
           &LeaderboardsWindowController::CheckEventLeaderboardAvailability);
}

void LeaderboardsWindowController::PrepareToOpenWindow(const Any& context)
{
    FeatureWindowController::PrepareToOpenWindow(context);
    const auto* leaderboards = context.TryGet<LeaderboardsContext>();
    if (leaderboards)
        ShowTab(CheckEventLeaderboardAvailability() ? leaderboards->Tab : LeaderboardVersion::MAIN);
}

void LeaderboardsWindowController::OnWindowClosed(bool onPreload)
{
    _display->StopProcess();
    FeatureWindowController::OnWindowClosed(onPreload);
}

void LeaderboardsWindowController::OnTabClicked(LeaderboardVersion version)
{
    if (version != _display->LeaderboardVersion())
        ShowTab(version);
}

// Regenerates the board with the player's current earnings.
void LeaderboardsWindowController::ShowTab(LeaderboardVersion version)
{
    _mainLeaderboardActiveStateObj->SetActive(version == LeaderboardVersion::MAIN);
    _eventLeaderboardActiveStateObj->SetActive(version == LeaderboardVersion::EVENT);
    AGame::Service<LeaderboardsManager>()->GenerateLeaderboardEntities(version);
    _display->UpdateLeaderboards(version, DisplayMode::PLAYER_CENTERED);
}

bool LeaderboardsWindowController::CheckEventLeaderboardAvailability()
{
    const Ref<LeaderboardsManager> manager = AGame::Service<LeaderboardsManager>();
    GameModeSaveData* save = manager->TryGetEventSaveData();
    _eventLeaderboardButton->SetInteractable(save != nullptr);
    _eventButtonLock->SetActive(!save);
    if (save && !save->IsLoaded())
        AGame::Instance()->Start(LoadEventEarnings(this, *save));
    return save != nullptr;
}

// On a slow phone, the tab may be open before they are loaded.
Routine LeaderboardsWindowController::LoadEventEarnings(Ref<LeaderboardsWindowController> self,
                                                        GameModeSaveData& save)
{
    co_await save.LoadAsync();
    if (self && self->_display->LeaderboardVersion() == LeaderboardVersion::EVENT)
        self->_display->Refresh();
}

} // namespace game
