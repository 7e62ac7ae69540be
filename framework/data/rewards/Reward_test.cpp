#include "framework/data/rewards/Reward.h"

#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "framework/data/rewards/RewardPool.h"

using namespace velk;
using testing::AllOf;
using testing::ElementsAre;
using testing::Ge;
using testing::Le;

namespace
{

struct CoinsReward : ABaseRewardTypeDefinition
{
    void Grant(double amount) override { Granted.push_back(amount); }
    void ShowClaimPopUp(double, RewardVisualSize) override { throw Error("broken pop-up"); }
    std::vector<double> Granted;
};

struct Types : RewardTypeDefinitionsTranslator
{
    using ADefinitionsTranslator::_definitions;
};

struct RewardTest : TestWorld
{
    RewardTest()
    {
        Type::Of<ABaseRewardTypeDefinition>()
            .FindField("uniqueID")
            ->Set(static_cast<Tracked*>(Coins.Get()), Any("coins"));
        Translator->_definitions = {Coins};
        GlobalData::RegisterData<RewardTypeDefinitionsTranslator>(Translator.Get());
    }
    Ref<CoinsReward> Coins = Make<CoinsReward>();
    Ref<Types> Translator = Make<Types>();
};

} // namespace

TEST_F(RewardTest, IsGrantedOnceWithItsMultiplier)
{
    RewardInstance reward(Coins, 5, RewardVisualSize::Minor);
    bool changed = false;
    reward.SignalRewardChanged.Add([&] { changed = true; });
    reward.SetMultiplier(0);
    EXPECT_EQ(reward.Amount(), 5);
    reward.SetMultiplier(3);
    EXPECT_TRUE(changed);
    EXPECT_EQ(reward.GetFormattedAmount(), "15");
    EXPECT_THROW(reward.TryClaim(true), Error);
    EXPECT_FALSE(reward.TryClaim(true)); // a broken pop-up pays no second time
    EXPECT_THAT(Coins->Granted, ElementsAre(15));
}

TEST_F(RewardTest, ADefinitionGivesAnAmountOfItsRange)
{
    RewardDefinition fixed(Coins, RewardVisualSize::Default, 10, 10),
        range(Coins, RewardVisualSize::Default, 10, 20);
    EXPECT_EQ(fixed.GetFormattedAmount(), "10");
    EXPECT_EQ(range.GetFormattedAmount(), "10-20");
    for (int i = 0; i < 50; ++i)
    {
        EXPECT_EQ(fixed.GenerateInstance()->Amount(), 10);
        EXPECT_THAT(range.GenerateInstance()->Amount(), AllOf(Ge(10), Le(20)));
    }
}

TEST_F(RewardTest, APoolIsReadFromItsJsonAndKeepsUnknownTypes)
{
    const std::string json = R"([{"w":0.0,"r":{"type":"coins","size":1,"jack":true,"amt":5.0,"amtMax":0.0}},)"
                             R"({"w":2.0,"r":{"type":"gone","size":0,"jack":false,"amt":7.0,"amtMax":0.0}}])";
    WeightedRewardPool pool;
    EXPECT_FALSE(pool.GetNextReward());
    pool.Rewards = JsonDataStorageUtils::Deserialize<std::vector<WeightedRewardEntry>>(json);
    EXPECT_EQ(TakeErrors().size(), 1u);
    EXPECT_EQ(JsonDataStorageUtils::Serialize(pool.Rewards), json);

    auto all = pool.GetAllRewards();
    EXPECT_TRUE(all[0]->IsJackpot);
    EXPECT_TRUE(all[0]->TryClaim(false));
    Ref<RewardInstance> next = pool.GetNextReward(); // the only one with a weight
    EXPECT_EQ(next->Amount(), 7);
    EXPECT_FALSE(next->TryClaim(false));
    EXPECT_FALSE(next->IsClaimed());
}
