#include "framework/data/currency/Currency.h"
#include "game/economy_ui/currency/DynamicCurrencyOverlayItem.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/windows/WindowControllerExtended.h"
#include "game/shell/windows/WindowExtensions.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

class CurrencyBar : public PlayedGame
{
protected:
    std::string Shown(const std::string& currency)
    {
        return Do("text Safe/Items/" + currency)["text"].As<std::string>();
    }
};

} // namespace

TEST_F(CurrencyBar, GainsShowWhenTheyLandAndSpendingAtOnce)
{
    EXPECT_EQ(Shown("Primary"), "1,000");
    Do("give Coins 500");
    Do("run 0.5");
    EXPECT_EQ(Shown("Primary"), "1,000");
    EXPECT_EQ(Coins(), 1500);
    Do("tap MainButtons/Buy"); // costs 100, while the coins are flying
    EXPECT_EQ(Shown("Primary"), "900");
    Do("run 1");
    EXPECT_EQ(Shown("Primary"), "1,400");
    Do("run 5");
    EXPECT_EQ(Shown("Primary"), "1,400");
}

TEST_F(CurrencyBar, MillionsAreRoundedDown)
{
    velk::Currency::Instance()->SetCurrency(velk::CurrencyID::Coins, 1'499'999);
    Do("run 2");
    EXPECT_EQ(Shown("Primary"), "1,499K") << "a car for 1,500K isn't sold for it";
}

TEST_F(CurrencyBar, EachCurrencyFliesInItsOwnBatch)
{
    Do("give Coins 10"); // 8 coins: the first five bring 2 each
    Do("give Diamonds 3");
    Do("give Coins 10");
    Do("run 1.1");
    EXPECT_EQ(Shown("Primary"), "1,010");
    EXPECT_EQ(Shown("Rare"), "20");
    Do("run 1");
    EXPECT_EQ(Shown("Rare"), "23");
    EXPECT_EQ(Shown("Primary"), "1,010");
    Do("run 1");
    EXPECT_EQ(Shown("Primary"), "1,020");
}

TEST_F(CurrencyBar, LapPaymentsAppearWithoutFlyingCoins)
{
    Do("unit 1");
    Do("drag slot:0 track");
    Do("run 2.3");
    EXPECT_EQ(Shown("Primary"), "1,031");
}

TEST_F(CurrencyBar, SingleIconsArriveOneAfterTheOther)
{
    velk::Currency::Instance()->GetCurrencyDefinition(velk::CurrencyID::Coins)->FlyInType =
        velk::CurrencyFlyInType::Single;
    for (int i = 0; i < 3; ++i)
        Do("give Coins 100");
    for (const char* shown : {"1,000", "1,100", "1,200", "1,300"})
    {
        Do("run 0.5"); // each flies for 0.75 s and starts 0.5 s after the one before
        EXPECT_EQ(Shown("Primary"), shown);
    }
    Do("run 5");
    EXPECT_EQ(Shown("Primary"), "1,300");
}

TEST_F(CurrencyBar, GainsWaitForAWindowThatSuspendsThem)
{
    Do("tap MainButtons/Shop");
    Do("run 1");
    Scenes::FindComponent<game::WindowControllerExtended>()->SuspendCurrencyFlyIns = true;
    Do("give Coins 100");
    Do("run 3");
    EXPECT_EQ(Shown("Primary"), "1,000");
    Do("back");
    Do("run 2");
    EXPECT_EQ(Shown("Primary"), "1,100");
}

TEST_F(CurrencyBar, StaysHiddenDuringAModeChangeDespiteGains)
{
    using Item = game::DynamicCurrencyOverlayItem;
    Do("mode event food");
    Do("run 0.7");
    Do("give Diamonds 3");
    Do("run 0.2");
    EXPECT_EQ(_driver.FindObject("Safe/Items/Rare").Get<Item>()->CurrentState(), Item::State::Hidden);
    Do("run 4");
    EXPECT_EQ(Shown("Rare"), "23");
}

TEST_F(CurrencyBar, ThePlusNextToDiamondsOpensTheShop)
{
    auto plusOf = [&](const std::string& currency) {
        const Json parts = Do("tree Safe/Items/" + currency + "/Pill 1")["children"];
        for (size_t i = 0; i < parts.Size(); ++i)
            if (const auto name = parts[i].As<std::string>(); name.starts_with("Plus"))
                return name;
        return std::string("none");
    };
    EXPECT_EQ(plusOf("Primary"), "Plus (off)");
    Do("tap Rare/Pill/Plus");
    Do(R"(until {"windows": ["Shop"]} 2)");
    EXPECT_EQ(plusOf("Rare"), "Plus (off)"); // no second shop above the first
    Do("run 1");
    Do("back");
    Do("run 1");
    EXPECT_EQ(plusOf("Rare"), "Plus");
}

TEST_F(CurrencyBar, AmountsHideShortlyAfterTheLastCoinsStartFlying)
{
    using Item = game::DynamicCurrencyOverlayItem;
    const Item& coins = *_driver.FindObject("Safe/Items/Primary").Get<Item>();
    auto leavesAfter = [&](double seconds) {
        game::MergerGame::WindowExt()->SetWindowCurrencies(std::nullopt);
        _driver.Run(seconds - 0.05);
        EXPECT_EQ(coins.CurrentState(), Item::State::HideTimeOut);
        _driver.Run(0.1);
        EXPECT_EQ(coins.CurrentState(), Item::State::Hiding);
        _driver.Run(1);
        EXPECT_EQ(coins.CurrentState(), Item::State::Hidden);
    };
    leavesAfter(0.6); // time for the next window to ask for it
    game::MergerGame::WindowExt()->SetWindowCurrencies({{game::GameModeCurrencyID::Primary}});
    _driver.Run(1);
    Do("give Coins 8");
    Do("run 0.5");
    leavesAfter(1.5);
    Do("give Coins 8"); // it comes back for them
    Do("run 1");
    EXPECT_EQ(coins.CurrentState(), Item::State::HideTimeOut);
}

TEST_F(CurrencyBar, RotatingAmountsContinueFromTheShownValue)
{
    SceneObject& object = SceneObject::New("Rotating");
    auto& amount = object.Add<game::CurrencyControllerRotating>();
    amount.SetCurrencyID(game::GameModeCurrencyID::Primary);
    auto lands = [](double coins) {
        velk::Currency::Instance()->AddCurrencyDisplayValue(velk::CurrencyID::Coins, coins);
    };
    lands(1000);
    _driver.Run(0.25);
    const double reached = amount.Amount();
    EXPECT_GT(reached, 1500);
    EXPECT_LT(reached, 1900);
    lands(1000);
    _driver.Frame();
    EXPECT_GE(amount.Amount(), reached);
    EXPECT_LT(amount.Amount(), 2000);
    _driver.Run(0.6);
    EXPECT_EQ(amount.Amount(), 3000);
    Destroy(&object);
    velk::Currency::Instance()->RefreshAllDisplayValues();
}

} // namespace played
