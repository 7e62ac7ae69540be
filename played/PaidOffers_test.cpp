#include <numeric>

#include "engine/core/Assets.h"
#include "engine/services/LocalAnswers.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Pointer.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/timers/TimerManager.h"
#include "framework/view/window/WindowManager.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/board/slots/SlotContentManager.h"
#include "game/guidance/hands/AutoHandManager.h"
#include "game/meta/quests/QuestBoard.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/shell/windows/WindowID.h"
#include "game/track/ABaseEarningArea.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;

class Customer;

// Something that is given for a video, and often for diamonds too.
struct Offer
{
    const char* Name;
    std::vector<const char*> Remote;         // what the server says
    void (*MakeAvailable)(Customer& player); // plays until its buttons are there
    double (*GetOwnedAmount)();              // how much the player has of what it gives
    double Reward;
    const char* Video;         // the button
    const char* Diamonds = ""; // the button; empty if there is none
    double Price = 0;          // in diamonds

    friend void PrintTo(const Offer& offer, std::ostream* out) { *out << offer.Name; }
};

// What may happen on the way from the tap to the reward.
struct Scenario
{
    const char* Name;
    void (*Play)(Customer& player, const std::string& video);
    bool IsPaid = true;

    friend void PrintTo(const Scenario& scenario, std::ostream* out) { *out << scenario.Name; }
};

class Customer : public PlayedGame
{
public:
    void Tap(const std::string& target, double seconds = 1)
    {
        Do("tap " + target);
        Do("run " + std::to_string(seconds));
    }
    void Watch(const std::string& video, double seconds = 6)
    {
        Tap(video, seconds);
        Tap("LocalAd/Close");
    }
    // Makes the offer available. Returns how much of its reward the player already has.
    double Prepare(const Offer& offer, const std::string& mode = "cars")
    {
        for (const char* value : offer.Remote)
            Do(std::string("remote ") + value);
        if (!offer.Remote.empty())
            RestartGame();
        if (mode != "cars")
        {
            Do("mode " + mode);
            Do("run 4");
        }
        GameMode::Current()->UnitBoxManager()->Suspend(); // no crate comes by itself
        offer.MakeAvailable(*this);
        return offer.GetOwnedAmount();
    }
    void ExpectReward(const Offer& offer, double before, double times = 1)
    {
        Do("run 1");
        // A window may show the reward first. "Welcome back!" is another offer, and would pay when closed.
        if (Do("state")["windows"].Write() != R"(["OfflineEarnings"])")
            Do("back");
        Do("run 4");
        EXPECT_NEAR(offer.GetOwnedAmount() - before, times * offer.Reward, 0.15 * offer.Reward);
    }
    using PlayedGame::Board;
    using PlayedGame::Diamonds;
    using PlayedGame::Discover;
    using PlayedGame::Do;
    using PlayedGame::RestartGame;
};

double Coins()
{
    return Currency::Instance()->GetCurrency(GameMode::Current()->PrimaryCurrency());
}

void SetCoins(double amount)
{
    Currency::Instance()->SetCurrency(GameMode::Current()->PrimaryCurrency(), amount, true);
}

// Including those that wait for a slot.
double Cars()
{
    const std::vector<int> counts = GameMode::Current()->SlotContentManager()->GetUnitCountsByLevel();
    const SlotsSO& slots = GameMode::Current()->SaveData().Slots();
    return std::accumulate(counts.begin(), counts.end(), 0) + slots.NumEnqueuedGoldCrates() +
           slots.NumQueuedUnitBoxes();
}

double LevelsOnBoard()
{
    const std::vector<int> counts = GameMode::Current()->SlotContentManager()->GetUnitCountsByLevel();
    double levels = 0;
    for (size_t i = 0; i < counts.size(); ++i)
        levels += double(i + 1) * counts[i];
    return levels;
}

