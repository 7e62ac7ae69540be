#include "engine/base/Random.h"

#include <algorithm>
#include <bit>
#include <limits>
#include <optional>
#include <random>

#include "engine/base/Errors.h"
#include "engine/base/Utf8.h"

namespace engine
{
namespace
{

// SplitMix64: it has no bad states, so it also spreads seeds.
uint64_t Step(uint64_t& state)
{
    state += 0x9E3779B97F4A7C15u;
    uint64_t word = state;
    word = (word ^ word >> 30) * 0xBF58476D1CE4E5B9u;
    word = (word ^ word >> 27) * 0x94D049BB133111EBu;
    return word ^ word >> 31;
}

RandomState Seeded(int32_t seed)
{
    auto spread = static_cast<uint64_t>(static_cast<uint32_t>(seed));
    const auto low = Step(spread);
    const auto high = Step(spread);
    return {{static_cast<uint32_t>(low), static_cast<uint32_t>(low >> 32), static_cast<uint32_t>(high),
             static_cast<uint32_t>(high >> 32)}};
}

RandomState& GlobalState()
{
    static RandomState state = Seeded(static_cast<int32_t>(std::random_device()()));
    return state;
}

// xoshiro128**
uint32_t NextGlobal()
{
    auto& s = GlobalState().Words;
    const uint32_t result = std::rotl(s[1] * 5, 7) * 9;
    const uint32_t shifted = s[1] << 9;
    s[2] ^= s[0];
    s[3] ^= s[1];
    s[1] ^= s[2];
    s[0] ^= s[3];
    s[2] ^= shifted;
    s[3] = std::rotl(s[3], 11);
    return result;
}

// `word` scaled to [min, max). The width of the widest range needs an unsigned type.
int Scale(uint32_t word, int min, int max)
{
    const auto width = static_cast<uint32_t>(max) - static_cast<uint32_t>(min);
    const auto offset = static_cast<uint32_t>(static_cast<uint64_t>(word) * width >> 32);
    return static_cast<int>(static_cast<uint32_t>(min) + offset);
}

// Empty while ids and new generators take their seeds from the machine.
std::optional<uint64_t>& RepeatableSeed()
{
    static std::optional<uint64_t> seed;
    return seed;
}

uint64_t UniqueWord()
{
    if (auto& seed = RepeatableSeed())
        return Step(*seed);
    std::random_device device;
    return static_cast<uint64_t>(device()) << 32 | device();
}

} // namespace

namespace random
{

void Seed(int32_t seed)
{
    GlobalState() = Seeded(seed);
}

RandomState State()
{
    return GlobalState();
}

void Restore(const RandomState& state)
{
    GlobalState() = state == RandomState() ? Seeded(0) : state;
}

float Range(float min, float max)
{
    constexpr float Steps = (1 << 24) - 1;
    const float fraction = static_cast<float>(NextGlobal() >> 8) / Steps;
    if (fraction == 1.f)
        return max;
    return min + (max - min) * fraction;
}

int Range(int min, int max)
{
    const auto word = NextGlobal();
    return min <= max ? Scale(word, min, max) : Scale(word, max, min) + 1;
}

void SeedNewGenerators(int32_t seed)
{
    RepeatableSeed() = static_cast<uint32_t>(seed);
}

void FillUnique(std::span<uint8_t> bytes)
{
    std::generate(bytes.begin(), bytes.end(), [] { return static_cast<uint8_t>(UniqueWord()); });
}

} // namespace random

LibraryRandom::LibraryRandom() : _state(UniqueWord()) {}

LibraryRandom::LibraryRandom(int32_t seed) : _state(static_cast<uint32_t>(seed)) {}

uint64_t LibraryRandom::NextWord()
{
    return Step(_state);
}

int LibraryRandom::Next()
{
    return Next(std::numeric_limits<int>::max());
}

int LibraryRandom::Next(int max)
{
    if (max < 0)
        throw ArgumentOutOfRange("maxValue");
    return Next(0, max);
}

int LibraryRandom::Next(int min, int max)
{
    if (min > max)
        throw ArgumentOutOfRange("minValue");
    return Scale(static_cast<uint32_t>(NextWord() >> 32), min, max);
}

double LibraryRandom::NextDouble()
{
    constexpr int UnusedBits = 64 - std::numeric_limits<double>::digits;
    return static_cast<double>(NextWord() >> UnusedBits) * 0x1p-53;
}

int32_t StableHash(std::string_view text)
{
    // FNV-1a over the bytes of the UTF-16 units, low byte first.
    uint32_t hash = 2166136261u;
    const auto add = [&hash](uint32_t byte) { hash = (hash ^ byte) * 16777619u; };
    for (const char16_t unit : utf8::ToUtf16(text))
    {
        add(unit & 0xFFu);
        add(unit >> 8);
    }
    return static_cast<int32_t>(hash);
}

} // namespace engine
