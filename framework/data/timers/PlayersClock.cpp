#include "framework/data/timers/PlayersClock.h"

#include <algorithm>

#include "engine/base/DateTime.h"
#include "engine/core/Time.h"

namespace velk
{
namespace
{

// Who has played that long since may have had a wrong date by mistake, and isn't to wait for it for years.
constexpr int64_t PlayUntilForgiven = 4 * TimeSpan::TicksPerHour;
constexpr int64_t SmallestLeap = TimeSpan::TicksPerSecond; // smaller ones needn't be saved at once

} // namespace

void PlayersClock::Describe(TypeBuilder<PlayersClock>& type)
{
    type.Field("device", &PlayersClock::_device)
        .Field("ahead", &PlayersClock::_ahead)
        .Field("absences", &PlayersClock::_absences)
        .Field("owed", &PlayersClock::_owed)
        .Field("forgivenAt", &PlayersClock::_forgivenAt);
}

void PlayersClock::LimitDamage()
{
    for (int64_t* part : {&_device, &_ahead, &_absences, &_owed, &_forgivenAt})
        *part = std::clamp<int64_t>(*part, 0, DateTime::MaxTicks);
}

bool PlayersClock::Look()
{
    const int64_t device = Time::UtcNow().Ticks();
    const auto realtime = int64_t(Time::RealtimeSinceStartup() * double(TimeSpan::TicksPerSecond));
    const int64_t played = _realtime < 0 ? 0 : std::max<int64_t>(0, realtime - _realtime);
    const int64_t leap = _device == 0 ? 0 : device - _device - played;
    leap < 0 ? GoBack(-leap) : GoForward(leap);
    _device = device;
    _realtime = realtime;
    if (Ticks() >= _forgivenAt) // until then only playing moves it on
        _owed = 0;
    return std::abs(leap) >= SmallestLeap;
}

void PlayersClock::GoForward(int64_t ticks)
{
    const int64_t known = std::min(ticks, _owed);
    _ahead -= known;
    _owed -= known;
    _absences = std::min(_absences + ticks, DateTime::MaxTicks);
}

void PlayersClock::GoBack(int64_t ticks)
{
    if (_owed == 0)
        _forgivenAt = Ticks() + PlayUntilForgiven;
    const int64_t undone = std::min(ticks, _absences);
    _ahead = std::min(_ahead + ticks, DateTime::MaxTicks);
    _owed += undone;
    _absences -= undone;
}

int64_t PlayersClock::Ticks() const
{
    return std::clamp<int64_t>(_device + _ahead, 0, DateTime::MaxTicks);
}

} // namespace velk
