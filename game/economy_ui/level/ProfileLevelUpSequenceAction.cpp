#include "game/economy_ui/level/ProfileLevelUpSequenceAction.h"

#include "framework/view/window/WindowManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/windows/WindowExtensions.h"
#include "game/shell/windows/WindowID.h"

namespace game
{

Routine ProfileLevelUpSequenceAction::RoutineMethod()
{
    while (!_isFinished && !_isGoodMoment())
        co_await NextFrame();
    if (_isFinished)
        co_return;
    MergerGame::WindowExt()->EnqueuePopUp(WindowID::LevelUp, _context,
                                          {this, &ProfileLevelUpSequenceAction::OnWindowClosed});
    while (!_isFinished)
        co_await NextFrame();
}

void ProfileLevelUpSequenceAction::OnWindowClosed()
{
    _isFinished = true;
    _callbackOnFinished();
}

void ProfileLevelUpSequenceAction::Release()
{
    _isFinished = true;
    _callbackOnFinished = {};
    MergerGame::WindowExt()->RemovePopUps(WindowID::LevelUp);
    MergerGame::WindowMgr()->CloseWindowImmediately(WindowID::LevelUp);
}

} // namespace game
