#include "engine/base/TimeSpan.h"

#include <cmath>

#include <fmt/format.h>

#include "engine/base/TimeText.h"

namespace engine
{
namespace
{

// Ticks are added with the sign already applied, so that the smallest span can be read back.
bool AddUnits(int64_t& ticks, int64_t count, int64_t unit, bool isNegative)
{
    int64_t product = 0;
    return !__builtin_mul_overflow(isNegative ? -count : count, unit, &product) &&
           !__builtin_add_overflow(ticks, product, &ticks);
}

} // namespace

TimeSpan TimeSpan::Of(int64_t days, int64_t hours, int64_t minutes, int64_t seconds, int64_t milliseconds)
{
    int64_t ticks = 0;
    const bool fits =
        AddUnits(ticks, days, TicksPerDay, false) && AddUnits(ticks, hours, TicksPerHour, false) &&
        AddUnits(ticks, minutes, TicksPerMinute, false) && AddUnits(ticks, seconds, TicksPerSecond, false) &&
        AddUnits(ticks, milliseconds, TicksPerMillisecond, false);
    if (!fits)
        throw OverflowError("The time is out of range");
    return TimeSpan(ticks);
}

TimeSpan TimeSpan::FromUnits(double value, int millisecondsPerUnit)
{
    if (std::isnan(value))
        throw ArgumentError("A time span cannot be NaN");
    constexpr double MaxMilliseconds =
        static_cast<double>(std::numeric_limits<int64_t>::max() / TicksPerMillisecond);
    const double milliseconds = std::round(value * millisecondsPerUnit);
    if (std::fabs(milliseconds) > MaxMilliseconds)
        throw OverflowError("The time is out of range");
    return TimeSpan(static_cast<int64_t>(milliseconds) * TicksPerMillisecond);
}

std::string TimeSpan::ToText() const
{
    std::string text = _ticks < 0 ? "-" : "";
    if (Days() != 0)
        text += fmt::format("{}.", std::abs(Days()));
    text += fmt::format("{:02}:{:02}:{:02}", std::abs(Hours()), std::abs(Minutes()), std::abs(Seconds()));
    if (const auto fraction = std::abs(_ticks % TicksPerSecond); fraction != 0)
        text += fmt::format(".{:07}", fraction);
    return text;
}

std::optional<TimeSpan> TimeSpan::Parse(std::string_view text)
{
    TimeTextReader reader(text);
    const bool isNegative = reader.Take('-');
    int64_t ticks = 0;
    auto first = reader.Number(8);
    if (!first)
        return std::nullopt;
    const bool isDaysOnly = reader.AtEnd();
    const bool hasDays = isDaysOnly || reader.Take('.');
    if (hasDays && !AddUnits(ticks, *first, TicksPerDay, isNegative))
        return std::nullopt;
    if (isDaysOnly)
        return TimeSpan(ticks);

    const auto hours = hasDays ? reader.Number(2) : first;
    if (!hours || !reader.Take(':'))
        return std::nullopt;
    const auto minutes = reader.Number(2);
    const auto seconds = reader.Take(':') ? reader.Number(2) : 0;
    const auto fraction = reader.Fraction();
    const bool isComplete = minutes && seconds && fraction && reader.AtEnd();
    if (!isComplete || *hours > 23 || *minutes > 59 || *seconds > 59)
        return std::nullopt;

    const bool fits = AddUnits(ticks, *hours, TicksPerHour, isNegative) &&
                      AddUnits(ticks, *minutes, TicksPerMinute, isNegative) &&
                      AddUnits(ticks, *seconds, TicksPerSecond, isNegative) &&
                      AddUnits(ticks, *fraction, 1, isNegative);
    return fits ? std::optional(TimeSpan(ticks)) : std::nullopt;
}

} // namespace engine
