#pragma once

#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "engine/base/TimeSpan.h"

namespace engine
{

enum class DateTimeKind
{
    Unspecified,
    Utc,
    Local
};

// A date and time, in ticks of 100 ns since 0001-01-01. It knows whether it is UTC or local time, but
// comparing and subtracting use the ticks alone: convert both sides to the same kind first. The offset of
// local time comes from the clock, never from the machine.
class DateTime
{
public:
    static constexpr int64_t MaxTicks = 3'155'378'975'999'999'999; // 9999-12-31 23:59:59.9999999

    constexpr DateTime() = default;
    constexpr explicit DateTime(int64_t ticks, DateTimeKind kind = DateTimeKind::Unspecified)
        : _ticks(ticks), _kind(kind)
    {
        if (ticks < 0 || ticks > MaxTicks)
            throw ArgumentOutOfRange("ticks");
    }
    // Throws ArgumentOutOfRange for a day or time that doesn't exist.
    static DateTime Of(int year, int month, int day, int hour = 0, int minute = 0, int second = 0,
                       DateTimeKind kind = DateTimeKind::Unspecified);
    static constexpr DateTime Min() { return DateTime(); }
    static constexpr DateTime Max() { return DateTime(MaxTicks); }
    static constexpr DateTime UnixEpoch() { return DateTime(621'355'968'000'000'000, DateTimeKind::Utc); }

    constexpr int64_t Ticks() const { return _ticks; }
    constexpr DateTimeKind Kind() const { return _kind; }

    int Year() const;
    int Month() const; // from 1
    int Day() const;   // from 1
    int Hour() const { return TimeOfDay().Hours(); }
    int Minute() const { return TimeOfDay().Minutes(); }
    int Second() const { return TimeOfDay().Seconds(); }
    constexpr TimeSpan TimeOfDay() const { return TimeSpan(_ticks % TimeSpan::TicksPerDay); }
    constexpr DateTime Date() const { return DateTime(_ticks - TimeOfDay().Ticks(), _kind); }

    constexpr DateTime WithKind(DateTimeKind kind) const { return DateTime(_ticks, kind); }

    // "2024-05-01T10:00:00.0000000", then "Z" for UTC, the offset for local time.
    std::string ToText(TimeSpan localOffset) const;
    // Reads that form and "05/01/2024 10:00:00", also without time, seconds or fraction. A text that names
    // its zone gives local time, any other an unspecified one. Empty if the text isn't a date.
    static std::optional<DateTime> Parse(std::string_view text, TimeSpan localOffset);

    friend constexpr bool operator==(DateTime a, DateTime b) { return a._ticks == b._ticks; }
    friend constexpr auto operator<=>(DateTime a, DateTime b) { return a._ticks <=> b._ticks; }
    // Throws ArgumentOutOfRange if the result lies beyond the calendar.
    friend constexpr DateTime operator+(DateTime a, TimeSpan b)
    {
        return DateTime(TimeSpan::CheckedAdd(a._ticks, b.Ticks()), a._kind);
    }
    friend constexpr DateTime operator-(DateTime a, TimeSpan b)
    {
        return DateTime(TimeSpan::CheckedSubtract(a._ticks, b.Ticks()), a._kind);
    }
    friend constexpr TimeSpan operator-(DateTime a, DateTime b) { return TimeSpan(a._ticks - b._ticks); }
    constexpr DateTime& operator+=(TimeSpan time) { return *this = *this + time; }
    constexpr DateTime& operator-=(TimeSpan time) { return *this = *this - time; }

private:
    int64_t _ticks = 0;
    DateTimeKind _kind = DateTimeKind::Unspecified;
};

} // namespace engine
