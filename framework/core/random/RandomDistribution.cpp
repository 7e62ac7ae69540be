#include "framework/core/random/RandomDistribution.h"

#include <cmath>
#include <string>

#include "engine/base/Errors.h"
#include "engine/base/Random.h"
#include "framework/core/random/EngineRandom.h"
#include "framework/core/random/RandomHelper.h"

namespace velk
{
namespace
{

float RandomFraction()
{
    return random::Range(0.f, 1.f);
}

// `quantile` is half the range in standard deviations.
float Normal(float min, float max, float quantile)
{
    if (!(min < max))
        return min;
    EngineRandom engine;
    const float middle = (min + max) / 2;
    const float sigma = (max - min) / 2 / quantile;
    float drawn;
    do
        drawn = RandomHelper::NextGaussian(engine, middle, sigma);
    while (drawn < min || drawn > max);
    return drawn;
}

// The density slope * x + (1 - slope) / 2 on [0, 1], by inverting its integral.
float Linear(float slope)
{
    const float flat = 1 - slope;
    return (std::sqrt(flat * flat + 4 * slope * RandomFraction()) - flat) / (2 * slope);
}

float Power(float exponent)
{
    return std::pow(RandomFraction(), 1 / (exponent + 1));
}

} // namespace

float Evaluate(RandomDistribution distribution, float min, float max)
{
    const auto fromLeft = [&](float share) { return min + (max - min) * share; };
    const auto fromRight = [&](float share) { return max - (max - min) * share; };
    switch (distribution)
    {
    case RandomDistribution::Uniform:
        return random::Range(min, max);
    case RandomDistribution::Normal60:
        return Normal(min, max, 0.84162f);
    case RandomDistribution::Normal80:
        return Normal(min, max, 1.28155f);
    case RandomDistribution::Normal90:
        return Normal(min, max, 1.64485f);
    case RandomDistribution::Normal99:
        return Normal(min, max, 2.57583f);
    case RandomDistribution::LinearLeft50:
        return fromRight(Linear(0.5f));
    case RandomDistribution::LinearLeft100:
        return fromRight(Linear(1));
    case RandomDistribution::LinearRight50:
        return fromLeft(Linear(0.5f));
    case RandomDistribution::LinearRight100:
        return fromLeft(Linear(1));
    case RandomDistribution::ExpoLeft2:
        return fromRight(Power(2));
    case RandomDistribution::ExpoLeft5:
        return fromRight(Power(5));
    case RandomDistribution::ExpoRight2:
        return fromLeft(Power(2));
    case RandomDistribution::ExpoRight5:
        return fromLeft(Power(5));
    }
    throw ArgumentOutOfRange("randomDistribution", std::to_string(static_cast<int>(distribution)));
}

} // namespace velk
