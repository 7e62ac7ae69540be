#pragma once

#include <cstdint>

#include "framework/core/random/IRandom.h"

namespace velk
{

// 32-bit xorshift: small, fast, and the same on every device. Each draw takes its value from the state and
// then advances the state. Ranges in the wrong order throw ArgumentError and leave the state unchanged.
class RandomXS : public IRandom
{
public:
    static constexpr uint32_t DefaultSeed = 0x6E624EB7;

    RandomXS() = default;
    explicit RandomXS(uint32_t seed) { InitState(seed); }
    static RandomXS GetNewWithZeroCheck(int seed);
    static RandomXS GetNewWithDefaultSeed() { return RandomXS(); }
    static RandomXS GetNewWithTimeSeed(); // differs each time

    void InitState(uint32_t seed); // 0 is replaced, with a warning
    uint32_t CurrentState() const { return _state; }

    uint32_t NextState();
    uint32_t NextUInt() { return NextState() - 1; }
    uint32_t NextUInt(uint32_t max);
    uint32_t NextUInt(uint32_t min, uint32_t max);
    double NextDouble();
    double NextDouble(double max) { return NextDouble() * max; }
    double NextDouble(double min, double max) { return (max - min) * NextDouble() + min; }

    float Next() override { return NextFloat(); }
    bool NextBool() override { return NextState() & 1; }
    int NextInt() override;
    int NextInt(int max) override;
    int NextInt(int min, int max) override;
    float NextFloat() override;
    float NextFloat(float max) override { return NextFloat() * max; }
    float NextFloat(float min, float max) override { return (max - min) * NextFloat() + min; }

private:
    uint32_t NextScaled(uint32_t range) { return static_cast<uint32_t>(uint64_t(NextState()) * range >> 32); }

    uint32_t _state = DefaultSeed;
};

} // namespace velk