const Offer Offers[] = {
    {"a car in the shop",
     {},
     [](Customer& player) {
         player.Do("run 5");
         player.Tap("MainButtons/Shop");
     },
     &Cars,
     1,
     "Content/1/FreeButton"},
    {"a car for want of coins",
     {},
     [](Customer& player) {
         SetCoins(99);
         player.Do("run 0.1");
     },
     &Cars,
     1,
     "MainButtons/Free/Button"},
    {"a shorter upgrade",
     {},
     [](Customer& player) {
         SetCoins(1e5);
         player.Tap("MainButtons/Tune");
         player.Tap("Content/1/PurchaseButton", 31);
         player.Tap("Content/1/Claim");
         player.Tap("Content/1/PurchaseButton"); // two minutes this time
     },
     [] { return double(TimerManager::Service()->GetExpiredTimersWithPrefix("").size()); },
     1,
     "Content/1/Upgrading/Skip"},
    {"a better car",
     {R"(free_unit_primary {"InitialDeposit":0,"RegenMax":0,"RegenPerDay":0})",
      R"(free_unit_secondary {"InitialDeposit":0,"RegenMax":0,"RegenPerDay":0})"},
     [](Customer& player) {
         player.Do("unit 8"); // 5 and 6 are sold for diamonds
         player.Do("give Diamonds 10000");
         player.Tap("MainButtons/Shop");
         const auto& slots = GameMode::Current()->SlotManager()->Slots();
         for (int i = 0; i < 40 && player.Do("state")["windows"].Size() < 2; ++i) // half of the time
         {
             for (size_t slot = 1; slot < slots.size(); ++slot)
                 GameMode::Current()->SlotContentManager()->RemoveContentFromSlot(*slots[slot]);
             player.Tap("Content/5/PurchaseButton");
         }
     },
     &LevelsOnBoard,
     1,
     "FreeUpgrade/Frame/VideoRewardButton",
     "FreeUpgrade/Frame/DiamondRewardButton",
     3},
    {"turbo",
     {},
     [](Customer& player) { player.Tap("Boost"); },
     [] {
         return std::max(0.0, GameMode::Current()->EarningArea()->DoubleSpeed()->GetRemainingTimeInSeconds());
     },
     152,
     "SpeedUp/Frame/VideoButton",
     "SpeedUp/Frame/PurchaseWithDiamondsButton",
     3},
    {"more for an absence",
     {R"(offline_earnings_settings {"BaseMultiplier":0.2,"VideoMultiplier":3,"DiamondMultiplier":3,"DiamondCost":30})"},
     [](Customer& player) {
         player.Do("unit 4");
         player.Do("drag slot:0 track");
         player.Do("run 1");
         player.Do("sleep 7200");
         player.Do("run 3");
         player.Do("give Diamonds 30");
     },
     &Coins,
     80000,
     "OfflineEarnings/Frame/VideoRewardButton",
     "OfflineEarnings/Frame/DiamondRewardButton",
     30},
    {"a big sale",
     {R"(big_sale_config {"Enabled":true,"OfferedUnitCount":3,"TriggerChance":1,"MinUnitLevel":1})"},
     [](Customer& player) { player.Tap("MainButtons/Buy"); },
     &Cars,
     3,
     "BigSale/Frame/VideoRewardButton",
     "BigSale/Frame/DiamondRewardButton",
     3},
    {"the bonus of a box",
     {},
     [](Customer& player) {
         GameMode::Current()->UnitBoxManager()->SpawnBox(Make<BoostBoxSO>(BonusType::GoldenBox));
         player.Do("run 1");
         player.Tap("slot:0");
     },
     &Cars,
     4,
     "Box/Frame/VideoButton",
     "Box/Frame/PurchaseWithDiamondsButton",
     5},
    {"richer laps from a box",
     {},
     [](Customer& player) {
         GameMode::Current()->UnitBoxManager()->SpawnBox(Make<BoostBoxSO>(BonusType::EarningsMultiplier));
         player.Do("run 1");
         player.Tap("slot:0");
     },
     [] {
         return double(GameMode::Current()->EarningArea()->EarningsMultiplier()->GetRemainingTimeInSeconds() >
                       0);
     },
     1,
     "Box/Frame/VideoButton",
     "Box/Frame/PurchaseWithDiamondsButton",
     5},
};

