#pragma once

#include <vector>

#include "engine/base/DateTime.h"
#include "framework/core/Engine.h"

namespace velk::TimerUtils
{

// Seconds until the UTC clock next shows that hour, 0 at that very moment. 24 is the end of the day.
double GetExpirationDurationForUtcHour(int hour);

// Until the next of these hours of the UTC day: the first in the list that lies above the present hour, else
// its first one tomorrow. At the hour itself it has passed already.
double SecondsToNextHour(const std::vector<int>& hours);

// From 1970 on. The result says nothing about its zone.
DateTime DateTimeFromTimestampInSeconds(double seconds);
DateTime DateTimeFromTimestampInMilliseconds(double milliseconds);
DateTime DateTimeFromTimestamp(TimeSpan span);

int64_t GetTimeStampUTCForNow(); // whole seconds since 1970

} // namespace velk::TimerUtils
