#include <cmath>
#include <limits>

#include <gmock/gmock.h>

#include "engine/ui/Texture.h"
#include "framework/core/helpers/BlurHelper.h"
#include "framework/core/helpers/DateTimeHelper.h"
#include "framework/core/helpers/FormatHelper.h"
#include "framework/core/helpers/MathHelper.h"

namespace velk
{
namespace
{

using MathHelper::RoundingMode;
using testing::UnorderedElementsAre;

TEST(DateTimeHelperTest, FormatsDurationsInEachStyle)
{
    const auto day = TimeSpan::Of(1, 2, 3, 4);
    struct
    {
        TimeSpan Span;
        TimeDisplayFormat Format;
        const char* Divider;
        const char* Text;
    } const cases[] = {
        {day, TimeDisplayFormat::Full, ":", "01d:02h:03m:04"},
        {-day, TimeDisplayFormat::Full, ":", "-01d:-02h:-03m:-04"},
        {TimeSpan::Of(1, 0, 5, 0), TimeDisplayFormat::RelevantValues, " ", "1d 5m"},
        {TimeSpan::FromSeconds(3661), TimeDisplayFormat::RelevantValues, " ", "1h 1m 1s"},
        {TimeSpan::FromSeconds(0.4), TimeDisplayFormat::RelevantValues, " ", ""},
        {TimeSpan::FromSeconds(0), TimeDisplayFormat::HighestTwo, "", "0s"},
        {TimeSpan::FromSeconds(59), TimeDisplayFormat::HighestTwo, "", "59s"},
        {TimeSpan::FromSeconds(61), TimeDisplayFormat::HighestTwo, "", "1m01s"},
        {TimeSpan::FromSeconds(3600), TimeDisplayFormat::HighestTwo, " ", "1h 00m"},
        {TimeSpan::FromSeconds(90'000), TimeDisplayFormat::HighestTwo, "", "1d01h"},
        {day, TimeDisplayFormat::HighestOne, "", "1d"},
        {TimeSpan::FromSeconds(187), TimeDisplayFormat::Digital, "ignored", "03:07"},
        {TimeSpan::Of(1, 0, 5, 3), TimeDisplayFormat::Digital, "", "01:05:03"},
        {TimeSpan::FromSeconds(59.9996), TimeDisplayFormat::Digital, "", "01:00"},
        {-day, TimeDisplayFormat::Digital, "", "00:00"},
    };
    for (const auto& [span, format, divider, text] : cases)
        EXPECT_EQ(DateTimeHelper::ToFormattedString(span, format, divider), text);
    EXPECT_THROW(DateTimeHelper::ToFormattedString(day, TimeDisplayFormat(5), ""), ArgumentOutOfRange);
    EXPECT_EQ(DateTimeHelper::TimeToIntervalDigital(7385., ""), "020305");

    EXPECT_EQ(DateTimeHelper::FormatTimeIntervalDigital(3725), "01:02:05");
    EXPECT_EQ(DateTimeHelper::FormatTimeIntervalDigital(65), "01:05");
    EXPECT_EQ(DateTimeHelper::FormatTimeIntervalDigital(360'000), "100:00:00");
    EXPECT_EQ(DateTimeHelper::FormatTimeIntervalDigital(-1), "00:00");
}

TEST(DateTimeHelperTest, EpochTimesConvertBothWays)
{
    const auto time = DateTime::Of(2024, 5, 1, 10, 0, 0, DateTimeKind::Local);
    EXPECT_EQ(DateTimeHelper::ToEpochTime(time), 1'714'557'600'000);
    EXPECT_EQ(DateTimeHelper::FromEpochTime(1'714'557'600'000), time);
}

TEST(FormatHelperTest, GroupsDigitsBeforeTheDecimalPoint)
{
    EXPECT_EQ(FormatHelper::FormatLargeNumber(999), "999");
    EXPECT_EQ(FormatHelper::FormatLargeNumber(1000), "1,000");
    EXPECT_EQ(FormatHelper::FormatLargeNumber(-123'456), "-123,456");
    EXPECT_EQ(FormatHelper::FormatLargeNumber(1234.5f), "1,234.5");
    EXPECT_EQ(FormatHelper::FormatLargeNumber(1234567., 0), "1,234,567");
    EXPECT_EQ(FormatHelper::FormatLargeNumber(1234567., 2), "1,234,567.00");
    EXPECT_EQ(FormatHelper::FormatLargeNumber(1234.5678, 2), "1,234.5678");
    EXPECT_EQ(FormatHelper::FormatLargeNumber(1.5e20, 1), "1.5E+20");
}

TEST(MathHelperTest, RoundingFunctionsTreatHalvesDifferently)
{
    EXPECT_EQ(MathHelper::Round(2.5, RoundingMode::Nearest), 2);
    EXPECT_EQ(MathHelper::Round(-3.5, RoundingMode::Nearest), -4);
    EXPECT_EQ(MathHelper::Round(2.1, RoundingMode::Ceil), 3);
    EXPECT_EQ(MathHelper::RoundToInt(-2.1f, RoundingMode::Floor), -3);
    EXPECT_EQ(MathHelper::MultiplyAndRound(5, 0.5f, RoundingMode::Nearest), 2);
    EXPECT_THROW(MathHelper::RoundToInt(3e9, RoundingMode::Floor), OverflowError);
    EXPECT_THROW(MathHelper::Round(1., RoundingMode(3)), ArgumentOutOfRange);

    EXPECT_EQ(MathHelper::RoundToNearest(15, 10), 20);
    EXPECT_EQ(MathHelper::RoundToNearest(14, 10), 10);
    EXPECT_THROW(MathHelper::RoundToNearest(14, 5), ArgumentOutOfRange);

    struct
    {
        double Value;
        int Digits;
        double Rounded;
    } const cases[] = {{123, 2, 120},     {125, 2, 130}, {1234, 2, 1200}, {1250, 2, 1300},
                       {-1250, 2, -1300}, {15.5, 3, 16}, {9.5, 2, 10},    {6.5, 2, 6}};
    for (const auto& [value, digits, rounded] : cases)
        EXPECT_EQ(MathHelper::RoundToXLeadingDigits(value, digits, RoundingMode::Nearest), rounded) << value;
}

TEST(MathHelperTest, RemaindersAndAnglesWrapAround)
{
    EXPECT_EQ(MathHelper::PositiveModulo(-1, 5), 4);
    EXPECT_EQ(MathHelper::PositiveModulo(std::numeric_limits<int>::min(), -1), 0);
    EXPECT_EQ(MathHelper::PositiveModulo(7, 0), 7);
    EXPECT_EQ(MathHelper::PositiveModulo(-7.5f, 5.f), 2.5f);

    EXPECT_EQ(MathHelper::LimitAngle(200, 300, 60), 300);
    EXPECT_EQ(MathHelper::LimitAngle(100, 300, 60), 60);
    EXPECT_EQ(MathHelper::LimitAngle(10, 300, 60), 10);
    EXPECT_TRUE(MathHelper::IsOutsideAngle(100, 300, 60));
    EXPECT_FALSE(MathHelper::IsOutsideAngle(350, 300, 60));
    EXPECT_EQ(MathHelper::Atan2Normalize(0), 360);
    EXPECT_EQ(MathHelper::Atan2Normalize(-90), 90);
}

TEST(MathHelperTest, CountsDigitsBeforeTheDecimalPoint)
{
    EXPECT_EQ(MathHelper::CountDigits(1000), 4);
    EXPECT_EQ(MathHelper::CountDigits(-99.9), 2);
    EXPECT_EQ(MathHelper::CountDigits(0.5), 0);
    EXPECT_EQ(MathHelper::CountDigits(0), std::numeric_limits<int>::min());
}

TEST(MathHelperTest, BatchFilterChecksEachItemOnce)
{
    std::vector<int> list{1, 2, 3, 4, 5, 6};
    int asked = 0;
    MathHelper::BatchListFilter(list, [&](int item) { return ++asked, item % 2 == 0; });

    EXPECT_THAT(list, UnorderedElementsAre(2, 4, 6));
    EXPECT_EQ(asked, 6);
}

TEST(BlurHelperTest, PicturesNeverDrawnCanBeBlurredToo)
{
    const std::vector<uint8_t> pixels(3 * 2 * 4, 200);
    EXPECT_EQ(BlurHelper::Blur(Texture::FromPixels({3, 2}, pixels), 1, 2)->Size(), glm::ivec2(3, 2));
}

TEST(BlurHelperTest, EachPixelBecomesTheMeanOfItsNeighbours)
{
    // One column of four pixels: red, green and blue 0, 0, 90, 30; the edges repeat.
    std::vector<uint8_t> pixels;
    for (const uint8_t value : {0, 0, 90, 30})
        pixels.insert(pixels.end(), {value, value, value, 0});

    const auto blurred = BlurHelper::OneDimensialBlur(pixels, {1, 4}, 1, false);
    std::vector<int> reds;
    for (size_t at = 0; at < blurred.size(); at += 4)
        reds.push_back(blurred[at]);
    EXPECT_THAT(reds, testing::ElementsAre(0, 30, 40, 50));
    EXPECT_EQ(blurred[3], 255);
    EXPECT_EQ(BlurHelper::OneDimensialBlur(pixels, {4, 1}, 1, true), blurred);
}

} // namespace
} // namespace velk
