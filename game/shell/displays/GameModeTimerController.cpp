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
    GameMode::OnGameModeChanged().Add({this, &GameModeTimerController::Restart});
}

void GameModeTimerController::OnDisable()
{
    GameMode::OnGameModeChanged().Remove({this, &GameModeTimerController::Restart});
    TimerController::OnDisable();
}

std::string GameModeTimerControllerInWindow::TimerID() const
{
    return OfCurrentMode(_timerID);
}

void GameModeTimerControllerInWindow::OnShowView(BaseParentViewBehaviour* parentView)
{
    TimerControllerInWindow::OnShowView(parentView);
    GameMode::OnGameModeChanged().Add({this, &GameModeTimerControllerInWindow::Restart});
}

void GameModeTimerControllerInWindow::OnHideView(BaseParentViewBehaviour* parentView)
{
    GameMode::OnGameModeChanged().Remove({this, &GameModeTimerControllerInWindow::Restart});
    TimerControllerInWindow::OnHideView(parentView);
}

} // namespace game
