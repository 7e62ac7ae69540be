#pragma once

#include "engine/base/DateTime.h"
#include "framework/core/Engine.h"

namespace velk::TimerUtils
{

// Seconds until the UTC clock next shows that hour, 0 at that very moment. 24 is the end of the day.
double GetExpirationDurationForUtcHour(int hour);

// From 1970 on. The result says nothing about its zone.
DateTime DateTimeFromTimestampInSeconds(double seconds);
DateTime DateTimeFromTimestampInMilliseconds(double milliseconds);
DateTime DateTimeFromTimestamp(TimeSpan span);

int64_t GetTimeStampUTCForNow(); // whole seconds since 1970

} // namespace velk::TimerUtils
