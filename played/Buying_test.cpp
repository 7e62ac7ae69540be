#include "framework/data/currency/Currency.h"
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
    void LeaveCoins(double amount) { Currency::Instance()->SetCurrency(CurrencyID::Coins, amount); }
    void LeaveDiamonds(double amount) { Currency::Instance()->SetCurrency(CurrencyID::Diamonds, amount); }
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

    LeaveCoins(106);
    Do("run 0.1");
    EXPECT_TRUE(_driver.FindObject("MainButtons/Free").IsActive()) << "too poor by one coin";
    LeaveCoins(107);
    Do("run 0.1");
    Buy("MainButtons/Buy");
    EXPECT_EQ(Board(), "1 1 - - ");
    EXPECT_DOUBLE_EQ(Coins(), 0);
}

TEST_F(Buying, AFullBoardCostsNothing)
{
    for (int i = 0; i < 4; ++i)
        Do("unit 1");
    Buy("MainButtons/Buy");
    Buy("MainButtons/BuyForDiamonds"); // of the same level: none of them is worth less
    EXPECT_EQ(Board(), "1 1 1 1 ");
    EXPECT_DOUBLE_EQ(Coins(), 1000);
    EXPECT_DOUBLE_EQ(Diamonds(), 20);
}

TEST_F(Buying, NothingIsThrownAwayForACarThatThePlayerCannotPay)
{
    for (int level : {1, 2, 3, 6})
        Do("unit " + std::to_string(level));
    const std::string price = Text("MainButtons/BuyForDiamonds/Price");
    const std::string level = Text("MainButtons/BuyForDiamonds/Level");
    ASSERT_EQ(level, "Lv. 4");

    LeaveDiamonds(std::stod(price) - 1);
    Buy("MainButtons/BuyForDiamonds");
    EXPECT_EQ(Board(), "1 2 3 6 ");
    LeaveDiamonds(std::stod(price));
    Buy("MainButtons/BuyForDiamonds");
    EXPECT_EQ(Board(), "4 2 3 6 ");
    EXPECT_DOUBLE_EQ(Diamonds(), 0);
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
    StartAgain(); // no row of the shop gives its car for a video
    Do("unit 8"); // 5 and 6 are sold for diamonds
    LeaveDiamonds(1000);
    Buy("MainButtons/Shop");
    for (int i = 0; i < 40 && Do("state")["windows"].Size() < 2; ++i) // half of the times
    {
        for (int slot = 1; slot < 4; ++slot)
            game::GameMode::Current()->SlotContentManager()->RemoveContentFromSlot(
                *game::GameMode::Current()->SlotManager()->Slots().at(size_t(slot)));
        Buy("Content/5/PurchaseButton");
    }
    ASSERT_EQ(Do("state")["windows"].Size(), 2u);
    EXPECT_EQ(Text("Current/Name"), "Poppy");
    const double before = Diamonds();
    Buy("DiamondRewardButton");
    EXPECT_DOUBLE_EQ(Diamonds(), before - 3);
    EXPECT_EQ(Board(), "8 6b - - ");
}

TEST_F(Buying, AnUpgradeTakesEffectWhenItIsClaimed)
{
    Buy("MainButtons/Tune");
    EXPECT_EQ(Text("Content/1/CurrentLevelValue"), "+0%");
    Buy("Content/1/PurchaseButton");
    EXPECT_DOUBLE_EQ(Coins(), 1000) << "too poor";
    LeaveCoins(1600);
    Buy("Content/1/PurchaseButton");
    EXPECT_DOUBLE_EQ(Coins(), 100);
    Do("run 30");
    Buy("Content/1/Claim");
    EXPECT_EQ(Text("Content/1/CurrentLevelValue"), "+10%");
    EXPECT_EQ(Text("Content/1/NextLevelValue"), "+20%");
}

TEST_F(Buying, ADiscountIsSeenWhereverCarsAreSold)
{
    LeaveCoins(2600);
    Buy("MainButtons/Tune");
    Buy("Content/3/PurchaseButton");
    Do("run 30");
    Buy("Content/3/Claim");
    EXPECT_DOUBLE_EQ(Coins(), 100);
    EXPECT_EQ(Text("MainButtons/Buy/Price"), "97");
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
