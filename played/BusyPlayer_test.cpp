#include "framework/core/AGame.h"
#include "framework/data/timers/TimerManager.h"
#include "game/meta/events/EventManager.h"
#include "game/shell/ads/InterstitialDisplayManager.h"
#include "played/BoardLedger.h"
#include "played/RandomPlayer.h"

namespace played
{
namespace
{

// A player who is always in the middle of something when something else happens.
class BusyPlayer : public RandomPlayer
{
protected:
    void Begin(const std::vector<std::string>& touches)
    {
        for (const std::string& touch : touches)
        {
            Try(touch);
            Wait(0.7);
        }
    }
    // Closes everything that is open or waits for its turn. Returns false if that takes too long.
    bool ComesToRest()
    {
        for (int seconds = 0; seconds < 10 && engine::Scenes::FindObject("LocalAd"); ++seconds)
            Wait(1); // watched to the end
        for (int attempt = 0; attempt < 10 && TryReachShop(); ++attempt)
        {
            CloseWindow("Shop");
            Wait(1);
            if (Do("state")["windows"].Size() == 0 && !engine::Scenes::FindObject("LocalAd"))
                return true;
        }
        return false;
    }
    void Surprise(const std::string& surprise)
    {
        game::CooldownTimer& ads = velk::AGame::Service<game::InterstitialDisplayManager>()->Cooldown;
        if (surprise == "event")
            velk::TimerManager::Service()->CreateTimer(game::EventManager::TimerID, 0.05f);
        else if (surprise != "interstitial")
            Try(surprise);
        else if (!ads.IsPaused())
            ads.SetExpireTime(Time::UnscaledNow());
    }
};

} // namespace

TEST_P(BusyPlayer, LosesNothingDespiteInterruptions)
{
    const std::vector<std::vector<std::string>> actions = {
        {"press slot:2", "move 540,1000"},
        {"press MainButtons/Buy"},
        {"tap MainButtons/Tune", "tap Upgrades/Frame/List/Content/1/PurchaseButton"},
        {"tap MainButtons/Shop", "tap Shop/Frame/List/Content/9/PurchaseButton"},
        {"tap EarningsBoard/Boost", "tap SpeedUp/Frame/VideoButton"},
        {"tap AutoMerge", "tap AutoMerge/Video"},
        {"tap More", "tap Menu/Wheel", "tap LuckyWheel/Hero/FreeSpinButton"},
    };
    const std::vector<std::string> surprises = {"give XP 1500", "sleep 20", "sleep 2000",
                                                "offer 600",    "event",    "interstitial"};
    Do("remote interstitial_config {\"MinSessionIndex\": 0}");
    RestartGame();
    for (const char* command :
         {"give XP 2500", "unit 12", "unit 12", "give Diamonds 10000", "give Coins 1e12"})
        Do(command);
    Do("ads watch");
    ASSERT_TRUE(ComesToRest());
    Do("drag slot:0 track");
    BoardLedger ledger;
    _game.AfterFrame = [&] { ledger.CheckFrame(); };
    for (const auto& action : actions)
        for (const std::string& surprise : surprises)
        {
            Begin(action);
            Wait(_random.NextDouble());
            Surprise(surprise);
            Wait(2 * _random.NextDouble());
            Try("lift");
            ASSERT_TRUE(ComesToRest()) << action.back() << ", " << surprise;
            ASSERT_THAT(ledger.Faults(), testing::IsEmpty()) << action.back() << ", " << surprise;
        }
    Wait(62); // what is late by then is lost
    _game.AfterFrame = {};
    EXPECT_THAT(ledger.Faults(), testing::IsEmpty());
    for (const char* entry : {"purchase", "upgrade", "wheel", "level", "absence", "night"})
        EXPECT_GT(ledger.Entries().contains(entry) ? ledger.Entries().at(entry) : 0, 0) << entry;
}

// Players can leave whatever they have just begun: nothing stays open, and nothing is logged.
TEST_P(BusyPlayer, CanLeaveEverythingJustStarted)
{
    const std::vector<std::vector<std::string>> actions = {
        {"press slot:2", "move 540,1000"},
        {"drag slot:0 slot:1"},
        {"tap BoardNextSlot/Completed/Finish", "tap BoardNextSlot/Available/Buy"},
        {"tap MainButtons/Tune", "tap Upgrades/Frame/List/Content/1/PurchaseButton"},
        {"tap MainButtons/Shop", "tap Shop/Frame/FreeGems/ClaimButton"},
        {"tap EarningsBoard/Boost", "tap SpeedUp/Frame/VideoButton"},
        {"tap AutoMerge"},
        {"tap More", "tap Menu/Wheel", "tap LuckyWheel/Hero/BuySpin"},
        {"tap More", "tap Menu/Mystery", "tap Boxes/1"},
        {"tap More", "tap Menu/Potions", "run 0.5", "tap TimePotions/Frame/Rows/Small/Buy"},
        {"tap QuestsButton", "tap Quests/Frame/List/Content/1/ClaimableState/ClaimButton"},
        {"tap PlayerHud/Settings", "tap PlayerProfile/Frame/EditName"},
        {"tap EventButton"},
        {"run 66", "tap CornerVideo/Screen/Clip"}, // shown to idle players
    };
    const std::vector<std::string> interruptions = {
        "back",     "restart", "restart kill", "lowmemory", "mode event food", "mode short_event reef",
        "mode cars"}; // the next action needs what only this mode has
    for (const char* command : {"give XP 2500", "unit 17", "give Diamonds 10000", "give Coins 1e12"})
        Do(command);
    Do("ads watch");
    ASSERT_TRUE(ComesToRest());
    for (const auto& action : actions)
        for (const std::string& interruption : interruptions)
        {
            Begin(action);
            Wait(_random.NextDouble());
            Try(interruption);
            Wait(_random.NextDouble());
            Try("lift");
            Do(R"(until {"screen": "Main"} 10)");
            ASSERT_TRUE(ComesToRest()) << action.back() << ", " << interruption;
        }
}

INSTANTIATE_TEST_SUITE_P(Games, BusyPlayer,
                         testing::Values(RandomGame{"cars", 0, 1}, RandomGame{"cars", 0, 2}));

} // namespace played
