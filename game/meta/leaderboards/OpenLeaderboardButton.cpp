#include "game/meta/leaderboards/OpenLeaderboardButton.h"

#include "framework/view/window/WindowManager.h"
#include "game/meta/leaderboards/LeaderboardsManager.h"
#include "game/meta/leaderboards/LeaderboardsWindowController.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/windows/WindowID.h"

namespace game
{

void OpenLeaderboardButton::Describe(TypeBuilder<OpenLeaderboardButton>& type)
{
    type.Base<Component>()
        .Field("tab", &OpenLeaderboardButton::TabToOpen, Field::Main)
        .Field("button", &OpenLeaderboardButton::_button);
}

void OpenLeaderboardButton::OnCreate()
{
    Component::OnCreate();
    if (!_button)
        _button = Get<Button>();
    _button->OnClick.Add({this, &OpenLeaderboardButton::Open});
}

void OpenLeaderboardButton::Open()
{
    const LeaderboardVersion tab =
        TabToOpen == LeaderboardVersion::UNDEFINED ? LeaderboardsManager::VersionOfCurrentMode() : TabToOpen;
    MergerGame::WindowMgr()->OpenWindowOnRoot(WindowID::Leaderboards, LeaderboardsContext{tab});
}

} // namespace game
