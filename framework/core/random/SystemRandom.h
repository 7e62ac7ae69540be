#pragma once

#include "engine/base/Random.h"
#include "framework/core/random/IRandom.h"

namespace velk
{

// Draws from a library generator of its own.
class SystemRandom : public IRandom
{
public:
    SystemRandom() = default;
    explicit SystemRandom(int seed) : RandomInstance(seed) {}
    explicit SystemRandom(LibraryRandom generator) : RandomInstance(generator) {}

    float Next() override { return NextFloat(); }
    bool NextBool() override { return RandomInstance.Next(0, 2) == 1; }
    int NextInt() override { return RandomInstance.Next(); }
    int NextInt(int max) override { return RandomInstance.Next(max); }
    int NextInt(int min, int max) override { return RandomInstance.Next(min, max); }
    float NextFloat() override { return static_cast<float>(RandomInstance.NextDouble()); }
    float NextFloat(float max) override { return static_cast<float>(RandomInstance.NextDouble() * max); }
    float NextFloat(float min, float max) override { return (max - min) * NextFloat() + min; }

    LibraryRandom RandomInstance;
};

} // namespace velk
