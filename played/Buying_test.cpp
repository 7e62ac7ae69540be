#include "engine/core/Time.h"
#include "framework/data/currency/Currency.h"
#include "game/economy_ui/shop/ShopController.h"
#include "game/model/economy/Economy.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/mode/Managers.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace velk;

// Cars and upgrades, bought by touch.
class Buying : public PlayedGame
{
protected:
    std::string Text(const std::string& path) { return Do("text " + path)["text"].As<std::string>(); }
    void SetCoins(double amount) { Currency::Instance()->SetCurrency(CurrencyID::Coins, amount); }
    void SetDiamonds(double amount) { Currency::Instance()->SetCurrency(CurrencyID::Diamonds, amount); }
    void Buy(const std::string& button)
    {
        Do("tap " + button);
        Do("run 1");
    }
};

} // namespace

TEST_F(Buying, EachCarCostsMoreThanTheOneBefore)
{
    Buy("MainButtons/Buy");
    EXPECT_EQ(Board(), "1 - - - ");
    EXPECT_DOUBLE_EQ(Coins(), 900);
    EXPECT_EQ(Text("MainButtons/Buy/Price"), "107");

    SetCoins(106.9); // shown as 106: it doesn't pay for 107
    Do("run 0.1");
    EXPECT_TRUE(_driver.FindObject("MainButtons/Free").IsActive()) << "a fraction of a coin is missing";
    EXPECT_EQ(Text("Safe/Items/Primary"), "106");
    SetCoins(107);
    Do("run 0.1");
    Buy("MainButtons/Buy");
    EXPECT_EQ(Board(), "1 1 - - ");
    EXPECT_DOUBLE_EQ(Coins(), 0);
}

TEST_F(Buying, BuyingOnAFullBoardCostsNothing)
{
    for (int i = 0; i < 4; ++i)
        Do("unit 1");
    Buy("MainButtons/Buy");
    Buy("MainButtons/BuyForDiamonds"); // of the same level: none of them is worth less
    EXPECT_EQ(Board(), "1 1 1 1 ");
    EXPECT_DOUBLE_EQ(Coins(), 1000);
    EXPECT_DOUBLE_EQ(Diamonds(), 20);
}

TEST_F(Buying, UnaffordableCarsReplaceNothing)
{
    for (int level : {1, 2, 3, 6})
        Do("unit " + std::to_string(level));
    const std::string price = Text("MainButtons/BuyForDiamonds/Price");
    const std::string level = Text("MainButtons/BuyForDiamonds/Level");
    ASSERT_EQ(level, "Lv. 4");

    SetDiamonds(std::stod(price) - 1);
    Buy("MainButtons/BuyForDiamonds");
    EXPECT_EQ(Board(), "1 2 3 6 ");
    SetDiamonds(std::stod(price));
    Buy("MainButtons/BuyForDiamonds");
    EXPECT_EQ(Board(), "4 2 3 6 ");
    EXPECT_DOUBLE_EQ(Diamonds(), 0);
    EXPECT_EQ(game::GameMode::Current()->Economy().GetUnitCoinPrice(4).Value, 2315)
        << "only buying for coins raises the price";
}

// Quick players buy hundreds of the weak cars, and thousands over months.
TEST_F(Buying, CarsStayAffordableAfterManyPurchases)
{
    game::Economy& economy = game::GameMode::Current()->Economy();
    // The best car, and the number bought of each car from the first on.
    const std::pair<int, std::vector<int>> saves[] = {{14, {20, 20, 20, 25, 15, 220}},
                                                      {14, {20, 20, 20, 25, 15, 5000}},
                                                      {16, {20, 20, 20, 25, 15, 740, 15}},
                                                      {18, {20, 20, 20, 25, 15, 830, 1100, 10}},
                                                      {20, {20, 20, 20, 25, 15, 5000, 5000, 5000, 5000}},
                                                      {60, std::vector<int>(60, 500)}};
    for (const auto& [best, bought] : saves)
    {
        SCOPED_TRACE(fmt::format("best car {}, {} cars 6", best, bought[5]));
        economy.ResetCurrentLastUnitLevelDiscovered(best);
        economy.State().UnitsBought = bought;
        const int offered = economy.GetInstantBuyUnitLevel(std::numeric_limits<double>::max());
        const double roadPerSecond = 1.5 * economy.GetUnitEarnings(best); // at least, with some weaker ones
        EXPECT_LT(economy.GetUnitCoinPrice(offered).Value / roadPerSecond, 60);
        for (int level = 6; level <= offered; ++level)
            EXPECT_LE(economy.GetUnitCoinPrice(level).Value, economy.GetUnitCoinPrice(level + 1).Value);
    }
}

TEST_F(Buying, TheShopSellsInCratesAndHidesWhatIsUnknown)
{
    Buy("MainButtons/Shop");
    EXPECT_EQ(Text("Content/1/ItemName"), "Pip");
    EXPECT_EQ(Text("Content/2/ItemName"), "????");
    Buy("Content/1/PurchaseButton");
    EXPECT_EQ(Board(), "1b - - - ");
    EXPECT_EQ(Text("Content/1/PurchaseButton/Price"), "107");
    Do("back");
    Do("run 1");
    EXPECT_EQ(Do("state")["windows"].Size(), 0u);
}

// Windows have a camera of their own, which shows nothing else.
TEST_F(Buying, TheShopSaysWhyItDoesNotSell)
{
    for (int i = 0; i < 4; ++i)
        Do("unit 1");
    Buy("MainButtons/Shop");
    Do("tap Content/1/PurchaseButton");
    Do("run 0.2");
    EXPECT_EQ(Text("Shop/HintMessage"), "The board is full!");
    EXPECT_EQ(_driver.FindObject("HintMessage/Line").Layer(), _driver.FindObject("MainUI/Shop").Layer());
}

