#pragma once

#include <string>
#include <string_view>

#include "engine/base/DateTime.h"
#include "framework/core/Engine.h"

namespace velk
{

enum class TimeDisplayFormat
{
    Full,           // 01d:02h:03m:04
    RelevantValues, // 1d 5m
    HighestTwo,     // 1d02h
    HighestOne,     // 1d
    Digital         // 02:03:07
};

// Formats every duration that players see. The divider is placed between the units; seconds are first rounded
// to milliseconds.
namespace DateTimeHelper
{

std::string TimeSpanToString(TimeSpan span, std::string_view divider);
std::string TimeToString(float seconds, std::string_view divider);
std::string TicksToString(int64_t ticks, std::string_view divider);

// Leaves out units that are zero; empty below one second.
std::string TimeSpanToStringRelevantValues(TimeSpan span, std::string_view divider);
std::string TimeToStringRelevantValues(double seconds, std::string_view divider);
std::string TicksToStringRelevantValues(int64_t ticks, std::string_view divider);

std::string TimeSpanToStringHighest2(TimeSpan span, std::string_view divider);
std::string TimeToStringHighest2(double seconds, std::string_view divider);
std::string TicksToStringHighest2(int64_t ticks, std::string_view divider);

std::string TimeSpanToStringHighestOne(TimeSpan span, std::string_view divider = {});
std::string TimeToStringHighestOne(double seconds, std::string_view divider = {});
std::string TicksToStringHighestOne(int64_t ticks, std::string_view divider = {});

// "00:00" for zero or less.
std::string TimeSpanToIntervalDigital(TimeSpan span, std::string_view divider);
std::string TimeToIntervalDigital(double seconds, std::string_view divider);
std::string TimeToIntervalDigital(int64_t ticks, std::string_view divider);

// The digital format always uses ":".
std::string ToFormattedString(TimeSpan span, TimeDisplayFormat format, std::string_view divider);

// "03:07" or "02:03:07"; hours can exceed 23.
std::string FormatTimeIntervalDigital(float seconds);

// Infinite if the moment is in the future: the clock was set back, so the real time since then is unknown.
double SecondsSince(DateTime moment, DateTime now);

// Milliseconds since 1970. The `DateTimeKind` is neither read nor set.
int64_t ToEpochTime(DateTime time);
DateTime FromEpochTime(int64_t milliseconds);

} // namespace DateTimeHelper
} // namespace velk
