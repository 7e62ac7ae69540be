#include <cmath>

#include "engine/base/Euler.h"
#include "engine/core/Assets.h"
#include "engine/core/Scene.h"
#include "engine/services/LocalAnswers.h"
#include "engine/ui/Text.h"
#include "framework/view/window/WindowManager.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/economy_ui/popups/NotificationQueueManager.h"
#include "game/meta/wheel/LuckyGameReward.h"
#include "game/meta/wheel/LuckyWheelWindowController.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/WheelEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/shell/wheel/LuckyWheel.h"
#include "game/track/ABaseEarningArea.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;

class Wheel : public PlayedGame
{
protected:
    static constexpr double Start = 20, Jackpot = 15; // diamonds

    Wheel() { Open(); }
    void Open()
    {
        EventAggregator& events = *MergerGame::EventAggregator();
        events.Register<EventLuckyWheelSpin>(
            [this](EventLuckyWheelSpin& spin) { Prizes.push_back(spin.Reward); });
        events.Register<EventLuckyWheelSpinFinished>([this](EventLuckyWheelSpinFinished&) { ++Finished; });
        MergerGame::WindowMgr()->OpenWindowOnRoot("LuckyWheel");
        Do("run 1");
    }
    void Tap(const std::string& target, double seconds)
    {
        Do("tap LuckyWheel/Hero/" + target);
        Do("run " + std::to_string(seconds));
    }
    // The network reports the reward only two seconds after the video was closed.
    void WatchLateVideo()
    {
        LocalSettings::Set("ads", "rewardAfterClose", true);
        LocalSettings::Set("ads", "rewardDelay", 2.0);
        Do("ads play");
        Tap("FreeSpinButton", 6);
        Do("tap LocalAd/Close");
    }
    LuckyWheelWindowController& Window()
    {
        return *engine::Scenes::FindObject("LuckyWheel")->Get<LuckyWheelWindowController>();
    }
    int64_t SpinsLeft() { return LuckyWheel::AdsPerDay()->CurrentValue(); }

    // The highest of the prizes lies under the pointer.
    const ARewardSimple& PrizeUnderPointer()
    {
        const auto prizes = Window().Owner().GetAllInChildren<RewardDisplay>();
        return *(*std::ranges::max_element(prizes, {}, [](const RewardDisplay* prize) {
                    return prize->Owner().Position().y;
                }))->LinkedData();
    }

    std::vector<Ref<RewardInstance>> Prizes;
    int Finished = 0;
};

} // namespace

TEST_F(Wheel, StopsSmoothlyAtThePrize)
{
    constexpr int Spins = 12;
    Do("give Diamonds " + std::to_string(5 * Spins));
    const SceneObject& spinner = *Window().Owner().Find("Hero/Wheel/Spinner");
    for (int i = 0; i < Spins; ++i)
    {
        Do("tap LuckyWheel/Hero/BuySpin");
        float fastest = 0, speed = 0, turned = 0;
        for (int frame = 0; Finished == i; ++frame)
        {
            const float before = ToEuler(spinner.LocalRotation()).z;
            Do("run 0.0166");
            const float last = speed;
            speed = std::fmod(ToEuler(spinner.LocalRotation()).z - before + 360, 360.f);
            turned += speed;
            if (frame > 70 && Finished == i)
            {
                ASSERT_LE(speed, last + 0.05f) << "in frame " << frame;
            }
            fastest = std::max(fastest, speed);
        }
        EXPECT_GT(turned, 2 * 360);
        EXPECT_LT(speed, 0.01f * fastest);
        EXPECT_EQ(PrizeUnderPointer().RewardType, Prizes.back()->RewardType);
        EXPECT_EQ(PrizeUnderPointer().GetFormattedAmount(), Prizes.back()->GetFormattedAmount());
        Do("run 2"); // its pop-up
    }
    EXPECT_TRUE(Prizes[0]->IsJackpot);
}

TEST_F(Wheel, DrawsPrizesByTheirProbabilities)
{
    const auto pool = Assets::Load<WeightedRewardPool>("lucky_wheel");
    GameMode::Current()->Economy().SetLuckyGameIntroWon();
    constexpr int Draws = 100000;
    std::vector<int> drawn(size_t(Window().NumberOfSegments()));
    for (int i = 0; i < Draws; ++i)
        ++drawn[size_t(Window().ChooseReward())];
    float total = 0;
    for (const WeightedRewardEntry& entry : pool->Rewards)
        total += entry.Weight;
    for (size_t i = 0; i < drawn.size(); ++i)
        EXPECT_NEAR(double(drawn[i]) / Draws, pool->Rewards[i].Weight / total, 0.005) << "segment " << i;
}

