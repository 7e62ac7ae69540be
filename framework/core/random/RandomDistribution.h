#pragma once

#include "framework/core/Engine.h"

namespace velk
{

// How draws spread over a range. Left gathers them near its start, right near its end.
enum class RandomDistribution
{
    Uniform,
    Normal60, // the percentage of unbounded draws that would fall within the range
    Normal80,
    Normal90,
    Normal99,
    LinearLeft50, // slope in per cent
    LinearLeft100,
    LinearRight50,
    LinearRight100,
    ExpoLeft2, // exponent
    ExpoLeft5,
    ExpoRight2,
    ExpoRight5
};

// From the engine's global generator, in [min, max].
float Evaluate(RandomDistribution distribution, float min, float max);

} // namespace velk
