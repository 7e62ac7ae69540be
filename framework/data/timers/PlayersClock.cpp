#include "framework/data/timers/PlayersClock.h"

#include <algorithm>

#include "engine/base/DateTime.h"
#include "engine/core/Time.h"

namespace velk
{
namespace
{

constexpr int64_t LongestWait = 25 * TimeSpan::TicksPerHour; // a day, even when summer time ends
constexpr int64_t SmallestLeap = TimeSpan::TicksPerSecond;   // smaller ones needn't be saved at once

} // namespace

void PlayersClock::Describe(TypeBuilder<PlayersClock>& type)
{
    type.Field("device", &PlayersClock::_device)
        .Field("ahead", &PlayersClock::_ahead)
        .Field("wrongBy", &PlayersClock::_wrongBy)
        .Field("absences", &PlayersClock::_absences);
}

void PlayersClock::LimitDamage()
{
    for (int64_t* part : {&_device, &_ahead, &_wrongBy, &_absences})
        *part = std::clamp<int64_t>(*part, 0, DateTime::MaxTicks / 3); // their sum must fit, too
}

bool PlayersClock::Look()
{
    const int64_t device = Time::UtcNow().Ticks();
    const auto realtime = int64_t(Time::RealtimeSinceStartup() * double(TimeSpan::TicksPerSecond));
    const int64_t played = _realtime < 0 ? 0 : std::max<int64_t>(0, realtime - _realtime);
    const int64_t leap = _device == 0 ? 0 : device - _device - played;
    Leap(leap);
    _device = device;
    _realtime = realtime;
    return std::abs(leap) >= SmallestLeap;
}

void PlayersClock::Leap(int64_t ticks)
{
    if (ticks < 0)
    {
        const int64_t undone = ticks < -LongestWait ? 0 : std::min(-ticks, _absences);
        _absences -= undone;
        _ahead += undone;
        _wrongBy = std::min(_wrongBy - ticks - undone, DateTime::MaxTicks);
        return;
    }
    if (_wrongBy > LongestWait && ticks > _wrongBy / 2) // no absence is that long: the date is set right
    {
        const int64_t corrected = std::min(ticks, _wrongBy); // not always to the hour
        _wrongBy -= corrected;
        ticks -= corrected;
    }
    _ahead = std::max<int64_t>(0, _ahead - ticks);
    _absences = std::min(_absences + ticks, LongestWait);
}

int64_t PlayersClock::Ticks() const
{
    return std::clamp<int64_t>(_device + _ahead + _wrongBy, 0, DateTime::MaxTicks);
}

} // namespace velk
