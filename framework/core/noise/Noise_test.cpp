#include <algorithm>
#include <cmath>

#include <gtest/gtest.h>

#include "framework/core/noise/NoiseFilter.h"

namespace velk
{
namespace
{

TEST(NoiseTest, SeedsWhoseBytesCancelOutGiveTheSameNoise)
{
    EXPECT_EQ(Noise(77).Evaluate(0, 0, 0), 0);
    const float plain = Noise(0).Evaluate(0.3, -1.7, 5.2);
    EXPECT_NE(plain, 0);
    EXPECT_EQ(Noise(257).Evaluate(0.3, -1.7, 5.2), plain);
    EXPECT_EQ(Noise(-1).Evaluate(0.3, -1.7, 5.2), plain);
    EXPECT_NE(Noise(1234).Evaluate(0.3, -1.7, 5.2), plain);
}

TEST(NoiseTest, TheNoiseIsSmoothAndUsesItsRange)
{
    const Noise noise(5);
    float highest = 0;
    for (double x = -10; x < 10; x += 0.07)
    {
        const float value = noise.Evaluate(x, x * 0.7, 1 - x);
        highest = std::max(highest, std::fabs(value));
        ASSERT_NEAR(value, noise.Evaluate(x + 1e-4, x * 0.7, 1 - x), 0.01);
    }
    EXPECT_GT(highest, 0.5f);
    EXPECT_LE(highest, 1.f);
}

TEST(NoiseFilterTest, LayersAddUpToTheirMaximum)
{
    Ref<SimpleNoiseSettings> simple = Make<SimpleNoiseSettings>();
    const auto filter = NoiseFilterFactory::CreateNoiseFilter(simple, 3);
    const glm::vec3 point(0.25f, 1.5f, -2.f);
    EXPECT_FLOAT_EQ(filter->Evaluate(point), (Noise(3).Evaluate(0.25, 1.5, -2) + 1) / 2);
    EXPECT_EQ(filter->MaxPossibleValue(), 1);

    simple->NumLayers = 3; // 1 + 0.5 + 0.25
    simple->MinValue = 0.75f;
    simple->Strength = 10;
    EXPECT_EQ(filter->MaxPossibleValue(), 10);
    simple->NumLayers = 0;
    EXPECT_EQ(filter->Evaluate(point), 0);

    Ref<RigidNoiseSettings> rigid = Make<RigidNoiseSettings>();
    rigid->NumLayers = 2;
    const auto ridges = NoiseFilterFactory::CreateNoiseFilter(rigid);
    EXPECT_FLOAT_EQ(ridges->MaxPossibleValue(), 1.4f); // 1 + 0.8 * 0.5
    EXPECT_EQ(NoiseLayer().GetNoiseFilter(), nullptr);
}

} // namespace
} // namespace velk
