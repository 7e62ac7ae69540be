#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "framework/data/currency/CurrencyAmount.h"

using namespace velk;
using testing::ElementsAre;

TEST(CurrencyID, EveryCurrencyHasItsOwnSaveID)
{
    for (int i = 1; i <= int(CurrencyID::UpgradeTokens); ++i)
        EXPECT_EQ(CurrencyUtils::SaveIDtoID(CurrencyUtils::IDToSaveID(CurrencyID(i))), CurrencyID(i));
    EXPECT_EQ(CurrencyUtils::SaveIDtoID("Coin"), CurrencyID::Coins);
    EXPECT_EQ(CurrencyUtils::SaveIDtoID("of another version"), CurrencyID::Undefined);
    EXPECT_EQ(CurrencyUtils::IDToSaveID(CurrencyID::Undefined), "");
}

TEST(CurrencyAmount, AmountsOfOneCurrencyAreMerged)
{
    std::vector<CurrencyAmount> amounts;
    CurrencyAmount::AddCurrencyAmount(amounts, {CurrencyID::Coins, 3});
    CurrencyAmount::AddCurrencyAmount(amounts, {CurrencyID::Coins, 4});
    CurrencyAmount::AddCurrencyAmount(amounts, {CurrencyID::XP, 0});
    CurrencyAmount::AddCurrencyAmount(amounts, {CurrencyID::Coins, -1});
    EXPECT_THAT(amounts, ElementsAre(CurrencyAmount{CurrencyID::Coins, 7}));
    EXPECT_EQ((5.0 * amounts[0]).ToCustomString(), "Coins:35");
}
