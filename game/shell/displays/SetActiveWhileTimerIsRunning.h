#pragma once

#include "framework/data/timers/TimerController.h"
#include "game/Framework.h"

namespace game
{

// Switches objects on while a timer runs, or off.
class SetActiveWhileTimerIsRunning : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<SetActiveWhileTimerIsRunning>& type);

    void OnShow() override;

private:
    void Apply(TimerState state);

    Ref<TimerControllerInWindow> _timerController;
    std::vector<Ref<SceneObject>> _controlledObjects;
    bool _active = true;
};

} // namespace game
