#include "engine/core/Assets.h"
#include "engine/core/Scene.h"
#include "engine/services/LocalAnswers.h"
#include "framework/view/window/WindowManager.h"
#include "game/meta/mystery/MysteryBoxManager.h"
#include "game/meta/mystery/MysteryBoxWindowController.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/BoxEvents.h"
#include "game/model/save/SaveData.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/screen/MainScreenController.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;

class MysteryBox : public PlayedGame
{
protected:
    MysteryBox() { Open(); }

    void Open()
    {
        Do("ads watch");
        MergerGame::WindowMgr()->OpenWindowOnRoot("MysteryBox");
        Do("run 1");
    }
    void OpenSmall(int box)
    {
        Do("tap Boxes/" + std::to_string(box));
        Do("run 8");
    }
    MysteryBoxWindowController& Window()
    {
        return *engine::Scenes::FindObject("MysteryBox")->Get<MysteryBoxWindowController>();
    }
    static MysteryBoxManager& Boxes() { return *AGame::Service<MysteryBoxManager>(); }
    static AppDataSO& Saved() { return *SaveData::AppData(); }
    // The next box, the keys, and what the next box holds.
    static std::string Chain()
    {
        const auto& next = Saved().LatestRecordedMysteryRewards.Get()[size_t(Boxes().SubBoxToOpenNext())];
        return std::to_string(Boxes().SubBoxToOpenNext()) + " " +
               std::to_string(Saved().CurrentAmountOfMysteryBoxKeys) + " " +
               (next ? std::to_string(int(next->RewardType)) + ":" + std::to_string(next->Amount) : "-");
    }
};

} // namespace

TEST_F(MysteryBox, DrawsRewardsByTheirProbabilities)
{
    constexpr int Draws = 20000; // of each box
    for (const MysteryBoxRewardSubBox& box : Boxes().Rewards().MysteryBoxRewardSubBoxes)
    {
        std::map<RewardType, int> drawn;
        for (int i = 0; i < Draws; ++i)
            ++drawn[Boxes().GenerateSubMysteryReward(box).RewardType];
        double previousValue = 0;
        for (const MysteryBoxRewardProbabilityPair& reward : box.RewardProbabilityPairs)
        {
            const double probability =
                double(reward.RewardDecisionValue) - std::exchange(previousValue, reward.RewardDecisionValue);
            EXPECT_NEAR(double(drawn[reward.RewardType]) / Draws, probability, 0.015);
        }
    }
}

TEST_F(MysteryBox, FiveSmallBoxesGiveAKeyEvenIfTheGameIsKilled)
{
    for (int box = 1; box <= MysteryBoxManager::NumSubBoxes; ++box)
    {
        EXPECT_EQ(Boxes().SubBoxToOpenNext(), box - 1);
        const MysteryBoxRecordsEntry promised = *Saved().LatestRecordedMysteryRewards.Get()[size_t(box - 1)];
        const double coins = Coins(), diamonds = Diamonds();
        OpenSmall(box);
        EXPECT_EQ(Coins() - coins, promised.RewardType == RewardType::TimeSkip ? promised.Amount : 0);
        EXPECT_EQ(Diamonds() - diamonds, promised.RewardType == RewardType::Diamonds ? promised.Amount : 0);

        const std::string chain = Chain();
        const double owned = Coins();
        RestartGame(true);
        Open();
        EXPECT_EQ(Chain(), chain);
        EXPECT_EQ(Coins(), owned);
    }
    EXPECT_EQ(Chain().substr(0, 3), "0 1");
}

TEST_F(MysteryBox, ShowsItsRewardOnceThePlayerHasClosedTheAd)
{
    Saved().RecordMysteryBoxReward({RewardType::Diamonds, 5}, 0, 1);
    const double before = Diamonds();
    const auto shown = [this] {
        return fmt::format("{} {}", Do("text Safe/Items/Rare")["text"].AsText(),
                           Do("tree PopUps/Currency 0")["active"].As<bool>() ? "with pop-up" : "");
    };
    Do("ads play");
    Do("tap Boxes/1");
    Do("run 20");
    EXPECT_EQ(Diamonds(), before + 5);
    EXPECT_EQ(shown(), "20 ");
    Do("tap LocalAd/Close");
    Do("run 0.8");
    EXPECT_EQ(shown(), "20 with pop-up");
    Do("run 4");
    EXPECT_EQ(shown(), "25 ");
}

TEST_F(MysteryBox, TheBigBoxOpensOnceForAllItsKeys)
{
    Saved().CurrentAmountOfMysteryBoxKeys = 2;
    EXPECT_FALSE(Boxes().ClaimMysteryBox());
    Saved().CurrentAmountOfMysteryBoxKeys = 3;
    Window().CloseWindowImmediately();
    Open();
    const double before = Diamonds();
    Button& claim = *Window().Owner().Find("Frame/ClaimOverlay/ClaimButton")->Get<Button>();
    claim.OnClick.Dispatch();
    claim.OnClick.Dispatch();
    Do("run 0.5");
    EXPECT_EQ(Diamonds(), before + 25);
    RestartGame(true); // before anything was shown
    EXPECT_EQ(Diamonds(), before + 25);
    EXPECT_EQ(Saved().CurrentAmountOfMysteryBoxKeys, 0);
    Open();
    EXPECT_EQ(Do("tree ClaimOverlay 0")["active"].As<bool>(), false);
}

