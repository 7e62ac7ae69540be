#include <algorithm>
#include <limits>
#include <set>

#include <gmock/gmock.h>

#include "engine/base/Errors.h"
#include "engine/base/PerlinNoise.h"
#include "engine/base/Random.h"

namespace engine
{
namespace
{

using testing::ElementsAre;

TEST(RandomTest, ARestoredStateRepeatsTheSequence)
{
    random::Seed(7);
    random::Range(0, 10);
    const auto state = random::State();
    const int first = random::Range(0, 1'000'000);
    const float second = random::Range(-1.f, 1.f);

    random::Restore(state);

    EXPECT_EQ(random::Range(0, 1'000'000), first);
    EXPECT_EQ(random::Range(-1.f, 1.f), second);

    random::Restore({});
    EXPECT_NE(random::Range(0, 1'000'000), random::Range(0, 1'000'000));
}

TEST(RandomTest, IntegerRangesExcludeTheirUpperBound)
{
    random::Seed(1);
    std::set<int> drawn;
    for (int i = 0; i < 1000; ++i)
        drawn.insert(random::Range(-2, 2));

    EXPECT_THAT(drawn, ElementsAre(-2, -1, 0, 1));
    EXPECT_EQ(random::Range(5, 5), 5);
    const int widest = random::Range(std::numeric_limits<int>::min(), std::numeric_limits<int>::max());
    EXPECT_LT(widest, std::numeric_limits<int>::max());
}

TEST(RandomTest, LibraryGeneratorsAreSeparateAndSeedable)
{
    LibraryRandom one(5), same(5);
    random::Seed(3);
    const auto state = random::State();
    for (int i = 0; i < 100; ++i)
    {
        const double number = one.NextDouble();
        EXPECT_EQ(number, same.NextDouble());
        EXPECT_GE(number, 0);
        EXPECT_LT(number, 1);
    }
    EXPECT_EQ(random::State(), state);
    EXPECT_THROW(one.Next(-1), ArgumentOutOfRange);
    EXPECT_THROW(one.Next(3, 2), ArgumentOutOfRange);
    EXPECT_EQ(one.Next(0), 0);

    random::SeedNewGenerators(9);
    LibraryRandom first, second;
    random::SeedNewGenerators(9);
    EXPECT_EQ(first.Next(), LibraryRandom().Next());
    EXPECT_NE(first.Next(), second.Next());
}

TEST(RandomTest, TextHashesAreStable)
{
    // FNV-1a of the bytes 61 00.
    EXPECT_EQ(static_cast<uint32_t>(StableHash("a")), ((2166136261u ^ 0x61u) * 16777619u) * 16777619u);
    EXPECT_EQ(static_cast<uint32_t>(StableHash("")), 2166136261u);
    EXPECT_NE(StableHash("user-1"), StableHash("user-2"));
}

TEST(PerlinNoiseTest, IsSmoothAndUsesMostOfItsRange)
{
    auto permutation = PerlinPermutation;
    std::sort(permutation.begin(), permutation.end());
    for (int i = 0; i < 256; ++i)
        ASSERT_EQ(permutation[static_cast<size_t>(i)], i);

    float lowest = 1, highest = 0;
    for (float x = -20; x < 20; x += 0.1f)
    {
        for (float y = -20; y < 20; y += 0.1f)
        {
            const float noise = PerlinNoise(x, y);
            lowest = std::min(lowest, noise);
            highest = std::max(highest, noise);
            ASSERT_NEAR(noise, PerlinNoise(x + 0.001f, y), 0.01);
        }
    }
    EXPECT_LT(lowest, 0.1);
    EXPECT_GT(highest, 0.9);
    EXPECT_GE(lowest, 0);
    EXPECT_LE(highest, 1);
}

} // namespace
} // namespace engine
