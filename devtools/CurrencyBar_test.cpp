#include "devtools/PlayedGame.h"

namespace devtools
{
namespace
{

class CurrencyBar : public PlayedGame
{
protected:
    std::string Shown(const std::string& currency)
    {
        return Do("text CurrencyBar/Items/" + currency)["text"].As<std::string>();
    }
};

} // namespace

TEST_F(CurrencyBar, AGainCountsWhenItLandsAndASpendAtOnce)
{
    EXPECT_EQ(Shown("Primary"), "1,000");
    Do("give Coins 500");
    Do("run 0.5");
    EXPECT_EQ(Shown("Primary"), "1,000");
    EXPECT_EQ(Coins(), 1500);
    Do("tap MainButtons/Buy"); // for 100, while the coins fly
    EXPECT_EQ(Shown("Primary"), "900");
    Do("run 1");
    EXPECT_EQ(Shown("Primary"), "1,400");
    Do("run 5");
    EXPECT_EQ(Shown("Primary"), "1,400");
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

TEST_F(CurrencyBar, ALapPaysWithoutAFlight)
{
    Do("unit 1");
    Do("drag slot:0 track");
    Do("run 2.3");
    EXPECT_EQ(Shown("Primary"), "1,031");
}

} // namespace devtools
