#pragma once

#include <chrono>
#include <compare>
#include <cstdint>
#include <limits>
#include <optional>
#include <string>
#include <string_view>

#include "engine/base/Errors.h"

namespace engine
{

// A length of time in ticks of 100 ns. Arithmetic that leaves the range throws OverflowError.
class TimeSpan
{
public:
    static constexpr int64_t TicksPerMillisecond = 10'000;
    static constexpr int64_t TicksPerSecond = 1000 * TicksPerMillisecond;
    static constexpr int64_t TicksPerMinute = 60 * TicksPerSecond;
    static constexpr int64_t TicksPerHour = 60 * TicksPerMinute;
    static constexpr int64_t TicksPerDay = 24 * TicksPerHour;

    constexpr TimeSpan() = default;
    constexpr explicit TimeSpan(int64_t ticks) : _ticks(ticks) {}
    template <class T, class Unit>
    constexpr TimeSpan(std::chrono::duration<T, Unit> time) // 30s, 5min
        : _ticks(
              std::chrono::duration_cast<std::chrono::duration<int64_t, std::ratio<1, TicksPerSecond>>>(time)
                  .count())
    {
    }
    static TimeSpan Of(int64_t days, int64_t hours, int64_t minutes, int64_t seconds,
                       int64_t milliseconds = 0);
    static constexpr TimeSpan Min() { return TimeSpan(std::numeric_limits<int64_t>::min()); }
    static constexpr TimeSpan Max() { return TimeSpan(std::numeric_limits<int64_t>::max()); }

    // Rounded to whole milliseconds, halves away from zero. NaN throws ArgumentError.
    static TimeSpan FromMilliseconds(double value) { return FromUnits(value, 1); }
    static TimeSpan FromSeconds(double value) { return FromUnits(value, 1000); }
    static TimeSpan FromMinutes(double value) { return FromUnits(value, 60'000); }
    static TimeSpan FromHours(double value) { return FromUnits(value, 3'600'000); }
    static TimeSpan FromDays(double value) { return FromUnits(value, 86'400'000); }

    constexpr int64_t Ticks() const { return _ticks; }

    // The parts of "1.02:03:04.005"; all are negative or zero in a negative span.
    constexpr int Days() const { return static_cast<int>(_ticks / TicksPerDay); }
    constexpr int Hours() const { return static_cast<int>(_ticks / TicksPerHour % 24); }
    constexpr int Minutes() const { return static_cast<int>(_ticks / TicksPerMinute % 60); }
    constexpr int Seconds() const { return static_cast<int>(_ticks / TicksPerSecond % 60); }
    constexpr int Milliseconds() const { return static_cast<int>(_ticks / TicksPerMillisecond % 1000); }

    constexpr double TotalSeconds() const { return In(TicksPerSecond); }

    // "[-][d.]hh:mm:ss[.fffffff]"
    std::string ToText() const;
    // Reads that form, also without seconds, and a single number as days. Empty for anything else.
    static std::optional<TimeSpan> Parse(std::string_view text);

    friend constexpr auto operator<=>(TimeSpan, TimeSpan) = default;
    friend constexpr TimeSpan operator+(TimeSpan a, TimeSpan b)
    {
        return TimeSpan(CheckedAdd(a._ticks, b._ticks));
    }
    friend constexpr TimeSpan operator-(TimeSpan a, TimeSpan b)
    {
        return TimeSpan(CheckedSubtract(a._ticks, b._ticks));
    }
    constexpr TimeSpan operator-() const { return TimeSpan() - *this; }
    constexpr TimeSpan& operator+=(TimeSpan other) { return *this = *this + other; }
    constexpr TimeSpan& operator-=(TimeSpan other) { return *this = *this - other; }

    static constexpr int64_t CheckedAdd(int64_t a, int64_t b)
    {
        int64_t sum = 0;
        if (__builtin_add_overflow(a, b, &sum))
            throw OverflowError("The time is out of range");
        return sum;
    }

    static constexpr int64_t CheckedSubtract(int64_t a, int64_t b)
    {
        int64_t difference = 0;
        if (__builtin_sub_overflow(a, b, &difference))
            throw OverflowError("The time is out of range");
        return difference;
    }

private:
    constexpr double In(int64_t unit) const
    {
        return static_cast<double>(_ticks) / static_cast<double>(unit);
    }

    static TimeSpan FromUnits(double value, int millisecondsPerUnit);

    int64_t _ticks = 0;
};

} // namespace engine
