#include "game/shell/displays/GameModeTimerController.h"

#include "game/shell/mode/GameMode.h"

namespace game
{
namespace
{

std::string OfCurrentMode(const std::string& timerId)
{
    Ref<GameMode> mode = GameMode::Current();
    return timerId.empty() || !mode ? "" : mode->Definition()->GameModePrefix() + timerId;
}

} // namespace

std::string GameModeTimerController::TimerID() const
{
    return OfCurrentMode(_timerID);
}

void GameModeTimerController::OnEnable()
{
    TimerController::OnEnable();
    Listen(GameMode::OnGameModeChanged(), &GameModeTimerController::Restart);
}

std::string GameModeTimerControllerInWindow::TimerID() const
{
    return OfCurrentMode(_timerID);
}

void GameModeTimerControllerInWindow::OnShowView(BaseParentViewBehaviour* parentView)
{
    TimerControllerInWindow::OnShowView(parentView);
    ListenUntilHideView(GameMode::OnGameModeChanged(), &GameModeTimerControllerInWindow::Restart);
}

} // namespace game
