#include "game/economy_ui/level/ProfileLevelUpSequenceAction.h"

#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/windows/WindowExtensions.h"
#include "game/shell/windows/WindowID.h"

namespace game
{

Routine ProfileLevelUpSequenceAction::RoutineMethod()
{
    if (GameMode::Current() != _context.GameMode)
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

} // namespace game
