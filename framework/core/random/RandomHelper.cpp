#include "framework/core/random/RandomHelper.h"

#include <cmath>

#include <glm/geometric.hpp>

#include "engine/core/RunStatic.h"
#include "framework/core/random/EngineRandom.h"
#include "framework/core/random/SystemRandom.h"

namespace velk::RandomHelper
{
namespace
{

RunStatic<SystemRandom> SystemRng; // created on first use, so that a seeded run repeats it
RunStatic<std::shared_ptr<IRandom>> SharedRng;

} // namespace

IRandom& GlobalRng()
{
    auto& shared = *SharedRng;
    if (!shared)
        shared = std::make_shared<EngineRandom>();
    return *shared;
}

void SetGlobalRng(std::shared_ptr<IRandom> rng)
{
    *SharedRng = std::move(rng);
}

int64_t RandomRange(int64_t min, int64_t max)
{
    const double width = static_cast<double>(max) - static_cast<double>(min);
    return min + static_cast<int64_t>(std::floor(SystemRng->RandomInstance.NextDouble() * width));
}

int RandomRange(int min, int max)
{
    return SystemRng->RandomInstance.Next(min, max);
}

int RandomWeighted(std::span<const float> weights, IRandom* rng)
{
    float total = 0;
    for (const float weight : weights)
        total += weight;
    const float drawn = total * GlobalRNGIfNull(rng).NextFloat();
    float sum = 0;
    for (size_t i = 0; i < weights.size(); ++i)
    {
        sum += weights[i];
        if (drawn < sum)
            return static_cast<int>(i);
    }
    return static_cast<int>(weights.size()) - 1;
}

std::vector<int> OptimizedUniqueRangedArray(int arrayLength, int minValue, int maxValue, IRandom* rng)
{
    std::vector<int> candidates;
    for (int value = minValue; value < maxValue; ++value)
        candidates.push_back(value);
    std::vector<int> drawn;
    while (static_cast<int>(drawn.size()) < arrayLength && !candidates.empty())
    {
        const auto at =
            candidates.begin() + GlobalRNGIfNull(rng).NextInt(0, static_cast<int>(candidates.size()));
        drawn.push_back(*at);
        candidates.erase(at);
    }
    return drawn;
}

std::vector<int> RandomSortedUniqueRangedArray(int arrayLength, int minValue, int maxValue, IRandom* rng)
{
    std::vector<int> numbers;
    const int64_t range = int64_t(maxValue) - minValue;
    if (arrayLength >= range)
    {
        for (int value = minValue; value < maxValue; ++value)
            numbers.push_back(value);
        return numbers;
    }
    // Redrawing duplicates pays off only while most numbers are free.
    const bool isSparse = range >= 2 * int64_t(arrayLength);
    if (!isSparse)
        numbers = OptimizedUniqueRangedArray(arrayLength, minValue, maxValue, rng);
    while (static_cast<int>(numbers.size()) < arrayLength)
    {
        const int number = GlobalRNGIfNull(rng).NextInt(minValue, maxValue);
        if (std::ranges::find(numbers, number) == numbers.end())
            numbers.push_back(number);
    }
    std::ranges::sort(numbers);
    return numbers;
}

std::vector<int> RandomValueDistribution(int value, int bucketCount, IRandom* rng)
{
    std::vector<float> weights(static_cast<size_t>(std::max(bucketCount, 0)));
    float sum = 0;
    for (float& weight : weights)
    {
        weight = GlobalRNGIfNull(rng).NextFloat();
        sum += weight;
    }

    std::vector<int> buckets;
    int rest = value;
    for (size_t i = 0; i + 1 < weights.size(); ++i)
    {
        const float share = sum > 0 ? weights[i] / sum * static_cast<float>(value) : 0;
        buckets.push_back(static_cast<int>(std::nearbyint(share)));
        rest -= buckets.back();
    }
    if (!weights.empty())
        buckets.push_back(std::max(0, rest));
    return buckets;
}

float NextGaussian(IRandom& rng, float mu, float sigma)
{
    constexpr float TwoPi = 6.2831855f;
    float u1 = rng.NextFloat();
    while (u1 <= 0) // its logarithm would be infinite
        u1 = rng.NextFloat();
    const float u2 = rng.NextFloat();
    return std::sqrt(-2 * std::log(u1)) * std::sin(u2 * TwoPi) * sigma + mu;
}

float NextGaussian(float mu, float sigma)
{
    return NextGaussian(GlobalRng(), mu, sigma);
}

void NextSphericalRandom(glm::vec3& point)
{
    do
    {
        point.x = NextGaussian();
        point.y = NextGaussian();
        point.z = NextGaussian();
    } while (point == glm::vec3(0));
    point *= 1 / std::sqrt(glm::dot(point, point));
}

} // namespace velk::RandomHelper
