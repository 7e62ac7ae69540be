#include "framework/data/timers/TimerUtils.h"

#include <algorithm>

#include "engine/core/Time.h"
#include "framework/core/helpers/MathHelper.h"

namespace velk::TimerUtils
{
namespace
{

constexpr int HoursPerDay = 24;

} // namespace

double GetExpirationDurationForUtcHour(int hour)
{
    const TimeSpan timeOfDay = Time::UtcNow().TimeOfDay();
    TimeSpan left = TimeSpan::FromHours(std::clamp(hour, 0, HoursPerDay)) - timeOfDay;
    if (left < TimeSpan())
        left += TimeSpan::FromHours(HoursPerDay);
    return left.TotalSeconds();
}

double SecondsToNextHour(const std::vector<int>& hours)
{
    if (hours.empty())
        throw ArgumentError("hours");
    const TimeSpan timeOfDay = Time::UtcNow().TimeOfDay();
    int next = HoursPerDay; // counted from the start of the current hour
    for (const int hour : hours)
        next = std::min(
            next, MathHelper::PositiveModulo(hour % HoursPerDay - timeOfDay.Hours() - 1, HoursPerDay) + 1);
    return (TimeSpan::FromHours(timeOfDay.Hours() + next) - timeOfDay).TotalSeconds();
}

DateTime DateTimeFromTimestampInSeconds(double seconds)
{
    return DateTimeFromTimestamp(TimeSpan::FromSeconds(seconds));
}

DateTime DateTimeFromTimestampInMilliseconds(double milliseconds)
{
    return DateTimeFromTimestamp(TimeSpan::FromMilliseconds(milliseconds));
}

DateTime DateTimeFromTimestamp(TimeSpan span)
{
    return DateTime::UnixEpoch().WithKind(DateTimeKind::Unspecified) + span;
}

int64_t GetTimeStampUTCForNow()
{
    return (Time::UtcNow() - DateTime::UnixEpoch()).Ticks() / TimeSpan::TicksPerSecond;
}

} // namespace velk::TimerUtils
