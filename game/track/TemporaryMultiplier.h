#pragma once

#include "game/shell/displays/GameModeTimerController.h"

namespace game
{

// A factor that applies while its timer runs. The timer keeps running while the app is closed.
class TemporaryMultiplier : public GameModeTimerController
{
public:
    static void Describe(TypeBuilder<TemporaryMultiplier>& type);

    bool IsActive() const { return State() == TimerState::Running; }
    virtual float MultiplierValue() { return _multiplierValue; }
    virtual void AddTimeOrStart(double seconds);
    // As it was some seconds ago, if it hasn't been changed since.
    float MultiplierValueAgo(double seconds) const;

protected:
    void UpdateTime() override;
    virtual float MultiplierValueWith(double secondsLeft) const;

    float _multiplierValue = 2;
};

} // namespace game
