#pragma once

#include "framework/core/sequence/Actions.h"
#include "game/economy_ui/level/LevelUpContext.h"

namespace game
{

// Celebrates a level when its turn comes among the pop-ups. The callback runs once the player has seen it.
class ProfileLevelUpSequenceAction : public ARoutineSequenceAction
{
public:
    ProfileLevelUpSequenceAction(LevelUpContext context, Action<> callbackOnFinished)
        : _context(std::move(context)), _callbackOnFinished(std::move(callbackOnFinished))
    {
    }

    // Its game mode goes: the level is celebrated another time, and the callback doesn't run.
    void Release();

protected:
    Routine RoutineMethod() override;

private:
    void OnWindowClosed();

    LevelUpContext _context;
    Action<> _callbackOnFinished;
    bool _isFinished = false;
};

} // namespace game
