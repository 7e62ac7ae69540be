#include <deque>
#include <numeric>

#include <gmock/gmock.h>

#include "engine/base/Log.h"
#include "framework/core/random/EngineRandom.h"
#include "framework/core/random/RandomDistribution.h"
#include "framework/core/random/RandomHelper.h"
#include "framework/core/random/RandomXS.h"
#include "framework/core/random/WeightedRandomBag.h"

namespace velk
{
namespace
{

using testing::ElementsAre;
using testing::UnorderedElementsAre;

// Returns the given shares in order and counts the draws.
class ScriptedRandom : public IRandom
{
public:
    ScriptedRandom(std::initializer_list<float> shares) : _shares(shares) {}
    float Next() override { return NextFloat(); }
    bool NextBool() override { return NextInt(2) == 1; }
    int NextInt() override { return NextInt(1000); }
    int NextInt(int max) override { return NextInt(0, max); }
    int NextInt(int min, int max) override { return min + static_cast<int>(NextFloat() * float(max - min)); }
    float NextFloat() override
    {
        if (_shares.empty())
            throw std::logic_error("one draw too many");
        const float share = _shares.front();
        _shares.pop_front();
        return share;
    }
    float NextFloat(float max) override { return NextFloat() * max; }
    float NextFloat(float min, float max) override { return min + NextFloat() * (max - min); }
    size_t Left() const { return _shares.size(); }

private:
    std::deque<float> _shares;
};

TEST(RandomXSTest, SequencesAreTheSameOnEveryPlatform)
{
    RandomXS one(1);
    EXPECT_EQ(one.NextState(), 1u);
    EXPECT_EQ(one.NextState(), 270369u);
    EXPECT_EQ(one.NextState(), 67634689u);

    EXPECT_EQ(RandomXS(77).NextUInt(), 76u);
    EXPECT_EQ(RandomXS().NextInt(10), 4);
    EXPECT_FLOAT_EQ(RandomXS().NextFloat(), 0.43118751f);
    const double share = RandomXS().NextDouble();
    EXPECT_TRUE(share >= 0 && share < 1);

    log::TakeLines();
    EXPECT_EQ(RandomXS(0).CurrentState(), RandomXS::DefaultSeed);
    EXPECT_EQ(log::TakeLines().at(0).Text, "[RandomXS] Seed must be non-zero, applying default seed");
}

TEST(RandomXSTest, InvalidRangesThrowAndKeepTheState)
{
    RandomXS random;
    EXPECT_THROW(random.NextInt(6, 5), ArgumentError);
    EXPECT_THROW(random.NextInt(-1), ArgumentError);
    EXPECT_EQ(random.CurrentState(), RandomXS::DefaultSeed);
    EXPECT_EQ(random.NextInt(5, 5), 5);
    EXPECT_NE(random.CurrentState(), RandomXS::DefaultSeed);
}

TEST(StandaloneEngineRandomTest, IsIndependentOfTheGlobalGenerator)
{
    random::Seed(4);
    const auto global = random::State();
    StandaloneEngineRandom first, second;
    first.InitState(11);
    second.InitState(11);
    const int drawn = first.NextInt(1'000'000);
    EXPECT_EQ(random::State(), global);
    random::Range(0, 5);
    EXPECT_EQ(second.NextInt(1'000'000), drawn);
}

TEST(RandomHelperTest, PicksByWeight)
{
    struct
    {
        std::vector<float> Weights;
        float Drawn;
        int Index;
    } const cases[] = {
        {{0, 0, 0}, 0.5f, 2},  {{}, 0.5f, -1},     {{1, 0, 3}, 0.249f, 0},
        {{1, 0, 3}, 0.25f, 2}, {{1, 3}, 0.25f, 1}, {{0, 1}, 0, 1},
    };
    for (const auto& [weights, drawn, index] : cases)
    {
        ScriptedRandom random{drawn};
        EXPECT_EQ(RandomHelper::RandomWeighted(weights, &random), index);
    }

    struct Prize : RandomHelper::IWeightedItem
    {
        explicit Prize(float weight) : Value(weight) {}
        float Weight() const override { return Value; }
        float Value;
    };
    Prize small(1), large(3);
    const std::vector<Prize*> prizes{&small, &large};
    ScriptedRandom random{0.2f, 0.3f};
    EXPECT_EQ(RandomHelper::RandomWeightedItem(prizes, &random), &small);
    EXPECT_EQ(RandomHelper::RandomWeightedItem(prizes, &random), &large);
    EXPECT_EQ(RandomHelper::RandomWeightedItem(std::vector<Prize*>(), &random), nullptr);
}

TEST(RandomHelperTest, ShufflesAndPicksEachItemOnce)
{
    RandomXS random;
    std::vector<int> list{1, 2, 3, 4, 5};
    RandomHelper::ShuffleList(list, &random);
    EXPECT_THAT(list, UnorderedElementsAre(1, 2, 3, 4, 5));

    std::vector<int> seen;
    for (const int item : RandomHelper::RandomItemEnumerate(list, &random))
        seen.push_back(item);
    EXPECT_THAT(seen, UnorderedElementsAre(1, 2, 3, 4, 5));
    EXPECT_NE(seen, list);

    EXPECT_THAT(RandomHelper::RandomItems(list, 2, 1, 3, &random), UnorderedElementsAre(list[1], list[2]));
    EXPECT_THROW(RandomHelper::RandomItems(list, 3, 1, 3, &random), ArgumentError);

    std::vector<int> placed{0, 0, 0};
    RandomHelper::RandomItems(list, 2, std::span(placed), 1, 1, 3, &random);
    EXPECT_THAT(placed, UnorderedElementsAre(0, list[1], list[2]));

    int popped = 0;
    EXPECT_TRUE(RandomHelper::TryPopRandomItem(list, popped, &random));
    EXPECT_THAT(list, testing::SizeIs(4));
    EXPECT_THAT(list, testing::Not(testing::Contains(popped)));

    std::vector<int> single{1};
    ScriptedRandom noDraws{};
    RandomHelper::ShuffleList(single, &noDraws);
}

TEST(RandomHelperTest, UniqueNumbersAreReturnedSorted)
{
    ScriptedRandom noDraws{};
    EXPECT_THAT(RandomHelper::RandomSortedUniqueRangedArray(5, 10, 13, &noDraws), ElementsAre(10, 11, 12));
    ScriptedRandom dense{0.9f, 0.9f, 0};
    EXPECT_THAT(RandomHelper::RandomSortedUniqueRangedArray(3, 0, 4, &dense), ElementsAre(0, 2, 3));
    ScriptedRandom sparse{0.5f, 0.5f, 0.1f};
    EXPECT_THAT(RandomHelper::RandomSortedUniqueRangedArray(2, 0, 100, &sparse), ElementsAre(10, 50));
    EXPECT_EQ(sparse.Left(), 0u);
}

TEST(RandomHelperTest, SharesAddUp)
{
    ScriptedRandom random{0.5f, 0.5f, 0};
    EXPECT_THAT(RandomHelper::RandomValueDistribution(3, 3, &random),
                ElementsAre(2, 2, 0)); // 1.5 rounds to 2 twice
    RandomXS fair;
    const auto shares = RandomHelper::RandomValueDistribution(1000, 4, &fair);
    EXPECT_EQ(std::accumulate(shares.begin(), shares.end(), 0), 1000);
    ScriptedRandom zeros{0, 0};
    EXPECT_THAT(RandomHelper::RandomValueDistribution(7, 2, &zeros), ElementsAre(0, 7));
}

TEST(RandomHelperTest, GaussianValuesAreNeverInfinite)
{
    ScriptedRandom random{0, 0.60653067f, 0.25f};
    EXPECT_NEAR(RandomHelper::NextGaussian(random, 10, 2), 12, 1e-5); // sqrt(-2 ln e^-0.5) = 1
}

TEST(WeightedRandomBagTest, AccumulatedWeightsAreUpdatedOnRemoval)
{
    const auto random =
        std::make_shared<ScriptedRandom>(std::initializer_list<float>{0.25f, 0.26f, 0, 0.1f, 0.5f});
    WeightedRandomBag<std::string> bag(random);
    bag.AddEntry("a", 1);
    bag.AddEntry("b", 0);
    bag.AddEntry("c", 3);

    EXPECT_EQ(bag.GetRandom(), "a");
    EXPECT_EQ(bag.GetRandom(), "c");
    EXPECT_TRUE(bag.TryRemoveEntry("a"));
    EXPECT_FALSE(bag.TryRemoveEntry("a"));
    EXPECT_EQ(bag.Entries()[1].AccumulatedWeight, 3);
    EXPECT_EQ(bag.GetRandomAndRemove(), "b"); // only a draw of exactly 0 finds it
    EXPECT_EQ(bag.GetRandomAndRemove(), "c");
    std::string item = "x";
    EXPECT_FALSE(bag.TryGetRandom(item));
    EXPECT_EQ(item, "");
    EXPECT_EQ(random->Left(), 0u);
}

TEST(RandomDistributionTest, EachDistributionHasItsExpectedMean)
{
    struct
    {
        RandomDistribution Distribution;
        double Mean; // of the range [0, 1]
    } const cases[] = {
        {RandomDistribution::Uniform, 0.5},
        {RandomDistribution::Normal60, 0.5},
        {RandomDistribution::Normal99, 0.5},
        {RandomDistribution::LinearLeft50, 5. / 12}, // mirrored 2 * (0.5 / 3 + 0.25 / 2) = 7 / 12
        {RandomDistribution::LinearLeft100, 1. / 3},
        {RandomDistribution::LinearRight50, 7. / 12},
        {RandomDistribution::LinearRight100, 2. / 3},
        {RandomDistribution::ExpoLeft2, 1. / 4},
        {RandomDistribution::ExpoRight5, 6. / 7},
    };
    random::Seed(1);
    for (const auto& [distribution, mean] : cases)
    {
        constexpr int Draws = 20'000;
        double sum = 0;
        for (int i = 0; i < Draws; ++i)
        {
            const float drawn = Evaluate(distribution, 10, 20);
            ASSERT_TRUE(drawn >= 10 && drawn <= 20);
            sum += drawn;
        }
        EXPECT_NEAR(sum / Draws, 10 + 10 * mean, 0.1) << static_cast<int>(distribution);
    }
    EXPECT_EQ(Evaluate(RandomDistribution::Normal60, 3, 3), 3);
    EXPECT_THROW(Evaluate(RandomDistribution(13), 0, 1), ArgumentOutOfRange);
}

} // namespace
} // namespace velk
