#include <gmock/gmock.h>

#include "engine/base/Random.h"
#include "engine/core/TestWorld.h"
#include "game/model/names/RandomWordGenerator.h"

namespace game
{
namespace
{

class NamesTest : public TestWorld
{
protected:
    Ref<BaseRandomWordGenerator> Names = Make<BaseRandomWordGenerator>();
};

} // namespace

TEST_F(NamesTest, AreReproducibleAndLeaveTheGlobalRandomStateAlone)
{
    auto numbers = Make<RandomNumberSet>();
    WordGeneratorRule rule;
    rule.WordGeneratorTokenUnits = {{1.1f, numbers}, {1.1f, numbers}};
    Names->GeneratorRules = {rule};

    random::Seed(7);
    const int expected = random::Range(0, 1000000);
    random::Seed(7);
    const auto name = Names->GenerateRandomLeaderboardName(1, 5, BotProgressionBehaviourType::NORMAL);
    EXPECT_EQ(random::Range(0, 1000000), expected);
    EXPECT_EQ(Names->GenerateRandomLeaderboardName(1, 5, BotProgressionBehaviourType::NORMAL), name);
    EXPECT_NE(Names->GenerateRandomLeaderboardName(1, 6, BotProgressionBehaviourType::NORMAL), name);

    Names->GeneratorRules[0].DisableFor = {BotProgressionBehaviourType::TOP};
    EXPECT_EQ(Names->GenerateRandomLeaderboardName(1, 5, BotProgressionBehaviourType::TOP), std::nullopt);
}

TEST_F(NamesTest, SimilarPartsAreRejected)
{
    WordGeneratorRule rule;
    rule.PreventSimilarTokens = true;
    EXPECT_FALSE(rule.IsSatisfactory("Kat", {"kato"}));
    EXPECT_FALSE(rule.IsSatisfactory("KATO", {"at"}));
    EXPECT_TRUE(rule.IsSatisfactory("Fox", {"kato"}));

    rule.PreventSimilarTokens = false;
    rule.PreventTokensTouchingWithSameLetter = true;
    EXPECT_FALSE(rule.IsSatisfactory("ma", {"Tom"}));
    EXPECT_FALSE(rule.IsSatisfactory("oxa", {"box"}));
    EXPECT_TRUE(rule.IsSatisfactory("Tom", {"ma"}));
}

TEST_F(NamesTest, ZeroWeightsPickTheLastItem)
{
    EXPECT_EQ(BaseRandomWordGenerator::RandomWeighted({0, 0, 0}), 2);
    EXPECT_EQ(BaseRandomWordGenerator::RandomWeighted({0, 3, 0}), 1);
    EXPECT_EQ(BaseRandomWordGenerator::RandomWeighted({}), -1);
}

} // namespace game
