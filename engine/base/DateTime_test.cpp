#include <cmath>

#include <gtest/gtest.h>

#include "engine/base/DateTime.h"

namespace engine
{
namespace
{

using namespace std::chrono_literals;

TEST(TimeSpanTest, ConstantFormatRoundTrips)
{
    struct
    {
        TimeSpan Span;
        const char* Text;
    } const cases[] = {
        {TimeSpan::Of(1, 2, 3, 4), "1.02:03:04"},
        {30s, "00:00:30"},
        {-TimeSpan(90min), "-01:30:00"},
        {5ms, "00:00:00.0050000"},
        {TimeSpan::Min(), "-10675199.02:48:05.4775808"},
        {TimeSpan::Max(), "10675199.02:48:05.4775807"},
    };
    for (const auto& [span, text] : cases)
    {
        EXPECT_EQ(span.ToText(), text);
        EXPECT_EQ(TimeSpan::Parse(text), span) << text;
    }
    EXPECT_EQ(TimeSpan::Parse(" 2 "), TimeSpan(48h));
    EXPECT_EQ(TimeSpan::Parse("7:30"), TimeSpan(7h + 30min));
    for (const char* nonsense :
         {"", "-", "abc", "24:00:00", "1:60", "1:2:3:4", "1.", "1:", "1:2:3.", "99999999999"})
        EXPECT_FALSE(TimeSpan::Parse(nonsense)) << nonsense;
}

TEST(TimeSpanTest, SecondsRoundToMillisecondsAndOverflowIsRefused)
{
    EXPECT_EQ(TimeSpan::FromSeconds(59.9996), TimeSpan(60s));
    EXPECT_EQ(TimeSpan::FromSeconds(-0.0005), TimeSpan(-1ms));
    EXPECT_THROW(TimeSpan::FromSeconds(std::nan("")), ArgumentError);
    EXPECT_THROW(TimeSpan::FromDays(1e300), OverflowError);
    EXPECT_THROW(TimeSpan::Max() + TimeSpan(1), OverflowError);
    EXPECT_THROW(-TimeSpan::Min(), OverflowError);
}

TEST(DateTimeTest, CalendarDaysConvertBothWays)
{
    struct
    {
        int Year, Month, Day;
        int64_t Days; // since 0001-01-01
    } const cases[] = {
        {1, 1, 1, 0},           {1970, 1, 1, 719162},    {2000, 2, 29, 730178},
        {2024, 12, 31, 739250}, {9999, 12, 31, 3652058},
    };
    for (const auto& expected : cases)
    {
        const auto time = DateTime::Of(expected.Year, expected.Month, expected.Day, 23, 59, 58);
        EXPECT_EQ(time.Date().Ticks(), expected.Days * TimeSpan::TicksPerDay);
        EXPECT_EQ(time.Year(), expected.Year);
        EXPECT_EQ(time.Month(), expected.Month);
        EXPECT_EQ(time.Day(), expected.Day);
        EXPECT_EQ(time.Second(), 58);
    }
    EXPECT_THROW(DateTime::Of(2023, 2, 29), ArgumentOutOfRange);
    EXPECT_THROW(DateTime::Of(2023, 1, 1, 24), ArgumentOutOfRange);
    EXPECT_THROW(DateTime::Max() + TimeSpan(1), ArgumentOutOfRange);
}

TEST(DateTimeTest, TextsWithATimeZoneAreReadAsLocalTime)
{
    const TimeSpan offset = 2h;
    const auto utc = DateTime::Of(2024, 5, 1, 10, 0, 0, DateTimeKind::Utc);
    const auto local = DateTime::Of(2024, 5, 1, 12, 0, 0, DateTimeKind::Local);
    const auto plain = DateTime::Of(2024, 5, 1, 10);

    EXPECT_EQ(utc.ToText(offset), "2024-05-01T10:00:00.0000000Z");
    EXPECT_EQ(local.ToText(offset), "2024-05-01T12:00:00.0000000+02:00");
    EXPECT_EQ((plain + TimeSpan(1)).ToText(offset), "2024-05-01T10:00:00.0000001");

    for (const char* text :
         {"2024-05-01T10:00:00.0000000Z", "2024-05-01T12:00:00+02:00", "2024-05-01 06:30-0330"})
    {
        const auto read = DateTime::Parse(text, offset);
        ASSERT_TRUE(read) << text;
        EXPECT_EQ(*read, local);
        EXPECT_EQ(read->Kind(), DateTimeKind::Local);
    }
    for (const char* text : {"2024-05-01T10:00:00", "2024-05-01 10:00", "05/01/2024 10:00:00"})
    {
        const auto read = DateTime::Parse(text, offset);
        ASSERT_TRUE(read) << text;
        EXPECT_EQ(*read, plain);
        EXPECT_EQ(read->Kind(), DateTimeKind::Unspecified);
    }
    for (const char* nonsense :
         {"", "soon", "2024", "2024-13-01", "2024-05-01T", "2024-05-01T10:00:00+", "0-0-0"})
        EXPECT_FALSE(DateTime::Parse(nonsense, offset)) << nonsense;
}

} // namespace
} // namespace engine
