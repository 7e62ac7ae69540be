#pragma once

#include "framework/data/timers/TimerController.h"
#include "game/Framework.h"

namespace game
{

// Follow a timer that exists separately for each game mode: its id begins with the mode's prefix.
class GameModeTimerController : public TimerController
{
public:
    static void Describe(TypeBuilder<GameModeTimerController>& type) { type.Base<TimerController>(); }

    std::string TimerID() const override;
    void OnEnable() override;
};

class GameModeTimerControllerInWindow : public TimerControllerInWindow
{
public:
    std::string TimerID() const override;
    using TimerControllerInWindow::OnShowView;
    void OnShowView(BaseParentViewBehaviour* parentView) override;
};

} // namespace game
