#pragma once

#include <vector>

#include "engine/core/Component.h"

namespace engine
{

// A second base for components that move something by themselves: animators, clip players, particles. All are
// moved in one step of the frame, after the tweens, and only while they have something to do.
class AMotion
{
public:
    virtual ~AMotion() = default;

protected:
    // From this frame on, or from the next one if the step is over, calls `Move` in every frame until it
    // returns false or the component is disabled.
    void Wake(Component& self);
    // `seconds` is never 0. Returns false when there is nothing more to do.
    virtual bool Move(float seconds) = 0;
    virtual bool IsUnscaled() const { return false; } // ignores Time::TimeScale

private:
    friend class MotionFrame;
    bool _isAwake = false;
};

// Makes the engine's motion part of each frame. Created by the first thing that moves in a run.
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
        AMotion* Motion; // the same component
    };

    void Step();
    static bool Move(Component& component, AMotion& motion);

    std::vector<Entry> _awake;
};

} // namespace engine
