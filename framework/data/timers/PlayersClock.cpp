#include "framework/data/timers/PlayersClock.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/base/DateTime.h"
#include "engine/core/Time.h"

namespace velk
{
namespace
{

constexpr int64_t MaxAbsence = 30 * TimeSpan::TicksPerDay;  // a longer one may be a corrected date
constexpr int64_t MinJumpToSave = TimeSpan::TicksPerSecond; // smaller ones needn't be saved at once

} // namespace

void PlayersClock::Describe(TypeBuilder<PlayersClock>& type)
{
    type.Field("device", &PlayersClock::_device)
        .Field("ahead", &PlayersClock::_ahead)
        .Field("wrongBy", &PlayersClock::_legacyAhead);
}

void PlayersClock::OnLoaded()
{
    for (int64_t* ticks : {&_device, &_ahead, &_legacyAhead})
        *ticks = std::clamp<int64_t>(*ticks, 0, DateTime::MaxTicks / 3); // their sum must fit, too
    _ahead += std::exchange(_legacyAhead, 0);
}

bool PlayersClock::Update()
{
    const int64_t device = Time::UtcNow().Ticks();
    const int64_t passed = _device == 0 ? 0 : device - _device;
    const bool isCorrected = passed > MaxAbsence && passed > _ahead / 2; // corrections are rarely exact
    if (passed < 0)
        _ahead = std::min(_ahead - passed, DateTime::MaxTicks);
    else if (isCorrected)
        _ahead -= std::min(passed, _ahead);
    _device = device;
    return std::abs(passed) >= MinJumpToSave;
}

int64_t PlayersClock::Ticks() const
{
    return std::min(_device + _ahead, DateTime::MaxTicks);
}

} // namespace velk
