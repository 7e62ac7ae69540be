#include "engine/base/DateTime.h"

#include <algorithm>
#include <chrono>
#include <cmath>

#include <fmt/format.h>

#include "engine/base/TimeText.h"

namespace engine
{
namespace
{

constexpr int MaxYear = 9999;
constexpr int64_t UnixEpochDay = DateTime::UnixEpoch().Ticks() / TimeSpan::TicksPerDay;

std::chrono::sys_days SysDays(DateTime time)
{
    return std::chrono::sys_days(std::chrono::days(time.Ticks() / TimeSpan::TicksPerDay - UnixEpochDay));
}

std::chrono::year_month_day Calendar(DateTime time)
{
    return SysDays(time);
}

std::optional<int64_t> TicksOfDay(int year, int month, int day)
{
    const std::chrono::year_month_day date(std::chrono::year(year),
                                           std::chrono::month(static_cast<unsigned>(month)),
                                           std::chrono::day(static_cast<unsigned>(day)));
    if (year < 1 || year > MaxYear || !date.ok())
        return std::nullopt;
    return (std::chrono::sys_days(date).time_since_epoch().count() + UnixEpochDay) * TimeSpan::TicksPerDay;
}

std::optional<int64_t> TicksOfTime(int64_t hour, int64_t minute, int64_t second)
{
    const auto isBelow = [](int64_t value, int64_t limit) { return value >= 0 && value < limit; };
    if (!isBelow(hour, 24) || !isBelow(minute, 60) || !isBelow(second, 60))
        return std::nullopt;
    return hour * TimeSpan::TicksPerHour + minute * TimeSpan::TicksPerMinute +
           second * TimeSpan::TicksPerSecond;
}

DateTime Shifted(DateTime time, int64_t ticks, DateTimeKind kind)
{
    return DateTime(std::clamp<int64_t>(time.Ticks() + ticks, 0, DateTime::MaxTicks), kind);
}

// "2024-05-01" or "05/01/2024"
std::optional<int64_t> ReadDay(TimeTextReader& reader)
{
    const auto first = reader.Number(4);
    const bool startsWithMonth = reader.Take('/');
    if (!first || (!startsWithMonth && !reader.Take('-')))
        return std::nullopt;
    const auto second = reader.Number(2);
    if (!second || !reader.Take(startsWithMonth ? '/' : '-'))
        return std::nullopt;
    const auto third = reader.Number(startsWithMonth ? 4 : 2);
    if (!third)
        return std::nullopt;
    const auto toInt = [](std::optional<int64_t> value) { return static_cast<int>(*value); };
    return startsWithMonth ? TicksOfDay(toInt(third), toInt(first), toInt(second))
                           : TicksOfDay(toInt(first), toInt(second), toInt(third));
}

// "10:00", "10:00:00" or "10:00:00.5"
std::optional<int64_t> ReadTime(TimeTextReader& reader)
{
    const auto hour = reader.Number(2);
    if (!hour || !reader.Take(':'))
        return std::nullopt;
    const auto minute = reader.Number(2);
    const auto second = reader.Take(':') ? reader.Number(2) : 0;
    const auto fraction = reader.Fraction();
    if (!minute || !second || !fraction)
        return std::nullopt;
    const auto time = TicksOfTime(*hour, *minute, *second);
    return time ? std::optional(*time + *fraction) : std::nullopt;
}

// "Z", "+02:00" or "-0330"
std::optional<int64_t> ReadZone(TimeTextReader& reader)
{
    if (reader.Take('Z') || reader.Take('z'))
        return 0;
    const bool isWest = reader.Take('-');
    if (!isWest && !reader.Take('+'))
        return std::nullopt;
    auto hour = reader.Number(4);
    if (!hour)
        return std::nullopt;
    auto minute = reader.Take(':') ? reader.Number(2) : 0;
    if (*hour > 99)
    {
        minute = *hour % 100;
        hour = *hour / 100;
    }
    const auto offset = minute ? TicksOfTime(*hour, *minute, 0) : std::nullopt;
    return offset ? std::optional(isWest ? -*offset : *offset) : std::nullopt;
}

} // namespace

DateTime DateTime::Of(int year, int month, int day, int hour, int minute, int second, DateTimeKind kind)
{
    const auto date = TicksOfDay(year, month, day);
    const auto time = TicksOfTime(hour, minute, second);
    if (!date || !time)
        throw ArgumentOutOfRange("date",
                                 fmt::format("{}-{}-{} {}:{}:{}", year, month, day, hour, minute, second));
    return DateTime(*date + *time, kind);
}

int DateTime::Year() const
{
    return static_cast<int>(Calendar(*this).year());
}

int DateTime::Month() const
{
    return static_cast<int>(static_cast<unsigned>(Calendar(*this).month()));
}

int DateTime::Day() const
{
    return static_cast<int>(static_cast<unsigned>(Calendar(*this).day()));
}

std::string DateTime::ToText(TimeSpan localOffset) const
{
    const auto date = Calendar(*this);
    auto text = fmt::format("{:04}-{:02}-{:02}T{:02}:{:02}:{:02}.{:07}", static_cast<int>(date.year()),
                            static_cast<unsigned>(date.month()), static_cast<unsigned>(date.day()), Hour(),
                            Minute(), Second(), _ticks % TimeSpan::TicksPerSecond);
    if (_kind == DateTimeKind::Utc)
        text += 'Z';
    if (_kind == DateTimeKind::Local)
        text += fmt::format("{}{:02}:{:02}", localOffset < TimeSpan() ? '-' : '+',
                            std::abs(localOffset.Hours()), std::abs(localOffset.Minutes()));
    return text;
}

std::optional<DateTime> DateTime::Parse(std::string_view text, TimeSpan localOffset)
{
    TimeTextReader reader(text);
    const auto day = ReadDay(reader);
    if (!day)
        return std::nullopt;
    if (reader.AtEnd())
        return DateTime(*day);
    const auto time = reader.Take('T') || reader.Take(' ') ? ReadTime(reader) : std::nullopt;
    if (!time)
        return std::nullopt;
    const DateTime read(*day + *time);
    if (reader.AtEnd())
        return read;
    const auto zone = ReadZone(reader);
    if (!zone || !reader.AtEnd())
        return std::nullopt;
    return Shifted(read, localOffset.Ticks() - *zone, DateTimeKind::Local);
}

} // namespace engine
