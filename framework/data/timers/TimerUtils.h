#pragma once

#include <vector>

#include "engine/base/DateTime.h"
#include "framework/core/Engine.h"

namespace velk::TimerUtils
{

// Seconds until the UTC clock next shows that hour, 0 at that very moment. 24 is the end of the day.
double GetExpirationDurationForUtcHour(int hour);

// Seconds until the next of these UTC hours, today or tomorrow. An hour that has begun counts as passed.
double SecondsToNextHour(const std::vector<int>& hours);

// Counted from 1970. The result has no time zone.
DateTime DateTimeFromTimestampInSeconds(double seconds);
DateTime DateTimeFromTimestampInMilliseconds(double milliseconds);
DateTime DateTimeFromTimestamp(TimeSpan span);

int64_t GetTimeStampUTCForNow(); // whole seconds since 1970

} // namespace velk::TimerUtils
