#pragma once

#include <array>
#include <cstdint>
#include <span>
#include <string_view>

// Random numbers. Game code draws from the global generator; rules that must not disturb its sequence use
// a LibraryRandom.
namespace engine
{

struct RandomState
{
    std::array<uint32_t, 4> Words{};

    bool operator==(const RandomState&) const = default;
};

namespace random
{

void Seed(int32_t seed);
RandomState State();
void Restore(const RandomState& state); // an all-zero state counts as seed 0

float Range(float min, float max); // both ends are possible
int Range(int min, int max);       // never max, unless both are equal

// Generators and ids made without a seed differ from run to run and device to device. After this they repeat.
void SeedNewGenerators(int32_t seed);
// Bytes for ids, outside the global generator's sequence.
void FillUnique(std::span<uint8_t> bytes);

} // namespace random

// An independent generator; there may be any number of them.
class LibraryRandom
{
public:
    LibraryRandom(); // each gets a different seed; see random::SeedNewGenerators
    explicit LibraryRandom(int32_t seed);

    int Next(); // 0 to 2147483646
    int Next(int max);
    int Next(int min, int max);
    double NextDouble(); // in [0, 1)

private:
    uint64_t NextWord();

    uint64_t _state;
};

// A hash that is the same in every run and on every device. Counts UTF-16 units.
int32_t StableHash(std::string_view text);

} // namespace engine
