#pragma once

#include <functional>

#include "framework/core/sequence/Actions.h"
#include "game/economy_ui/level/LevelUpContext.h"

namespace game
{

// Celebrates a level when its turn comes among the pop-ups and the moment is good. The callback runs once the
// player has seen it.
class ProfileLevelUpSequenceAction : public ARoutineSequenceAction
{
public:
    ProfileLevelUpSequenceAction(LevelUpContext context, Action<> callbackOnFinished,
                                 std::function<bool()> isGoodMoment)
        : _context(std::move(context)), _callbackOnFinished(std::move(callbackOnFinished)),
          _isGoodMoment(std::move(isGoodMoment))
    {
    }

    // Called when the game mode ends: the level is celebrated another time, and the callback doesn't run.
    void Release();

protected:
    Routine RoutineMethod() override;

private:
    void OnWindowClosed();

    LevelUpContext _context;
    Action<> _callbackOnFinished;
    std::function<bool()> _isGoodMoment;
    bool _isFinished = false;
};

} // namespace game
