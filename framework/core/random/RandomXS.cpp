#include "framework/core/random/RandomXS.h"

#include <bit>
#include <limits>

#include "engine/base/Errors.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"

namespace velk
{
namespace
{

void CheckOrder(auto min, auto max)
{
    if (max < min)
        throw ArgumentError("min must be less than or equal to max");
}

} // namespace

RandomXS RandomXS::GetNewWithZeroCheck(int seed)
{
    return RandomXS(seed == 0 ? DefaultSeed : static_cast<uint32_t>(seed));
}

RandomXS RandomXS::GetNewWithTimeSeed()
{
    return GetNewWithZeroCheck(LibraryRandom().Next());
}

void RandomXS::InitState(uint32_t seed)
{
    if (seed == 0)
        log::Warning("[RandomXS] Seed must be non-zero, applying default seed");
    _state = seed == 0 ? DefaultSeed : seed;
}

uint32_t RandomXS::NextState()
{
    const uint32_t state = _state;
    _state ^= _state << 13;
    _state ^= _state >> 17;
    _state ^= _state << 5;
    return state;
}

uint32_t RandomXS::NextUInt(uint32_t max)
{
    return NextScaled(max);
}

uint32_t RandomXS::NextUInt(uint32_t min, uint32_t max)
{
    CheckOrder(min, max);
    return min + NextScaled(max - min);
}

int RandomXS::NextInt()
{
    return static_cast<int>(NextScaled(std::numeric_limits<int>::max()));
}

int RandomXS::NextInt(int max)
{
    if (max < 0)
        throw ArgumentError("max must be positive");
    return static_cast<int>(NextScaled(static_cast<uint32_t>(max)));
}

int RandomXS::NextInt(int min, int max)
{
    CheckOrder(min, max);
    const auto first = static_cast<uint32_t>(min);
    return static_cast<int>(first + NextScaled(static_cast<uint32_t>(max) - first));
}

float RandomXS::NextFloat()
{
    constexpr uint32_t BitsOfOne = 0x3F800000;
    return std::bit_cast<float>(NextState() >> 9 | BitsOfOne) - 1.f;
}

double RandomXS::NextDouble()
{
    constexpr uint64_t BitsOfOne = 0x3FF0000000000000;
    const uint64_t high = uint64_t(NextState()) << 20;
    return std::bit_cast<double>((NextState() ^ high) | BitsOfOne) - 1.;
}

} // namespace velk
