#include <fmt/format.h>

#include "engine/services/LocalAnswers.h"
#include "engine/ui/Button.h"
#include "framework/data/currency/Currency.h"
#include "framework/view/window/WindowManager.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/economy_ui/buying/FreeUnitOfferManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/track/ABaseEarningArea.h"
#include "played/PlayedGame.h"
#include "services/ads/VideoButton.h"

namespace played
{
namespace
{

using namespace velk;

// Help for players who are short of coins: upgrades that take time, cars for a video, sales, potions.
class Boosts : public PlayedGame
{
protected:
    std::string Text(const std::string& path) { return Do("text " + path)["text"].As<std::string>(); }
    // Whether the object can be seen.
    bool IsVisible(const std::string& object)
    {
        try
        {
            return _driver.FindObject(object).IsActive();
        }
        catch (const Error&)
        {
            return false;
        }
    }
    void SetCoins(double amount) { Currency::Instance()->SetCurrency(CurrencyID::Coins, amount); }
    void SetDiamonds(double amount) { Currency::Instance()->SetCurrency(CurrencyID::Diamonds, amount); }
    void Tap(const std::string& button, double seconds = 1)
    {
        Do("tap " + button);
        Do("run " + std::to_string(seconds));
    }
    void TapTwiceInOneFrame(const std::string& button)
    {
        auto& click = _driver.FindObject(button).Get<velk::Button>()->OnClick;
        click.Dispatch();
        click.Dispatch();
        Do("run 1");
    }
    void WatchVideo(const std::string& button)
    {
        Tap(button, 6);
        Tap("LocalAd/Close");
    }
    void CancelVideo(const std::string& button)
    {
        Tap(button, 2);
        Tap("LocalAd/Close");
    }
    // The network reports the reward only after the window has closed.
    void WatchLateVideo(const std::string& button)
    {
        LocalSettings::Set("ads", "rewardAfterClose", true);
        LocalSettings::Set("ads", "rewardDelay", 2.0);
        WatchVideo(button);
        Do("back");
        Do("run 3");
    }
    void FillBoard(int level)
    {
        while (Board().find('-') != std::string::npos)
            Do("unit " + std::to_string(level));
    }
};

} // namespace

// ---- Upgrades -----------------------------------------------------------------------------------

TEST_F(Boosts, UpgradesArePaidTakeTimeAndAreClaimedOnce)
{
    SetCoins(1600);
    Tap("MainButtons/Tune");
    TapTwiceInOneFrame("Content/1/PurchaseButton/Timed");
    EXPECT_DOUBLE_EQ(Coins(), 100);
    EXPECT_EQ(Text("Content/1/CurrentLevelValue"), "+0%");
    EXPECT_FALSE(IsVisible("Content/1/PurchaseButton") || IsVisible("Content/1/Claim"));
    EXPECT_EQ(Text("Content/1/Upgrading/Skip/Text"), "-29s"); // no more than the time left
    Do("run 21");
    EXPECT_FALSE(IsVisible("Content/1/Upgrading/Skip"));

    Do("run 9");
    TapTwiceInOneFrame("Content/1/Claim");
    EXPECT_EQ(Text("Content/1/CurrentLevelValue"), "+10%");
    SetCoins(10000);
    Tap("Content/1/PurchaseButton");
    EXPECT_EQ(Text("Content/1/Upgrading/Skip/Text"), "-1m59s");
}

// Each claim cuts its pulse short.
TEST_F(Boosts, TheClaimButtonPulsesSmoothlyEachTime)
{
    SetCoins(10000);
    Tap("MainButtons/Tune");
    for (const char* duration : {"run 30", "run 120"})
    {
        Tap("Content/1/PurchaseButton/Timed");
        Do(duration);
        const engine::SceneObject& button = _driver.FindObject("Content/1/Claim");
        for (int frame = 0; frame < 120; ++frame)
        {
            const float before = button.LocalScale().x;
            Do("run 0.016");
            EXPECT_NEAR(button.LocalScale().x, before, 0.01f);
        }
        Tap("Content/1/Claim");
    }
}

TEST_F(Boosts, TheBadgeCountsAffordableAndFinishedUpgrades)
{
    const std::string badge = "MainButtons/Tune/Badge/Text";
    SetCoins(2600);
    Do("run 0.1");
    EXPECT_EQ(Text(badge), "2");
    Tap("MainButtons/Tune");
    Tap("Content/3/PurchaseButton"); // 100 coins are left
    Tap("Upgrades/Frame/Close");
    SetCoins(2600);
    EXPECT_EQ(Text(badge), "1") << "one of them is being built";
    Do("run 30");
    SetCoins(0);
    EXPECT_EQ(Text(badge), "1") << "it waits to be claimed";

    SetCoins(1500 + 5999); // the second level costs 6,000
    Tap("MainButtons/Tune");
    EXPECT_EQ(Text("Content/1/PurchaseButton/Badge/Text"), "1") << "each level is paid after the one before";
}

TEST_F(Boosts, TheBadgeCountsAnUpgradeThatWasBegunBeforeTheGameWasClosed)
{
    SetCoins(1600);
    Tap("MainButtons/Tune");
    Tap("Content/1/PurchaseButton");
    RestartGame();
    Do("run 35"); // no coins arrive
    EXPECT_EQ(Text("MainButtons/Tune/Badge/Text"), "1");
}

TEST_F(Boosts, UpgradesFinishedBehindAnotherWindowCanBeClaimed)
{
    SetCoins(1600);
    Tap("MainButtons/Tune");
    Tap("Content/1/PurchaseButton");
    game::MergerGame::WindowMgr()->OpenWindowOnRoot("TimePotions");
    Do("run 35");
    Tap("TimePotions/Frame/Close");
    Tap("Content/1/Claim");
    EXPECT_EQ(Text("Content/1/CurrentLevelValue"), "+10%");
}

TEST_F(Boosts, UpgradesContinueAfterTheGameIsKilled)
{
    SetCoins(1600);
    Tap("MainButtons/Tune");
    Tap("Content/1/PurchaseButton");
    RestartGame(true);
    Do("run 30");
    Tap("MainButtons/Tune");
    EXPECT_LT(Coins(), 1600);
    Tap("Content/1/Claim");
    EXPECT_EQ(Text("Content/1/CurrentLevelValue"), "+10%");
}

TEST_F(Boosts, WatchingAVideoShortensAnUpgrade)
{
    SetCoins(1600 + 7500);
    Tap("MainButtons/Tune");
    Tap("Content/1/PurchaseButton");
    Do("run 30");
    Tap("Content/1/Claim");
    Tap("Content/1/PurchaseButton"); // two minutes this time
    CancelVideo("Content/1/Upgrading/Skip");
    EXPECT_FALSE(IsVisible("Content/1/Claim"));
    WatchVideo("Content/1/Upgrading/Skip");
    Tap("Content/1/Claim");
    EXPECT_EQ(Text("Content/1/CurrentLevelValue"), "+20%");
}

TEST_F(Boosts, WithoutTimersAnUpgradeMayCostAVideoToo)
{
    Do("remote shopupgrades_enable_timers false");
    Do("remote shopupgrades_cost_ads true");
    RestartGame();
    SetCoins(1600);
    Tap("MainButtons/Tune");
    Do("ads none");
    Tap("Content/1/PurchaseButton");
    EXPECT_DOUBLE_EQ(Coins(), 1600);
    Do("ads play");
    Do("run 1");
    WatchVideo("Content/1/PurchaseButton");
    EXPECT_DOUBLE_EQ(Coins(), 100);
}

TEST_F(Boosts, WithoutTimersUpgradesTakeEffectAtOnce)
{
    Do("remote shopupgrades_enable_timers false");
    RestartGame();
    SetCoins(1600);
    Tap("MainButtons/Tune");
    Tap("Content/1/PurchaseButton");
    EXPECT_DOUBLE_EQ(Coins(), 100);
    EXPECT_EQ(Text("Content/1/CurrentLevelValue"), "+10%");
    Tap("Content/1/PurchaseButton", 0.2);
    EXPECT_EQ(Text("HintMessage"), "Not enough coins!");

    SetCoins(10000);
    Tap("Content/1/Icon"); // opens its details
    TapTwiceInOneFrame("ShopUpgradePurchase/Frame/VideoButton");
    EXPECT_EQ(Text("Content/1/CurrentLevelValue"), "+20%");
    EXPECT_DOUBLE_EQ(Coins(), 10000 - 6000);
    Tap("Content/1/Icon");
    RestartGame(); // quits with the window open
}

// ---- Cars for a video ---------------------------------------------------------------------------

TEST_F(Boosts, TheShopGivesACarForAVideo)
{
    Do("run 5");
    Tap("MainButtons/Shop");
    EXPECT_FALSE(IsVisible("Content/1/PurchaseButton"));
    CancelVideo("Content/1/FreeButton");
    EXPECT_EQ(Board(), "- - - - ");
    WatchVideo("Content/1/FreeButton");
    EXPECT_EQ(Board(), "1b - - - ");
    EXPECT_DOUBLE_EQ(Coins(), 1000);
    EXPECT_FALSE(IsVisible("Content/1/FreeButton")) << "the next one takes a while";
    Do("run 20");
    EXPECT_TRUE(IsVisible("Content/1/FreeButton"));

    CancelVideo("Content/1/FreeButton");
    const std::string board = Board();
    Do("run 21");
    EXPECT_NE(Board(), board) << "free crates come all the same";
}

TEST_F(Boosts, EachOfTheBestFreeCarsHasItsOwnAllowance)
{
    for (const char* limit : {"primary", "secondary"})
        Do(fmt::format(R"(remote free_unit_{} {{"InitialDeposit":1,"RegenMax":1,"RegenPerDay":0}})", limit));
    RestartGame();
    Do("unit 9");
    Tap("MainButtons/Shop", 6);
    for (int level : {6, 5, 4, 4}) // then there is no limit
    {
        EXPECT_TRUE(IsVisible(fmt::format("Content/{}/FreeButton", level))) << level;
        game::GameMode::Current()->SlotContentManager()->RemoveContentFromSlot(
            *game::GameMode::Current()->SlotManager()->Slots().at(1));
        WatchVideo(fmt::format("Content/{}/FreeButton", level));
        Do("run 20");
    }
}

// The fetched values are used for half a day. After that, a start waits for new ones.
TEST_F(Boosts, ASlowStartDoesNotBringTheNextFreeCarForward)
{
    Do(R"(remote free_unit_primary {"InitialDeposit":0,"RegenMax":1,"RegenPerDay":0.5})");
    RestartGame();
    Do("unit 9");
    _game.PassTime(12 * 3600);
    Do("restart");
    LocalSettings::Set("remote", "delay", 1);
    Do(R"(until {"screen": "Main"} 10)");
    _game.PassTime(12 * 3600);
    Do("run 1");
    EXPECT_EQ(game::GameMode::Current()->FreeUnitOfferManager()->GetBestAvailableFreeUnitLevel(), 5);
}

// Otherwise the first quests to buy cars would lead to a shop where coins buy nothing.
TEST_F(Boosts, TheShopStillTakesCoinsAfterTheBestFreeCars)
{
    Do(R"(remote free_unit_primary {"InitialDeposit":0,"RegenMax":1,"RegenPerDay":0})");
    RestartGame();
    for (const char* best : {"unit 4", "unit 5"})
    {
        Do(best);
        Do("run 6");
        Tap("MainButtons/Shop");
        EXPECT_TRUE(IsVisible("Content/1/PurchaseButton")) << best;
        Do("back");
        Do("run 1");
    }
}

TEST_F(Boosts, FreeCarsShowTheirPriceIfNoVideoIsAvailable)
{
    Do("unit 9");
    Tap("MainButtons/Shop", 6);
    SetDiamonds(5);
    EXPECT_TRUE(IsVisible("Content/6/FreeButton"));
    Tap("Content/6/PurchaseButton"); // next to it
    EXPECT_DOUBLE_EQ(Diamonds(), 0);
    game::MergerGame::WindowMgr()->CloseWindowImmediately("FreeUpgrade"); // offered half of the time

    Do("unit 13");
    Do("run 6");
    Tap("Shop/Frame/Close");
    Tap("MainButtons/Shop");
    EXPECT_FALSE(IsVisible("Content/9/PurchaseButton")); // the free offer replaces the price in coins
    Do("ads none");
    Do("run 1");
    EXPECT_TRUE(IsVisible("Content/9/PurchaseButton"));
    EXPECT_FALSE(IsVisible("Content/9/FreeButton"));
}

TEST_F(Boosts, TheShopButtonAnnouncesFreeCarsIfSwappingIsOff)
{
    Do("run 5");
    EXPECT_FALSE(IsVisible("MainButtons/Shop/Free"));
    Do("remote instant_unit_button_swapping false");
    RestartGame();
    Do("run 6");
    EXPECT_TRUE(IsVisible("MainButtons/Shop/Free"));
    WatchVideo("MainButtons/FreeOffer");
    EXPECT_EQ(Board(), "1 - - - ");
    EXPECT_FALSE(IsVisible("MainButtons/FreeOffer")) << "the next one takes a while";
    Do("ads none");
    Do("run 21");
    EXPECT_FALSE(IsVisible("MainButtons/Shop/Free")) << "without a video, the shop shows the price";
}

TEST_F(Boosts, FreeCarsAreOfferedAgainOnceAvailable)
{
    Do("remote instant_unit_button_swapping false");
    Do("remote use_instant_free_unit_limit true");
    Do("remote free_unit_frequency 3");
    // One every 30 seconds.
    Do(R"(remote free_unit_instant {"InitialDeposit":1,"RegenMax":1,"RegenPerDay":2880})");
    RestartGame();
    Do("run 6");
    WatchVideo("MainButtons/FreeOffer");
    Do("run 10");
    EXPECT_FALSE(IsVisible("MainButtons/FreeOffer"));
    Do("run 25");
    EXPECT_TRUE(IsVisible("MainButtons/FreeOffer"));
}

// One thumb buys, the other one moves the cars.
TEST_F(Boosts, QuickPurchasesStartNoVideoWhenTheCoinsRunOut)
{
    SetCoins(110);
    Do("tap MainButtons/Buy");
    for (const char* drag : {"drag slot:0 slot:1", "drag slot:1 slot:0", "drag slot:0 slot:1"})
    {
        Do(drag);
        Do("tap MainButtons/Free/Button");
    }
    EXPECT_FALSE(velk::VideoButton::IsAnyVideoRunning());
    Do("run 1");
    Tap("MainButtons/Free/Button");
    EXPECT_TRUE(velk::VideoButton::IsAnyVideoRunning());
}

TEST_F(Boosts, PlayersWhoKeepTappingAfterTheirLastPurchaseGetTheVideo)
{
    SetCoins(110);
    Do("tap MainButtons/Buy");
    Do("drag slot:0 slot:1");
    for (int tap = 0; tap < 8 && !velk::VideoButton::IsAnyVideoRunning(); ++tap)
        Tap("MainButtons/Free/Button", 0.4);
    EXPECT_TRUE(velk::VideoButton::IsAnyVideoRunning());
}

TEST_F(Boosts, WithoutEnoughCoinsACarCostsAVideo)
{
    EXPECT_FALSE(IsVisible("MainButtons/Free"));
    SetCoins(99);
    Do("run 0.1");
    WatchVideo("MainButtons/Free/Button");
    EXPECT_EQ(Board(), "1 - - - ");
    EXPECT_DOUBLE_EQ(Coins(), 99);
    SetCoins(1000);
    Do("run 0.1");
    EXPECT_FALSE(IsVisible("MainButtons/Free"));

    Do("unit 8");
    SetCoins(20000);
    Do("run 0.1");
    EXPECT_EQ(Text("MainButtons/Buy/Level"), "Lv. 4");
    SetCoins(10);
    Do("run 0.1");
    EXPECT_EQ(Text("MainButtons/Free/Button/Level"), Text("MainButtons/Buy/Level"));
}

// On an empty track, no coins come in that would update the buttons.
TEST_F(Boosts, ACarCostsAVideoAsSoonAsThePriceHasRisen)
{
    SetCoins(205);
    Tap("MainButtons/Buy");
    EXPECT_TRUE(IsVisible("MainButtons/Free")) << "the next car costs more than the 105 coins that are left";

    SetCoins(1000);
    Do("unit 8");
    Do("run 0.1");
    ASSERT_FALSE(IsVisible("MainButtons/Free"));
    Do("unit 10");
    Do("run 0.1");
    EXPECT_TRUE(IsVisible("MainButtons/Free"));
}

// A player with neither a video nor coins must at least see what the car costs.
TEST_F(Boosts, ThePriceReturnsIfNoOtherVideoLoads)
{
    for (const bool isWatched : {false, true})
    {
        SetCoins(99);
        Do("run 0.1");
        LocalSettings::Set("ads", "failNext", 1000);
        isWatched ? WatchVideo("MainButtons/Free/Button") : CancelVideo("MainButtons/Free/Button");
        EXPECT_FALSE(IsVisible("MainButtons/Free")) << isWatched;
        LocalSettings::Set("ads", "failNext", 0);
        Do("run 31"); // until the next one has loaded
    }
}

// Otherwise the car would be lost with its row or window.
TEST_F(Boosts, TheShopCannotScrollOrCloseWhileAVideoStarts)
{
    Do("unit 12");
    Do("run 6");
    Tap("MainButtons/Shop");
    LocalSettings::Set("ads", "displayDelay", 3);
    const std::string row = MiddleOf("Content/9");
    Tap("Content/9/FreeButton", 0.2);
    Do("drag 540,700 540,1300");
    Do("run 0.5");
    EXPECT_EQ(MiddleOf("Content/9"), row);
    Do("back");
    Do("run 1");
    EXPECT_EQ(Do("state")["windows"].Write(), R"(["Shop"])");
    Do("run 7");
    Tap("LocalAd/Close");
    EXPECT_THAT(Board(), testing::HasSubstr("9b"));
    Do("back");
    Do("run 1");
    EXPECT_EQ(Do("state")["windows"].Write(), "[]");
}

TEST_F(Boosts, ACarReportedLateArrivesEvenIfTheShopHasClosed)
{
    Do("lowmemory"); // closed windows are destroyed, but not this one
    Do("unit 12");
    Do("run 6");
    Tap("MainButtons/Shop");
    WatchLateVideo("Content/9/FreeButton");
    EXPECT_THAT(Board(), testing::HasSubstr("9b"));
}

TEST_F(Boosts, AVideoReportedLateShortensAnUpgradeEvenIfTheWindowHasClosed)
{
    Do("lowmemory");
    SetCoins(10000);
    Tap("MainButtons/Tune");
    Tap("Content/1/PurchaseButton/Timed");
    WatchLateVideo("Content/1/Upgrading/Skip");
    Tap("MainButtons/Tune");
    EXPECT_TRUE(IsVisible("Content/1/Claim"));
}

TEST_F(Boosts, TurboReportedLateStartsEvenIfItsWindowHasClosed)
{
    Do("lowmemory");
    Tap("EarningsBoard/Boost");
    WatchLateVideo("SpeedUp/Frame/VideoButton");
    EXPECT_TRUE(game::ABaseEarningArea::Current()->DoubleSpeed()->IsActive());
}

// The video's button gives way to the price, and the next mode has waited since before the ad appeared.
TEST_F(Boosts, ACarReportedLateArrivesBeforeTheModeChanges)
{
    SetCoins(0);
    Do("run 0.1");
    LocalSettings::Set("ads", "displayDelay", 1);
    LocalSettings::Set("ads", "rewardAfterClose", true);
    LocalSettings::Set("ads", "rewardDelay", 0.4);
    Tap("MainButtons/Free/Button", 0.2);
    Do("mode event trucks");
    Do("run 7");
    SetCoins(1000);
    Do("run 0.1");
    ASSERT_FALSE(IsVisible("MainButtons/Free"));
    Tap("LocalAd/Close", 5);
    EXPECT_EQ(Do("state")["mode"].As<std::string>(), "event");
    Do("mode cars");
    Do("run 5");
    EXPECT_THAT(Board(), testing::HasSubstr("1"));
}

// Otherwise a late report would bring a unit that the event doesn't even have.
TEST_F(Boosts, ACarReportedInAnotherModeIsAsGoodAsThoseOfferedThere)
{
    Do("unit 12");
    LocalSettings::Set("ads", "rewardAfterClose", true);
    for (const double delay : {4., 0.85}) // also while the mode changes
    {
        SetCoins(0);
        Do("run 0.1");
        ASSERT_EQ(Text("MainButtons/Free/Button/Level"), "Lv. 4");
        LocalSettings::Set("ads", "rewardDelay", delay);
        Tap("MainButtons/Free/Button", 6);
        Tap("LocalAd/Close", 0);
        Do("mode event trucks");
        Do("run 6");
        EXPECT_EQ(Board(), delay > 1 ? "1 - - - " : "1 1 - - ");
        Do("mode cars");
        Do("run 5");
    }
}

TEST_F(Boosts, CancelledVideosRemoveNothingFromAFullBoard)
{
    Do("unit 8"); // free cars are better by now
    FillBoard(1);
    const std::string before = Board();
    SetCoins(0);
    Do("run 0.1");
    const std::string level = Text("MainButtons/Free/Button/Level");
    if (level == "Lv. 1")
    {
        Tap("MainButtons/Free/Button", 0.2);
        EXPECT_EQ(Text("HintMessage"), "The board is full!");
    }
    else
        CancelVideo("MainButtons/Free/Button");
    EXPECT_EQ(Board(), before);
}

TEST_F(Boosts, WatchingAVideoReservesASlot)
{
    const auto spawnBox = [] {
        return game::GameMode::Current()->UnitBoxManager()->SpawnBox(
            Make<game::BoostBoxSO>(game::BonusType::GoldenBox));
    };
    SetCoins(0);
    Do("run 0.1");
    Tap("MainButtons/Free/Button", 2);
    ASSERT_TRUE(IsVisible("LocalAd"));
    EXPECT_FALSE(spawnBox());
    Tap("LocalAd/Close");
    EXPECT_TRUE(spawnBox());
}

// ---- Time and sales -----------------------------------------------------------------------------

TEST_F(Boosts, TurboIsNotSoldWhileItIsFull)
{
    Do("unit 5");
    Do("run 1");
    DismissReport();
    Tap("EarningsBoard/Boost");
    SetDiamonds(100);
    for (int i = 0; i < 11; ++i)
        Tap("SpeedUp/Frame/PurchaseWithDiamondsButton", 0.1);
    EXPECT_DOUBLE_EQ(Diamonds(), 100 - 11 * 3);
    Tap("SpeedUp/Frame/PurchaseWithDiamondsButton", 0.1);
    EXPECT_EQ(Text("HintMessage"), "Turbo is full!");
    EXPECT_TRUE(IsVisible("SpeedUp/Frame/NitroLine") && !IsVisible("SpeedUp/Frame/Line"));
    Tap("SpeedUp/Frame/VideoButton", 0.1);
    EXPECT_FALSE(IsVisible("LocalAd"));
    EXPECT_DOUBLE_EQ(Diamonds(), 100 - 11 * 3);
    Do("run 30");
    Tap("SpeedUp/Frame/PurchaseWithDiamondsButton", 0.1);
    EXPECT_DOUBLE_EQ(Diamonds(), 100 - 12 * 3);
    Do("sleep 3600");
    EXPECT_EQ(Text("SpeedUpGauge/TimeRemaining"), "00:00");
    EXPECT_TRUE(IsVisible("SpeedUp/Frame/Line") && !IsVisible("SpeedUp/Frame/NitroLine"));
}

TEST_F(Boosts, APotionPaysWhatItShows)
{
    Do("unit 3");
    Do("drag slot:0 track");
    Do("run 1");
    game::MergerGame::WindowMgr()->OpenWindowOnRoot("TimePotions");
    Do("run 1");
    SetDiamonds(9);
    Tap("Small/Buy");
    EXPECT_DOUBLE_EQ(Diamonds(), 9);
    SetDiamonds(10);
    const double before = Coins();
    TapTwiceInOneFrame("Small/Buy");
    EXPECT_DOUBLE_EQ(Diamonds(), 0);
    EXPECT_NEAR(Coins() - before, 17.64 * 30 * 60, 2000);
    EXPECT_EQ(Do("state")["windows"].Size(), 0u);

    game::MergerGame::WindowMgr()->OpenWindowOnRoot("TimePotions");
    Do("run 1");
    Tap("TimePotions/Frame/Close");
    EXPECT_EQ(Do("state")["windows"].Size(), 0u) << "players who buy nothing can leave too";
}

TEST_F(Boosts, ABigSaleSellsSeveralCarsForThePriceOfOne)
{
    Do(R"(remote big_sale_config {"Enabled":true,"OfferedUnitCount":3,"TriggerChance":1,"MinUnitLevel":1,"CooldownSeconds":60})");
    RestartGame();
    const double coins = Coins();
    Tap("MainButtons/Buy");
    EXPECT_EQ(Board(), "- - - - ");
    SetDiamonds(3);
    Tap("BigSale/Frame/DiamondRewardButton");
    EXPECT_EQ(Board(), "1b 1b 1b - ");
    EXPECT_DOUBLE_EQ(Diamonds(), 0);
    EXPECT_DOUBLE_EQ(Coins(), coins - 100);
    Tap("MainButtons/Buy");
    EXPECT_EQ(Board(), "1b 1b 1b 1 ") << "one sale a minute";
    Do("run 60");
    FillBoard(1);
    Tap("MainButtons/Buy", 0.2);
    EXPECT_EQ(Text("HintMessage"), "The board is full!") << "there is no sale then";
}

TEST_F(Boosts, AbsurdSaleSizesDoNotHangTheGame)
{
    Do(R"(remote big_sale_config {"Enabled":true,"OfferedUnitCount":2000000000,"DiamondCost":-5,"TriggerChance":1,"MinUnitLevel":1})");
    RestartGame();
    const double diamonds = Diamonds();
    Tap("MainButtons/Buy");
    Tap("BigSale/Frame/DiamondRewardButton");
    EXPECT_EQ(Board(), "1b 1b 1b 1b ");
    EXPECT_EQ(Diamonds(), diamonds);
    EXPECT_FALSE(log::TakeLines().empty()) << "the log must name what was refused";
}

TEST_F(Boosts, DecliningASaleStillGivesTheBoughtCar)
{
    Do(R"(remote big_sale_config {"Enabled":true,"TriggerChance":1,"MinUnitLevel":1})");
    RestartGame();
    SetCoins(150);
    TapTwiceInOneFrame("MainButtons/Buy");
    const std::string bought = Board();
    const double coinsLeft = Coins();
    Tap("BigSale/Frame/Close");
    EXPECT_DOUBLE_EQ(Coins(), 50);
    EXPECT_EQ(Board(), coinsLeft == 50 ? bought : "1b - - - ") << "one car for the money of one";
}

TEST_F(Boosts, AutoMergePausesBehindWindows)
{
    const auto secondsLeft = [this] { return Do("state")["timers"]["auto_merge"].As<double>(); };
    Do("unit AutoMerge");
    Do("run 5");
    DismissReport();
    Tap("MainButtons/AutoMerge");
    const double before = secondsLeft();
    EXPECT_GT(before, 15);
    Tap("MainButtons/Shop", 30);
    Do("back");
    Do("run 1");
    EXPECT_NEAR(secondsLeft(), before, 1.5);
}

// ---- Interruptions ------------------------------------------------------------------------------

TEST_F(Boosts, AVideoThatFailsOrIsMissingChangesNothing)
{
    game::GameMode::Current()->UnitBoxManager()->Suspend();
    SetCoins(1600);
    Tap("MainButtons/Tune");
    Tap("Content/1/PurchaseButton");
    Tap("Upgrades/Frame/Close");
    SetCoins(99);
    for (const char* video : {"fail", "none"})
    {
        Do(std::string("ads ") + video);
        Do("run 0.1");
        // Without a video the price is shown.
        EXPECT_EQ(IsVisible("MainButtons/Free"), std::string(video) == "fail");
        if (IsVisible("MainButtons/Free"))
            Tap("MainButtons/Free/Button", 2);
        Tap("MainButtons/Shop");
        if (IsVisible("Content/1/FreeButton"))
            Tap("Content/1/FreeButton", 2);
        EXPECT_EQ(IsVisible("Content/1/PurchaseButton"), std::string(video) == "none");
        Tap("Shop/Frame/Close");
        Tap("MainButtons/Tune");
        Tap("Content/1/Upgrading/Skip", 2);
        EXPECT_FALSE(IsVisible("Content/1/Claim")) << video;
        Tap("Upgrades/Frame/Close");
        EXPECT_EQ(Board(), "- - - - ") << video;
        EXPECT_DOUBLE_EQ(Coins(), 99) << video;
    }
}

TEST_F(Boosts, AnEventHasItsOwnUpgradesAndFreeCars)
{
    Do("mode event trucks");
    Do("run 8");
    Currency::Instance()->SetCurrency(CurrencyID::EventCoins, 1600);
    Tap("MainButtons/Tune");
    Tap("Content/1/PurchaseButton");
    Do("run 30");
    Tap("Content/1/Claim");
    EXPECT_EQ(Text("Content/1/CurrentLevelValue"), "+10%");
    Tap("Upgrades/Frame/Close");
    Tap("MainButtons/Shop");
    const std::string before = Board();
    WatchVideo("Content/1/FreeButton");
    EXPECT_NE(Board(), before);
    Tap("Shop/Frame/Close");
    Do("mode cars");
    Do("run 3");
    Tap("MainButtons/Tune");
    EXPECT_EQ(Text("Content/1/CurrentLevelValue"), "+0%");
    EXPECT_DOUBLE_EQ(Coins(), 1000);
}

// A window needs a moment to fade out.
TEST_F(Boosts, PurchasesSurviveAKillRightAfterPaying)
{
    Do(R"(remote big_sale_config {"Enabled":true,"OfferedUnitCount":3,"TriggerChance":1,"MinUnitLevel":1,"CooldownSeconds":60})");
    RestartGame();
    Tap("MainButtons/Buy");
    Do("tap BigSale/Frame/DiamondRewardButton");
    RestartGame(true);
    Do("run 1");
    EXPECT_EQ(Board(), "1b 1b 1b - ");
    EXPECT_DOUBLE_EQ(Diamonds(), 17);
    EXPECT_DOUBLE_EQ(Coins(), 900);

    Do("unit 3");
    Do("drag slot:3 track");
    Do("run 1");
    Do("sleep 3600");
    Do("run 5");
    SetDiamonds(30);
    const double before = Coins();
    Do("tap OfflineEarnings/Frame/DiamondRewardButton");
    RestartGame(true);
    Do("run 1");
    EXPECT_DOUBLE_EQ(Diamonds(), 0);
    EXPECT_GT(Coins(), before + 30000);
}

} // namespace played
