#include "framework/core/helpers/DateTimeHelper.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include <fmt/format.h>

namespace velk::DateTimeHelper
{
namespace
{

// At least two digits, with a minus in front if negative.
std::string TwoDigits(int value)
{
    return fmt::format("{}{:02}", value < 0 ? "-" : "", std::abs(value));
}

constexpr DateTime Epoch = DateTime::UnixEpoch().WithKind(DateTimeKind::Unspecified);

} // namespace

std::string TimeSpanToString(TimeSpan span, std::string_view divider)
{
    return fmt::format("{}d{}{}h{}{}m{}{}", TwoDigits(span.Days()), divider, TwoDigits(span.Hours()), divider,
                       TwoDigits(span.Minutes()), divider, TwoDigits(span.Seconds()));
}

std::string TimeToString(float seconds, std::string_view divider)
{
    return TimeSpanToString(TimeSpan::FromSeconds(static_cast<double>(seconds)), divider);
}

std::string TicksToString(int64_t ticks, std::string_view divider)
{
    return TimeSpanToString(TimeSpan(ticks), divider);
}

std::string TimeSpanToStringRelevantValues(TimeSpan span, std::string_view divider)
{
    std::string text;
    const auto add = [&](int value, char unit) {
        if (value <= 0)
            return;
        if (!text.empty())
            text += divider;
        text += std::to_string(value) + unit;
    };
    add(span.Days(), 'd');
    add(span.Hours(), 'h');
    add(span.Minutes(), 'm');
    add(span.Seconds(), 's');
    return text;
}

std::string TimeToStringRelevantValues(double seconds, std::string_view divider)
{
    return TimeSpanToStringRelevantValues(TimeSpan::FromSeconds(seconds), divider);
}

std::string TicksToStringRelevantValues(int64_t ticks, std::string_view divider)
{
    return TimeSpanToStringRelevantValues(TimeSpan(ticks), divider);
}

std::string TimeSpanToStringHighest2(TimeSpan span, std::string_view divider)
{
    if (span.Days() > 0)
        return fmt::format("{}d{}{:02}h", span.Days(), divider, span.Hours());
    if (span.Hours() > 0)
        return fmt::format("{}h{}{:02}m", span.Hours(), divider, span.Minutes());
    if (span.Minutes() > 0)
        return fmt::format("{}m{}{:02}s", span.Minutes(), divider, span.Seconds());
    return fmt::format("{}s", span.Seconds());
}

std::string TimeToStringHighest2(double seconds, std::string_view divider)
{
    return TimeSpanToStringHighest2(TimeSpan::FromSeconds(seconds), divider);
}

std::string TicksToStringHighest2(int64_t ticks, std::string_view divider)
{
    return TimeSpanToStringHighest2(TimeSpan(ticks), divider);
}

std::string TimeSpanToStringHighestOne(TimeSpan span, std::string_view)
{
    if (span.Days() > 0)
        return fmt::format("{}d", span.Days());
    if (span.Hours() > 0)
        return fmt::format("{}h", span.Hours());
    if (span.Minutes() > 0)
        return fmt::format("{}m", span.Minutes());
    return fmt::format("{}s", span.Seconds());
}

std::string TimeToStringHighestOne(double seconds, std::string_view divider)
{
    return TimeSpanToStringHighestOne(TimeSpan::FromSeconds(seconds), divider);
}

std::string TicksToStringHighestOne(int64_t ticks, std::string_view divider)
{
    return TimeSpanToStringHighestOne(TimeSpan(ticks), divider);
}

std::string TimeSpanToIntervalDigital(TimeSpan span, std::string_view divider)
{
    if (span <= TimeSpan())
        return "00:00";
    std::string text;
    const auto add = [&](int value) {
        if (!text.empty())
            text += divider;
        text += TwoDigits(value);
    };
    if (span.Days() > 0)
        add(span.Days());
    if (span.Hours() > 0)
        add(span.Hours());
    add(span.Minutes());
    add(span.Seconds());
    return text;
}

std::string TimeToIntervalDigital(double seconds, std::string_view divider)
{
    return TimeSpanToIntervalDigital(TimeSpan::FromSeconds(seconds), divider);
}

std::string TimeToIntervalDigital(int64_t ticks, std::string_view divider)
{
    return TimeSpanToIntervalDigital(TimeSpan(ticks), divider);
}

std::string ToFormattedString(TimeSpan span, TimeDisplayFormat format, std::string_view divider)
{
    switch (format)
    {
    case TimeDisplayFormat::Full:
        return TimeSpanToString(span, divider);
    case TimeDisplayFormat::RelevantValues:
        return TimeSpanToStringRelevantValues(span, divider);
    case TimeDisplayFormat::HighestTwo:
        return TimeSpanToStringHighest2(span, divider);
    case TimeDisplayFormat::HighestOne:
        return TimeSpanToStringHighestOne(span, divider);
    case TimeDisplayFormat::Digital:
        return TimeSpanToIntervalDigital(span, ":");
    }
    throw ArgumentOutOfRange("format", std::to_string(static_cast<int>(format)));
}

std::string FormatTimeIntervalDigital(float seconds)
{
    constexpr float MaxSeconds = 2'000'000'000.f; // seconds that still fit into an int
    if (!(seconds >= 0))
        return "00:00";
    seconds = std::min(seconds, MaxSeconds);
    const int hours = static_cast<int>(seconds) / 3600;
    const int minutes = static_cast<int>(seconds / 60) - hours * 60;
    const int rest = static_cast<int>(seconds - static_cast<float>(minutes * 60 + hours * 3600));
    const auto text = TwoDigits(minutes) + ":" + TwoDigits(rest);
    return hours == 0 ? text : TwoDigits(hours) + ":" + text;
}

double SecondsSince(DateTime moment, DateTime now)
{
    return moment <= now ? (now - moment).TotalSeconds() : std::numeric_limits<double>::infinity();
}

int64_t ToEpochTime(DateTime time)
{
    return (time - Epoch).Ticks() / TimeSpan::TicksPerMillisecond;
}

DateTime FromEpochTime(int64_t milliseconds)
{
    return Epoch + TimeSpan::Of(0, 0, 0, 0, milliseconds);
}

} // namespace velk::DateTimeHelper