// Events have no quests, auto-merge opens with the cars of the main game, and the gift of diamonds is shared
// by all modes.
const Offer OffersOfTheMainGame[] = {
    {"merges without a finger",
     {},
     [](Customer& player) {
         player.Do("unit AutoMerge");
         player.Do("run 5");
         player.Do("back"); // a tutorial shows the button
         player.Do("run 1");
         player.Tap("MainButtons/AutoMerge", 20); // while the free button cools down
     },
     [] {
         return std::max(
             0.0, GameMode::Current()->AutoHandManager()->AutoHandTimer()->GetRemainingTimeInSeconds());
     },
     195,
     "MainButtons/AutoMerge/Video"},
    {"diamonds twice",
     {R"(shop_free_gems {"amount":3,"interval_hrs":8,"multiplier":2})"},
     [](Customer& player) {
         player.Tap("MainButtons/Shop");
         player.Tap("Shop/Frame/FreeGems/ClaimButton");
     },
     [] { return Currency::Instance()->Diamonds(); },
     6,
     "MultiplyReward/Frame/VideoButton"},
    {"a quest's prize twice",
     {},
     [](Customer& player) {
         dynamic_cast<QuestBoard&>(*GameMode::Current()->QuestsManager()).FirstTimeQuests = {
             Assets::Load<AQuestDefinition>("fill_slots")};
         player.Discover(4); // brings quests
         while (player.Board().find('-') != std::string::npos)
             player.Do("unit 1");
         player.Do("run 1");
         player.Tap("QuestsButton");
         player.Tap("Quests/Frame/List/Content/1/ClaimableState/ClaimButton");
     },
     &Coins,
     24000,
     "MultiplyReward/Frame/VideoButton"},
};

const Offer Potion{"half an hour's earnings",
                   {},
                   [](Customer& player) {
                       player.Do("unit 4");
                       player.Do("drag slot:0 track");
                       player.Do("run 1");
                       MergerGame::WindowMgr()->OpenWindowOnRoot(WindowID::TimePotions);
                       player.Do("run 1");
                   },
                   &Coins,
                   66500,
                   "",
                   "TimePotions/Frame/Rows/Small/Buy",
                   10};

const Scenario Scenarios[] = {
    {"cancelled, then watched",
     [](Customer& player, const std::string& video) {
         player.Watch(video, 2);
         player.Watch(video);
     }},
    {"missing and broken, then watched",
     [](Customer& player, const std::string& video) {
         for (const char* outcome : {"none", "fail"})
         {
             player.Do(std::string("ads ") + outcome);
             player.Do("run 0.1");
             if (player.Do("tree " + video)["active"].As<bool>()) // the shop shows its price instead
                 player.Tap(video, 2);
         }
         player.Do("ads play");
         player.Do("run 1");
         player.Watch(video);
     }},
    {"reported late, to a player who leaves at once",
     [](Customer& player, const std::string& video) {
         LocalSettings::Set("ads", "rewardAfterClose", true);
         player.Tap(video, 6);
         player.Tap("LocalAd/Close", 0);
         player.Do("back");
     }},
    {"reported long after the end",
     [](Customer& player, const std::string& video) {
         LocalSettings::Set("ads", "rewardAfterClose", true);
         LocalSettings::Set("ads", "rewardDelay", 2.0);
         player.Watch(video, 6);
         player.Do("run 2");
     }},
    {"slow to appear, for a player who tries to leave meanwhile",
     [](Customer& player, const std::string& video) {
         LocalSettings::Set("ads", "displayDelay", 1.0);
         player.Tap(video, 0.3);
         player.Do("back");
         player.Do("run 7");
         player.Tap("LocalAd/Close");
     }},
    {"watched while the phone puts the game to sleep",
     [](Customer& player, const std::string& video) {
         player.Tap(video, 2);
         player.Do("sleep 60");
         player.Do("run 4");
         player.Tap("LocalAd/Close");
     }},
    {"interrupted by another mode",
     [](Customer& player, const std::string& video) {
         player.Tap(video, 2);
         player.Do("mode event trucks");
         player.Do("run 4");
         player.Tap("LocalAd/Close", 4);
         player.Do("mode cars");
     }},
    {"killed once it is earned",
     [](Customer& player, const std::string& video) {
         player.Tap(video, 5.5);
         player.RestartGame(true);
     }},
    {"killed before",
     [](Customer& player, const std::string& video) {
         player.Tap(video, 3);
         player.RestartGame(true);
     },
     false},
};

