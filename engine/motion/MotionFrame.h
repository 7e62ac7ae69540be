#pragma once

#include <vector>

#include "engine/core/Component.h"

namespace engine
{

// A component that moves something by itself: animators, clip players, particles. All are moved in one step
// of the frame, after the tweens, and only while they have something to do.
class AMotion : public Component
{
public:
    static void Describe(TypeBuilder<AMotion>& type);

protected:
    // Moves from the next step on, until `Move` returns false or the component is disabled.
    void Wake();
    bool IsAwake() const { return _isAwake; }
    // `seconds` of scaled time; never 0.
    virtual bool Move(float seconds) = 0;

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
    void Add(AMotion& motion) { _awake.push_back(&motion); }

private:
    void Step();

    std::vector<Ref<AMotion>> _awake;
};

} // namespace engine
