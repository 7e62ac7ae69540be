#pragma once

#include "framework/core/Engine.h"

namespace velk
{

// A source of random numbers. Whole numbers never reach `max`.
class IRandom
{
public:
    virtual ~IRandom() = default;

    virtual float Next() = 0; // in [0, 1), as NextFloat
    virtual bool NextBool() = 0;
    virtual int NextInt() = 0; // not negative
    virtual int NextInt(int max) = 0;
    virtual int NextInt(int min, int max) = 0;
    virtual float NextFloat() = 0;
    virtual float NextFloat(float max) = 0;
    virtual float NextFloat(float min, float max) = 0;
};

} // namespace velk
