#pragma once

#include <cstdint>

#include <glm/vec2.hpp>

#include "engine/core/Type.h"
#include "engine/motion/Curve.h"
#include "framework/core/Engine.h"

namespace velk
{

// How progress from 0 to 1 is transformed: into steps, there and back, to another range.
struct TimeDimension
{
    static void Describe(TypeBuilder<TimeDimension>& type);

    enum class TimeEndValue
    {
        Start,
        End,
        Custom
    };

    uint32_t TSplit = 1;                             // number of steps; not split if below 2
    float TSplitPercentDelay = 0;                    // share of each step that holds still after its movement
    Curve TSplitEaseCurve = Curve::Line(0, 0, 1, 1); // applied to the progress before it is split
    bool YoyoEmulation = false;                      // there in the first half, back in the second
    glm::vec2 TRange{0, 1};                          // the output at the start and at the end
    float TShift = 0;                                // in whole ranges; the output then wraps
    TimeEndValue TEndValue = TimeEndValue::End;      // the output at the end
    float TEndValueCustom = 0;
};

} // namespace velk
