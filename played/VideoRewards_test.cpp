#include <cmath>

#include "engine/core/Assets.h"
#include "engine/services/LocalAnswers.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/timers/TimerManager.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/board/slots/SlotContentManager.h"
#include "game/meta/quests/QuestBoard.h"
#include "game/shell/mode/GameMode.h"
#include "game/track/ABaseEarningArea.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;

class Viewer;

// An offer for a video.
struct PaidVideo
{
    const char* What;
    const char* Button;
    void (*LookFor)(Viewer& player); // until the button is there
    double (*Owned)(Viewer& player); // of what it pays
    double Reward;

    friend void PrintTo(const PaidVideo& video, std::ostream* out) { *out << video.What; }
};

// What may happen on the way from the tap to the reward.
struct Story
{
    const char* What;
    void (*Play)(Viewer& player, const std::string& button);
    bool IsPaid = true;

    friend void PrintTo(const Story& story, std::ostream* out) { *out << story.What; }
};

class Viewer : public PlayedGame, public testing::WithParamInterface<std::tuple<PaidVideo, Story>>
{
public:
    Viewer() { HoldCrates(); }

    void Tap(const std::string& target, double seconds = 1)
    {
        Do("tap " + target);
        Do("run " + std::to_string(seconds));
    }
    void Watch(const std::string& button, double seconds = 6)
    {
        Tap(button, seconds);
        Tap("LocalAd/Close");
    }
    // None comes by itself.
    void HoldCrates() { GameMode::Current()->UnitBoxManager()->Suspend(); }
    void UseRemote(const std::string& value)
    {
        Do("remote " + value);
        StartAgain();
        HoldCrates();
    }
    void Set(CurrencyID currency, double amount)
    {
        Currency::Instance()->SetCurrency(currency, amount, true);
    }
    int Cars()
    {
        int cars = GameMode::Current()->UnitBoxManager()->NumQueuedGoldenCrates();
        for (int count : GameMode::Current()->SlotContentManager()->GetUnitCountsByLevel())
            cars += count;
        return cars;
    }
    using PlayedGame::Board;
    using PlayedGame::Coins;
    using PlayedGame::Diamonds;
    using PlayedGame::Discover;
    using PlayedGame::Do;
    using PlayedGame::StartAgain;
};

