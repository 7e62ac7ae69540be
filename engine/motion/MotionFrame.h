#pragma once

#include <vector>

#include "engine/core/Component.h"

namespace engine
{

// What a component also is that moves something by itself: animators, clip players, particles. All are moved
// in one step of the frame, after the tweens, and only while they have something to do.
class AMotion
{
public:
    virtual ~AMotion() = default;

protected:
    // Moves from this frame on, or from the next when the step is over, until `Move` returns false or the
    // component is disabled.
    void Wake(Component& self);
    // Never 0 seconds. False: nothing more to do.
    virtual bool Move(float seconds) = 0;
    virtual bool IsUnscaled() const { return false; } // ignores Time::TimeScale

private:
    friend class MotionFrame;
    bool _isAwake = false;
};

// Brings the engine's motion into the frame. Made by whatever moves first in a run.
class MotionFrame
{
public:
    static MotionFrame& Instance();

    MotionFrame();
    void Add(Component& component, AMotion& motion) { _awake.push_back({&component, &motion}); }

private:
    struct Entry
    {
        Ref<Component> Owner;
        AMotion* Motion; // a part of it
    };

    void Step();
    static bool Move(Component& component, AMotion& motion);

    std::vector<Entry> _awake;
};

} // namespace engine