struct Videos : Customer, testing::WithParamInterface<std::tuple<Offer, Scenario>>
{
};

struct AnyOffer : Customer, testing::WithParamInterface<Offer>
{
};

struct OfferInEvents : AnyOffer
{
};

} // namespace

TEST_P(Videos, PayOnce)
{
    const auto& [offer, scenario] = GetParam();
    const double before = Prepare(offer);
    scenario.Play(*this, offer.Video);
    ExpectReward(offer, before, scenario.IsPaid ? 1 : 0);
}

INSTANTIATE_TEST_SUITE_P(Everywhere, Videos,
                         testing::Combine(testing::ValuesIn(Offers), testing::ValuesIn(Scenarios)));
INSTANTIATE_TEST_SUITE_P(MainGame, Videos,
                         testing::Combine(testing::ValuesIn(OffersOfTheMainGame),
                                          testing::ValuesIn(Scenarios)));

TEST_P(OfferInEvents, GivesItsFullReward)
{
    const double before = Prepare(GetParam(), "event trucks");
    Watch(GetParam().Video);
    ExpectReward(GetParam(), before);
}

TEST_P(AnyOffer, IsDeliveredForDiamondsEvenIfTheGameIsKilled)
{
    if (GetParam().Price == 0)
        return;
    const double before = Prepare(GetParam()), diamonds = Diamonds();
    Do(std::string("tap ") + GetParam().Diamonds);
    RestartGame(true);
    EXPECT_EQ(Diamonds(), diamonds - GetParam().Price);
    ExpectReward(GetParam(), before);
}

TEST_P(AnyOffer, IsDeliveredAsOftenAsPaidDespiteDoubleTaps)
{
    if (GetParam().Price == 0)
        return;
    const double before = Prepare(GetParam());
    Do("give Diamonds 1000");
    const double diamonds = Diamonds();
    const SceneObject& object = _driver.FindObject(GetParam().Diamonds);
    const glm::vec2 button = ScreenRectOf(object, Canvas::Of(object)->WorldCamera()).Center();
    for (int tap = 0; tap < 2; ++tap) // in one frame, which may be long on a busy phone
    {
        Input::PressPointer(button);
        Input::LiftPointer(button);
    }
    Do("run 0.1");
    const double times = (diamonds - Diamonds()) / GetParam().Price;
    EXPECT_GE(times, 1);
    ExpectReward(GetParam(), before, times);
}

TEST_P(AnyOffer, CostsNothingIfThePlayerQuitsInstead)
{
    Prepare(GetParam());
    const double diamonds = Diamonds(), coins = Coins();
    RestartGame();
    EXPECT_EQ(Diamonds(), diamonds);
    EXPECT_GE(Coins(), coins);
}

INSTANTIATE_TEST_SUITE_P(Everywhere, OfferInEvents, testing::ValuesIn(Offers));
INSTANTIATE_TEST_SUITE_P(Everywhere, AnyOffer, testing::ValuesIn(Offers));
INSTANTIATE_TEST_SUITE_P(MainGame, AnyOffer, testing::ValuesIn(OffersOfTheMainGame));
INSTANTIATE_TEST_SUITE_P(Potions, AnyOffer, testing::Values(Potion));

} // namespace played