TEST_F(Wheel, CanGiveEachPrizeInEveryWorld)
{
    Window().CloseWindowImmediately();
    for (const char* theme : {"trucks", "reef", "soccer", "food", "zoo"})
    {
        Do(std::string("mode event ") + theme);
        Do("run 4");
        for (const WeightedRewardEntry& entry : Assets::Load<WeightedRewardPool>("lucky_wheel")->Rewards)
            EXPECT_TRUE(entry.Reward->GenerateInstance()->TryClaim(true));
        Do("run 20"); // their pop-ups
        Do("mode cars");
        Do("run 4");
    }
}

TEST_F(Wheel, GivesItsCratesToTheCurrentMode)
{
    Window().CloseWindowImmediately();
    Do("mode event reef");
    Do("run 4");
    GameMode::Current()->UnitBoxManager()->Suspend(); // holds back the free ones
    for (const char* prize : {"golden_boxes", "legendary_boxes"})
        RewardInstance(Assets::Load<ABaseRewardTypeDefinition>(prize), 1, RewardVisualSize::Default)
            .TryClaim(true);
    Do("run 3");
    EXPECT_EQ(std::ranges::count(Board(), 'b'), 2);
}

TEST_F(Wheel, LimitsAbsurdNumbersOfRemoteBoxes)
{
    Do(R"(remote lucky_wheel_rewards [{"w": 1, "r": {"type": "legendary_boxes", "amt": 2000000000}},
                                      {"w": 1, "r": {"type": "golden_boxes", "amt": 2000000000}}])");
    RestartGame();
    for (const WeightedRewardEntry& entry : Assets::Load<WeightedRewardPool>("lucky_wheel")->Rewards)
        EXPECT_TRUE(entry.Reward->GenerateInstance()->TryClaim(true));
    const SlotsSO& slots = GameMode::Current()->SaveData().Slots();
    EXPECT_EQ(slots.NumQueuedUnitBoxes(), 100);
    EXPECT_EQ(slots.NumEnqueuedGoldCrates(), 100);
}

TEST_F(Wheel, TakesThreeVideosAndThenOneAnHour)
{
    Do("ads watch");
    for (int spinsLeft = 2; spinsLeft >= 0; --spinsLeft)
    {
        EXPECT_EQ(Finished, 2 - spinsLeft);
        Tap("FreeSpinButton", 14);
        EXPECT_EQ(SpinsLeft(), spinsLeft);
    }
    EXPECT_EQ(Do("text FreeSpinText/Text")["text"].As<std::string>(), "0/3");
    Tap("FreeSpinButton", 1);
    EXPECT_EQ(Do("text HintMessage")["text"].As<std::string>(), "Not ready yet. Try again later!");
    EXPECT_EQ(Prizes.size(), 3u);

    Do("sleep 3600");
    Do("run 1");
    EXPECT_EQ(SpinsLeft(), 1);
}

TEST_F(Wheel, TurnsOnceThePlayerHasClosedTheAd)
{
    Do("ads play");
    Tap("FreeSpinButton", 20);
    ASSERT_EQ(Prizes.size(), 1u);
    Do("tap LocalAd/Close");
    Do("run 2");
    EXPECT_EQ(Finished, 0);
    Do("run 10");
    EXPECT_EQ(Finished, 1);
}

TEST_F(Wheel, KeepsThePrizeWhenTheGameIsKilledWhileItTurns)
{
    Do("ads watch");
    Tap("FreeSpinButton", 7);
    ASSERT_EQ(Prizes.size(), 1u);
    ASSERT_EQ(Finished, 0);
    RestartGame(true);
    EXPECT_EQ(Diamonds(), Start + Jackpot);
    EXPECT_EQ(SpinsLeft(), 2);
    EXPECT_TRUE(GameMode::Current()->Economy().LuckyGameIntroWon());
}

TEST_F(Wheel, KeepsThePrizeWhenTheModeChangesWhileItTurns)
{
    Tap("BuySpin", 1);
    Do("mode event trucks");
    Do("run 3");
    EXPECT_EQ(Diamonds(), Start - 5 + Jackpot);
    EXPECT_EQ(Finished, 1);
    EXPECT_FALSE(NotificationQueueManager::IsSuppressed());
    Do("mode cars");
    Do("run 3");
    EXPECT_EQ(Diamonds(), Start - 5 + Jackpot);
}

