#pragma once

#include <array>
#include <cstddef>
#include <cstdint>

#include "framework/core/Engine.h"

namespace velk
{

// Three-dimensional simplex noise from about -1 to 1. There are 256 different tables, whatever the seed.
class Noise
{
public:
    explicit Noise(int seed = 0) { Randomize(seed); }

    void Randomize(int seed);
    float Evaluate(double x, double y, double z) const;

private:
    static constexpr size_t RandomSize = 256;

    std::array<uint8_t, 2 * RandomSize> _random; // doubled, so that no index needs wrapping
};

} // namespace velk