TEST_F(Buying, ANewCarMayBeSwappedForABetterOne)
{
    Do(R"(remote free_unit_primary {"InitialDeposit":0,"RegenMax":0,"RegenPerDay":0})");
    Do(R"(remote free_unit_secondary {"InitialDeposit":0,"RegenMax":0,"RegenPerDay":0})");
    RestartGame(); // no row of the shop gives its car for a video
    Do("unit 8");  // 5 and 6 are sold for diamonds
    SetDiamonds(100000);
    Buy("MainButtons/Shop");
    // The swap is offered half of the time.
    const auto isOffered = [this] {
        for (int i = 0; i < 40 && Do("state")["windows"].Size() < 2; ++i)
        {
            for (int slot = 1; slot < 4; ++slot)
                game::GameMode::Current()->SlotContentManager()->RemoveContentFromSlot(
                    *game::GameMode::Current()->SlotManager()->Slots().at(size_t(slot)));
            Buy("Content/5/PurchaseButton");
        }
        return Do("state")["windows"].Size() == 2u;
    };
    ASSERT_TRUE(isOffered());
    EXPECT_EQ(Text("Current/Name"), "Poppy");
    const double before = Diamonds();
    Buy("DiamondRewardButton");
    EXPECT_DOUBLE_EQ(Diamonds(), before - 3);
    EXPECT_EQ(Board(), "8 6b - - ");

    for (int i = 1; i < 5; ++i)
    {
        Do("run 180");
        ASSERT_TRUE(isOffered()) << i;
        Buy("DiamondRewardButton");
    }
    Do("run 180");
    EXPECT_FALSE(isOffered()) << "five a day";

    game::StatisticsSO& statistics = game::GameMode::Current()->StatisticsManager()->LinkedData();
    for (int i = 0; i < 5; ++i)
        statistics.AddFreeUnitTimestamp(Time::UtcNow() + TimeSpan::FromDays(30), true);
    Do("sleep 90000"); // a day later, with five from a clock that was a month ahead
    Do("run 1");
    while (Do("state")["windows"].Size() > 1)
    {
        Do("back");
        Do("run 1");
    }
    EXPECT_TRUE(isOffered());
}

TEST_F(Buying, TheShopReopensAtItsLastScrollPosition)
{
    const auto list = [] {
        return Scenes::FindComponent<game::ShopController>()->GetInChildren<RecyclingList>();
    };
    Do("unit 12");
    Do("run 1");
    Buy("MainButtons/Shop");
    EXPECT_GT(list()->NormalizedScrollPosition(), 0) << "at the best that coins can buy";
    list()->SetNormalizedScrollPosition(0);
    Buy("Shop/Frame/Close");
    Buy("MainButtons/Shop");
    EXPECT_EQ(list()->NormalizedScrollPosition(), 0) << "also at the very top";
}

TEST_F(Buying, AnUpgradeTakesEffectWhenItIsClaimed)
{
    Buy("MainButtons/Tune");
    EXPECT_EQ(Text("Content/1/CurrentLevelValue"), "+0%");
    Buy("Content/1/PurchaseButton");
    EXPECT_DOUBLE_EQ(Coins(), 1000) << "too poor";
    SetCoins(1600);
    Buy("Content/1/PurchaseButton");
    EXPECT_DOUBLE_EQ(Coins(), 100);
    Do("run 30");
    Buy("Content/1/Claim");
    EXPECT_EQ(Text("Content/1/CurrentLevelValue"), "+10%");
    EXPECT_EQ(Text("Content/1/NextLevelValue"), "+20%");

    Do(R"(remote shop_upgrade_levels {"track":[{"Value":0.5,"PriceBase":1,"PriceUnit":1}]})");
    RestartGame();
    EXPECT_DOUBLE_EQ(game::GameMode::Current()->Economy().EarningsMod(), 1.5) << "what its level gives now";
    Do(R"(remote shop_upgrade_levels {"track":[{"Value":-5,"PriceBase":1,"PriceUnit":1}]})");
    RestartGame();
    EXPECT_NEAR(game::GameMode::Current()->Economy().EarningsMod(), 1.1, 1e-6);
    EXPECT_EQ(log::TakeLines().size(), 1u) << "the log must name what was refused";
}

TEST_F(Buying, DiscountsAreShownWhereverCarsAreSold)
{
    SetCoins(2597);
    Buy("MainButtons/Tune");
    Buy("Content/3/PurchaseButton");
    Do("run 30");
    Buy("Content/3/Claim");
    EXPECT_DOUBLE_EQ(Coins(), 97);
    EXPECT_EQ(Text("MainButtons/Buy/Price"), "97");
    Do("back");
    Do("run 1");
    Buy("MainButtons/Buy");
    EXPECT_DOUBLE_EQ(Coins(), 0) << "neither more nor less";
}

TEST_F(Buying, AnotherModeSellsAtItsOwnPrices)
{
    Buy("MainButtons/Buy");
    Do("mode event");
    Do("run 5");
    EXPECT_EQ(Text("MainButtons/Buy/Price"), "100");
    Buy("MainButtons/Buy");
    EXPECT_DOUBLE_EQ(Coins(), 900) << "events have money of their own";
    Do("mode cars");
    Do("run 5");
    EXPECT_EQ(Text("MainButtons/Buy/Price"), "107");
}

} // namespace played
