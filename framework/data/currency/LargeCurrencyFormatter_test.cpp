#include <limits>

#include <gtest/gtest.h>

#include "framework/data/currency/LargeCurrencyFormatter.h"

namespace velk
{
namespace
{

TEST(LargeCurrencyFormatterTest, AmountsShrinkToAFewDigitsAndASuffix)
{
    constexpr double Million = 1e6;
    struct
    {
        double Amount;
        double Threshold;
        const char* Text;
    } const cases[] = {
        {999'999, Million, "999,999"},
        {1'000'000, Million, "1,000K"},
        {1'234'567, Million, "1,235K"},
        {1'000'500, Million, "1,000K"}, // halves round to the even neighbour
        {1'001'500, Million, "1,002K"},
        {999'999'999, Million, "1,000M"}, // rounds to the threshold, so it is divided once more
        {2.5e15, Million, "2,500T"},
        {1e18, Million, "1,000AA"},
        {-5e9, Million, "-5,000,000,000"},
        {std::numeric_limits<double>::max(), Million, "179,769DS"},
        {999, 1000, "999"},
        {1000, 1000, "1.0K"},
        {2500, 1000, "2.5K"},
        {10'500, 1000, "10K"},
        {11'500, 1000, "12K"},
        {9499, 1000, "9.5K"},
        {9500, 1000, "10K"},
        {999'500, 1000, "1.0M"},
        {std::numeric_limits<double>::infinity(), 1000, "Infinity"},
        {5000, 0, "5,000"},
    };
    for (const auto& [amount, threshold, text] : cases)
        EXPECT_EQ(LargeCurrencyFormatter::Convert(amount, threshold), text);
    EXPECT_EQ(LargeCurrencyFormatter::ConvertTools(1500), "1.5K");
}

TEST(LargeCurrencyFormatterTest, BalancesRoundDownAndPricesRoundUp)
{
    struct
    {
        double Amount;
        const char *Purse, *Price;
    } const cases[] = {
        {97.02, "97", "98"},
        {999'999.5, "999,999", "1,000K"},
        {1'499'999, "1,499K", "1,500K"},
        {1'500'000, "1,500K", "1,500K"},
        {999'999'999, "999,999K", "1,000M"},
        {1.2345e27, "1,234AD", "1,235AD"},
        {160e12 * 0.81, "129,600B", "129,600B"}, // slightly more in floating point
        {160e12 * 0.82, "131,200B", "131,200B"}, // slightly less in floating point
    };
    using namespace LargeCurrencyFormatter;
    for (const auto& [amount, purse, price] : cases)
    {
        EXPECT_EQ(Convert(RoundDown(amount), AbbreviationThreshold), purse);
        EXPECT_EQ(Convert(RoundUp(amount), AbbreviationThreshold), price);
    }
    EXPECT_EQ(RoundUp(std::numeric_limits<double>::infinity()), std::numeric_limits<double>::infinity());
}

} // namespace
} // namespace velk
