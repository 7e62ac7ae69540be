#pragma once

#include <array>
#include <cstdint>

namespace engine
{

// The reference permutation of improved Perlin noise.
extern const std::array<uint8_t, 256> PerlinPermutation;

// Smooth noise in [0, 1], around 0.5 at whole coordinates. It repeats every 256 units.
float PerlinNoise(float x, float y);

} // namespace engine