TEST_F(Wheel, SpinsEvenIfTheVideoRewardArrivesAfterClosing)
{
    LocalSettings::Set("ads", "rewardAfterClose", true);
    Do("tap LuckyWheel/Hero/FreeSpinButton");
    Do("run 6");
    Do("tap LocalAd/Close");
    Window().CloseWindowImmediately();
    Do("run 1");
    EXPECT_EQ(Diamonds(), Start + Jackpot);
    EXPECT_EQ(SpinsLeft(), 2);
    EXPECT_EQ(Finished, 1);
}

TEST_F(Wheel, SpinsForALateVideoEvenIfThePhoneIsShortOfMemory)
{
    Do("lowmemory");
    WatchLateVideo();
    Do("run 1");
    Do("back");
    Do("run 3");
    EXPECT_EQ(Diamonds(), Start + Jackpot);
    EXPECT_EQ(SpinsLeft(), 2);
}

TEST_F(Wheel, PaysForALateVideoInAModeWithoutSpins)
{
    Do("mode event trucks");
    Do("run 3");
    LuckyWheel::AdsPerDay()->SetCurrentValue(0);
    Do("mode cars");
    Do("run 3");
    MergerGame::WindowMgr()->OpenWindowOnRoot("LuckyWheel");
    Do("run 1");
    WatchLateVideo();
    Do("mode event trucks");
    Do("run 5");
    EXPECT_EQ(Prizes.size(), 1u);
    EXPECT_EQ(SpinsLeft(), 0);
}

TEST_F(Wheel, VideosThatDidNotPlayUseUpNoSpin)
{
    for (const char* video : {"cancel", "fail", "none"})
    {
        Do(std::string("ads ") + video);
        Tap("FreeSpinButton", 6);
        EXPECT_TRUE(Prizes.empty()) << video;
        EXPECT_EQ(SpinsLeft(), 3) << video;
    }
}

TEST_F(Wheel, CannotBeClosedOrPaidAgainWhileSpinning)
{
    Button& buy = *engine::Scenes::FindObject("BuySpin")->Get<Button>();
    buy.OnClick.Dispatch();
    buy.OnClick.Dispatch();
    Window().HandleBackKeyPress();
    Do("run 1");
    EXPECT_EQ(Diamonds(), Start - 5 + Jackpot);
    EXPECT_EQ(Prizes.size(), 1u);
    EXPECT_EQ(Do("state")["windows"].Write(), R"(["LuckyWheel"])");
}

TEST_F(Wheel, ItsButtonIsYellowWhileAVideoSpinIsAvailable)
{
    Window().CloseWindowImmediately();
    Do("unit LuckyWheel");
    Do("run 5");
    Do("tap More");
    Do("run 0.5");
    const auto isYellow = [this] { return Do("tree Menu/Wheel/Free 0")["active"].As<bool>(); };
    EXPECT_TRUE(isYellow());
    LuckyWheel::AdsPerDay()->SetCurrentValue(0);
    EXPECT_FALSE(isYellow());
    Do("sleep 3600");
    Do("run 1");
    EXPECT_TRUE(isYellow());
    ClaimOfflineEarnings();
    Do("run 1");
    Do("tap Menu/Wheel");
    Do("run 1");
    EXPECT_EQ(Do("state")["windows"].Write(), R"(["LuckyWheel"])");
}

TEST_F(Wheel, PrizeDisplaysShowTheirAmounts)
{
    const auto text = [](ALuckyGameRewardDefinition&& prize) {
        prize.DisplayTemplate = FindTemplate("LuckyReward");
        return prize.Instantiate().GetInChildren<AText>()->GetText();
    };
    EXPECT_EQ(text(LuckyRewardDefinitionDiamonds()), "x10");
    EXPECT_EQ(text(LuckyRewardDefinitionEarningsMultiplier()), "+60s");
    EXPECT_EQ(text(LuckyRewardDefinitionGoldenBox()), "x4");
    EXPECT_EQ(text(LuckyRewardDefinitionSpeedUp()), "+150s");
    EXPECT_EQ(text(LuckyRewardDefinitionTimePotion()), "4h");
    EXPECT_EQ(text(LuckyRewardDefinitionTownTools()), "x10");

    const auto diamonds = Make<LuckyRewardDefinitionDiamonds>();
    diamonds->DisplayTemplate = FindTemplate("LuckyReward");
    LuckyGameReward reward(*diamonds);
    reward.Reparent(Window().Owner());
    reward.RewardDisplay->SetGlowActive(true);
    reward.RewardDefinition->ApplyReward();
    LuckyRewardDefinitionSpeedUp().ApplyReward();
    EXPECT_EQ(Diamonds(), Start + 10);
    EXPECT_TRUE(GameMode::Current()->EarningArea()->DoubleSpeed()->IsActive());
}

} // namespace played