TEST_F(MysteryBox, TheBigBoxStaysClosedDuringAModeChange)
{
    Saved().CurrentAmountOfMysteryBoxKeys = 3;
    Window().CloseWindowImmediately();
    Open();
    const Ref<Button> claim = Window().Owner().Find("Frame/ClaimOverlay/ClaimButton")->Get<Button>();
    MainScreenController::ChangeMode(*Assets::Load<GameModeDefinition>("event"));
    while (GameMode::Current()->IsInitializationComplete())
        _driver.Frame();
    ASSERT_TRUE(claim);
    claim->OnClick.Dispatch();
    Do("run 3");
    EXPECT_EQ(Saved().CurrentAmountOfMysteryBoxKeys, 3);
}

TEST_F(MysteryBox, OpensEvenIfTheVideoRewardArrivesAfterClosing)
{
    Do("lowmemory"); // closed windows are destroyed, but not this one
    std::optional<bool> wasWatched;
    MergerGame::EventAggregator()->Register<EventMysterySubBoxOpened>(
        [&](EventMysterySubBoxOpened& box) { wasWatched = box.WatchedAd; });
    LocalSettings::Set("ads", "rewardAfterClose", true);
    LocalSettings::Set("ads", "rewardDelay", 1.0);
    Do("ads play");
    Do("tap Boxes/1");
    Do("run 6");
    Do("tap LocalAd/Close");
    Window().CloseWindowImmediately();
    Do("run 2");
    EXPECT_EQ(Boxes().SubBoxToOpenNext(), 1);
    EXPECT_EQ(wasWatched, true);
}

TEST_F(MysteryBox, StaysClosedWithoutItsVideo)
{
    const std::string chain = Chain();
    for (const char* video : {"cancel", "fail", "none"})
    {
        Do(std::string("ads ") + video);
        OpenSmall(1);
        EXPECT_EQ(Chain(), chain) << video;
    }
}

TEST_F(MysteryBox, NoKeyTurnsAudiblyAfterTheWindowWasClosed)
{
    for (int box = 1; box <= MysteryBoxManager::NumSubBoxes; ++box)
        OpenSmall(box); // the new key is still on its way to its lock
    Do("listen");
    Do("back");
    Do("run 3");
    const Json report = Do("listen");
    for (const Json& sound : report["sounds"].Items())
        EXPECT_NE(sound["clip"].AsText(), "KeyTurn");
}

TEST_F(MysteryBox, CoinRewardsGrowWithThePlayersProgress)
{
    Saved().RecordMysteryBoxReward({RewardType::TimeSkip, 900}, 0, 1);
    Boxes().PrepareNextReward();
    EXPECT_EQ(Chain(), "0 0 0:900.000000");
    Do("unit 9");
    Boxes().PrepareNextReward();
    EXPECT_NE(Chain(), "0 0 0:900.000000");
}

TEST_F(MysteryBox, DrawsNoRewardsDuringAnEvent)
{
    Do("mode event");
    Do("run 6");
    Boxes().ClaimVideoBoxReward(true); // the network reports late that the video was watched
    Boxes().PrepareNextReward();
    EXPECT_EQ(Chain(), "1 0 -") << "coins would be worth some minutes of the event";
    Do("mode cars");
    Do("run 6");
    Open();
    EXPECT_NE(Chain(), "1 0 -");
}

TEST_F(MysteryBox, OnlyValidRemoteTablesReplaceItsOwn)
{
    const auto table = [](const std::string& reward, const std::string& keys) {
        const std::string box = R"({"reward_probability_pairs":[{"reward_type":")" + reward +
                                R"(","min_reward_value":6.9,"reward_decision_value":1}]})";
        return R"({"required_keys_amount":)" + keys +
               R"(,"final_mystery_box_reward_bundle":[{"reward_type":"Diamonds"}],)"
               R"("mystery_box_reward_sub_boxes":[)" +
               box + "," + box + "," + box + "," + box + "," + box + "]}";
    };
    for (const std::string& broken :
         {table("TownTools", "7"), table("Diamonds", "0")}) // gives nothing, or costs nothing
    {
        Do("remote townversion_mystery_box_rewards " + broken);
        RestartGame();
        EXPECT_EQ(Boxes().GetRequiredAmountOfKeys(), 3);
        EXPECT_EQ(Do("log")["lines"].Size(), 1u);
    }

    Do("remote townversion_mystery_box_rewards " + table("Diamonds", "7"));
    RestartGame();
    EXPECT_EQ(Boxes().GetRequiredAmountOfKeys(), 7);
    const auto& boxes = Boxes().Rewards().MysteryBoxRewardSubBoxes;
    EXPECT_EQ(Boxes().GenerateSubMysteryReward(boxes.front()).Amount, 7);
}

} // namespace played
