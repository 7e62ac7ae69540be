#pragma once

#include "engine/core/Signal.h"
#include "game/Framework.h"

namespace game
{

// The state that the weapons and tracks of one tank follow.
class TankState : public Tracked
{
public:
    Signal<> SignalShoot;
    Signal<bool> SignalFiringStateChanged;

    bool IsFiring() const { return _isFiring; }
    void SetIsFiring(bool firing)
    {
        if (std::exchange(_isFiring, firing) != firing)
            SignalFiringStateChanged.Dispatch(firing);
    }

private:
    bool _isFiring = false;
};

} // namespace game
