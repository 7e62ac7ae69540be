#pragma once

#include <limits>

#include "engine/core/Time.h"
#include "engine/core/Tracked.h"
#include "framework/core/Engine.h"

namespace velk
{

// How much of a large tree may be shown or hidden in one frame: first a number of steps, then as many as
// fit into the frame's time.
struct DelayToken : Tracked
{
    static constexpr float DefaultMaxFrameTime = 0.01666f; // seconds

    // No limit.
    DelayToken() = default;
    explicit DelayToken(int forcedExecutions, float maxFrameTime = DefaultMaxFrameTime)
        : RemainingForcedExecutions(forcedExecutions), MaxFrameTime(maxFrameTime)
    {
    }

    bool ShouldExecute() const
    {
        return RemainingForcedExecutions > 0 ||
               Time::RealtimeSinceStartup() - Time::UnscaledNow() < MaxFrameTime;
    }
    int DecrementForcedExecutions() { return --RemainingForcedExecutions; }

    int RemainingForcedExecutions = std::numeric_limits<int>::max();
    float MaxFrameTime = std::numeric_limits<float>::max();
};

} // namespace velk