const PaidVideo Videos[] = {
    {"a car in the shop", "Content/1/FreeButton",
     [](Viewer& player)
     {
         player.Do("run 5");
         player.Tap("MainButtons/Shop");
     },
     [](Viewer& player) { return double(player.Cars()); }, 1},
    {"a car for want of coins", "MainButtons/Free/Button",
     [](Viewer& player)
     {
         player.Set(CurrencyID::Coins, 99);
         player.Do("run 0.1");
     },
     [](Viewer& player) { return double(player.Cars()); }, 1},
    {"an upgrade at once", "Content/1/Upgrading/Skip",
     [](Viewer& player)
     {
         player.Set(CurrencyID::Coins, 1e5);
         player.Tap("MainButtons/Tune");
         player.Tap("Content/1/PurchaseButton", 31);
         player.Tap("Content/1/Claim");
         player.Tap("Content/1/PurchaseButton"); // two minutes this time
     },
     [](Viewer&) { return double(TimerManager::Service()->IsTimerExpired("mainUpgradeTrack")); }, 1},
    {"turbo", "SpeedUp/Frame/VideoButton", [](Viewer& player) { player.Tap("Boost"); },
     [](Viewer&)
     { return std::max(0., GameMode::Current()->EarningArea()->DoubleSpeed()->GetRemainingTimeInSeconds()); },
     152},
    {"more for an absence", "OfflineEarnings/Frame/VideoRewardButton",
     [](Viewer& player)
     {
         player.Do("unit 4");
         player.Do("drag slot:0 track");
         player.Do("run 1");
         player.Do("sleep 7200");
         player.Do("run 3");
     },
     [](Viewer& player) { return player.Coins(); }, 80000},
    {"a big sale", "BigSale/Frame/VideoRewardButton",
     [](Viewer& player)
     {
         player.UseRemote(
             R"(big_sale_config {"Enabled":true,"OfferedUnitCount":3,"TriggerChance":1,"MinUnitLevel":1})");
         player.Tap("MainButtons/Buy");
     },
     [](Viewer& player) { return double(player.Cars()); }, 3},
    {"diamonds twice", "MultiplyReward/Frame/VideoButton",
     [](Viewer& player)
     {
         player.UseRemote(R"(shop_free_gems {"amount":3,"interval_hrs":8,"multiplier":2})");
         player.Tap("Shop");
         player.Tap("Shop/Frame/FreeGems/ClaimButton");
     },
     [](Viewer& player) { return player.Diamonds(); }, 6},
    {"a quest twice", "MultiplyReward/Frame/VideoButton",
     [](Viewer& player)
     {
         dynamic_cast<QuestBoard&>(*GameMode::Current()->QuestsManager()).FirstTimeQuests = {
             Assets::Load<AQuestDefinition>("fill_slots")};
         player.Discover(4); // brings quests
         while (player.Board().find('-') != std::string::npos)
             player.Do("unit 1");
         player.Do("run 1");
         player.Tap("QuestsButton");
         player.Tap("Quests/Frame/List/Content/1/ClaimableState/ClaimButton");
     },
     [](Viewer& player) { return player.Coins(); }, 24000},
    {"a boost box", "Box/Frame/VideoButton",
     [](Viewer& player)
     {
         GameMode::Current()->UnitBoxManager()->SpawnBox(Make<BoostBoxSO>(BonusType::GoldenBox));
         player.Do("run 1");
         player.Tap("slot:0");
     },
     [](Viewer& player) { return double(player.Cars()); }, 4},
};

const Story Stories[] = {
    {"canceled, then watched",
     [](Viewer& player, const std::string& button)
     {
         player.Watch(button, 2);
         player.Watch(button);
     }},
    {"missing and broken, then watched",
     [](Viewer& player, const std::string& button)
     {
         for (const char* video : {"none", "fail"})
         {
             player.Do(std::string("ads ") + video);
             player.Tap(button, 2);
         }
         player.Do("ads play");
         player.Do("run 1");
         player.Watch(button);
     }},
    {"reported late, to who leaves at once",
     [](Viewer& player, const std::string& button)
     {
         LocalSettings::Set("ads", "rewardAfterClose", true);
         player.Tap(button, 6);
         player.Tap("LocalAd/Close", 0);
         player.Do("back");
         player.Do("run 1");
     }},
    {"interrupted by another mode",
     [](Viewer& player, const std::string& button)
     {
         player.Tap(button, 2);
         player.Do("mode event trucks");
         player.Do("run 4");
         player.Tap("LocalAd/Close", 4);
         player.Do("mode cars");
     }},
    {"killed once it is earned",
     [](Viewer& player, const std::string& button)
     {
         player.Tap(button, 5.5);
         player.StartAgain(true);
     }},
    {"killed before",
     [](Viewer& player, const std::string& button)
     {
         player.Tap(button, 3);
         player.StartAgain(true);
     },
     false},
};

} // namespace

TEST_P(Viewer, GetsTheRewardOnce)
{
    const auto& [video, story] = GetParam();
    video.LookFor(*this);
    const double before = video.Owned(*this);
    story.Play(*this, video.Button);
    Do("run 1");
    Do("back"); // a window may show the reward first
    Do("run 4");
    const double reward = video.Owned(*this) - before;
    EXPECT_NEAR(reward, story.IsPaid ? video.Reward : 0, 0.15 * video.Reward);
}

INSTANTIATE_TEST_SUITE_P(Videos, Viewer,
                         testing::Combine(testing::ValuesIn(Videos), testing::ValuesIn(Stories)));

} // namespace played
