#include <gmock/gmock.h>

#include "engine/base/Files.h"
#include "engine/core/TestWorld.h"
#include "engine/services/LocalAnswers.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/data/rewards/Reward.h"
#include "framework/data/rewards/RewardDisplay.h"
#include "framework/data/rewards/RewardPool.h"
#include "framework/view/behaviours/ParentViewBehaviour.h"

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
    EXPECT_FALSE(reward.TryClaim(true)); // a failed pop-up doesn't pay a second time
    EXPECT_THAT(Coins->Granted, ElementsAre(15));
}

TEST_F(RewardTest, DefinitionsGenerateAmountsWithinTheirRange)
{
    RewardDefinition fixed(Coins, RewardVisualSize::Default, 10, 10);
    RewardDefinition range(Coins, RewardVisualSize::Default, 10, 20);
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

TEST_F(RewardTest, RemoteValuesReplaceAPoolOnlyIfValid)
{
    const std::string path = DataFolder() + "/pools.json";
    files::Write(path, R"({ "good": [{ "w": 1, "r": { "type": "coins", "amt": 9 } }],
                            "hole": [{ "w": 1 }], "wrong": [{ "w": "heavy" }],
                            "theft": [{ "w": 1, "r": { "type": "coins", "amt": -9 } }] })");
    LocalSettings::Set("remote", "file", path);
    RemoteConfigFetcher::Fetch();
    for (int i = 0; i < 5; ++i)
        Frame();
    for (auto [key, amount] : std::vector<std::pair<std::string, double>>{
             {"good", 9}, {"hole", 5}, {"wrong", 5}, {"theft", 5}, {"gone", 5}, {"", 5}})
    {
        auto pool = Make<WeightedRewardPool>();
        const auto updater =
            JsonDataStorageUtils::Deserialize<RemoteConfigValueUpdater>(R"({"remoteId":")" + key + R"("})");
        Type::Of<WeightedRewardPool>()
            .FindField("RemoteConfigValueUpdater")
            ->Set(static_cast<Tracked*>(pool.Get()), Any(updater));
        pool->Rewards = {{1, Make<RewardDefinition>(Coins, RewardVisualSize::Default, 5)}};
        pool->OnRemoteUpdate();
        EXPECT_EQ(pool->GetNextReward()->Amount(), amount) << key;
    }
    EXPECT_EQ(TakeWarnings().size(), 3u);
}

TEST_F(RewardTest, ADisplayFollowsItsReward)
{
    struct Skin : ARewardSkin
    {
        Ref<Sprite> GetSprite(RewardVisualSize, bool) const override { return nullptr; }
        Color GetTextColor() const override { return Color(1, 0, 0); }
        Color GetBackgroundColor() const override { return {}; }
        Color GetGlowColor() const override { return Color(0, 1, 0); }
        Color GetGlowShinesColor() const override { return {}; }
        Color GetParticlesColor() const override { return {}; }
    };
    struct Window : BaseParentViewBehaviour
    {
    };
    auto& window = SceneObject::New("window").Add<Window>();
    auto& display = SceneObject::New("reward", &window.Owner()).Add<RewardDisplay>();
    auto& amount = SceneObject::New("amount", &display.Owner()).Add<RewardAmountDisplay>();
    auto& glow = SceneObject::New("glow", &display.Owner()).Add<RewardGlowDisplay>();
    auto& text = amount.Owner().Add<PlainText>();
    auto& image = glow.Owner().Add<Image>();
    auto set = [](auto& element, const char* field, auto& value) {
        Type::Of(element).FindField(field)->Set(static_cast<Tracked*>(&element), Any(value));
    };
    Ref<AText> label = &text;
    Ref<Image> picture = &image;
    set(amount, "AmountText", label);
    set(glow, "Glow", picture);

    Coins->Skin = Make<Skin>();
    auto reward = Make<RewardInstance>(Coins, 5, RewardVisualSize::Default);
    display.LinkData(reward);
    window.OnShowView(nullptr);
    EXPECT_EQ(text.GetText(), "5");
    EXPECT_EQ(text.GetColor(), Color(1, 0, 0));
    EXPECT_EQ(image.GetColor(), Color(0, 1, 0));
    reward->SetMultiplier(3);
    EXPECT_EQ(text.GetText(), "15");
    RewardGlowDisplayDisableLocallyPreset(true).ApplyTo(&glow.Owner());
    EXPECT_EQ(image.GetColor(), Color(0, 0, 0, 0));
    display.LinkData(nullptr);
    EXPECT_EQ(text.GetText(), "");
    reward->SetMultiplier(4);
    EXPECT_EQ(text.GetText(), "");
}
