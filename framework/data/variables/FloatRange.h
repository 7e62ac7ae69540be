#pragma once

#include "engine/core/Type.h"
#include "framework/core/Engine.h"

namespace velk
{

struct FloatRange
{
    static void Describe(TypeBuilder<FloatRange>& type);

    float LowerLimit = 0, UpperLimit = 0;

    float LinearEvaluateFor(float t) const; // t from 0 to 1
    float GetRangeRatio(float value) const; // 0 to 1
    float RandomValueWithinRange() const;   // both ends are possible
    float GetMidPoint() const { return (LowerLimit + UpperLimit) * 0.5f; }
    float ClampValueToRange(float value) const;

    FloatRange WithLower(float lower) const { return {lower, UpperLimit}; }
    FloatRange WithUpper(float upper) const { return {LowerLimit, upper}; }
    FloatRange WithLowerPlus(float addition) const { return {LowerLimit + addition, UpperLimit}; }
    FloatRange WithUpperPlus(float addition) const { return {LowerLimit, UpperLimit + addition}; }
};

} // namespace velk
