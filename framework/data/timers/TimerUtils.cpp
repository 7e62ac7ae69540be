#include "framework/data/timers/TimerUtils.h"

#include <algorithm>

#include "engine/core/Time.h"

namespace velk::TimerUtils
{

double GetExpirationDurationForUtcHour(int hour)
{
    const TimeSpan timeOfDay = Time::UtcNow().TimeOfDay();
    TimeSpan left = TimeSpan::FromHours(std::clamp(hour, 0, 24)) - timeOfDay;
    if (left < TimeSpan())
        left += TimeSpan::FromHours(24);
    return left.TotalSeconds();
}

double SecondsToNextHour(const std::vector<int>& hours)
{
    if (hours.empty())
        throw ArgumentError("hours");
    const TimeSpan timeOfDay = Time::UtcNow().TimeOfDay();
    const auto next = std::ranges::find_if(hours, [&](int hour) { return hour > timeOfDay.Hours(); });
    const int hour = next == hours.end() ? hours.front() + 24 : *next;
    return (TimeSpan::FromHours(hour) - timeOfDay).TotalSeconds();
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
