#pragma once

#include <optional>

#include "framework/data/timers/ITimerManager.h"

namespace velk
{

// The timer behind an id, as a controller or listener last saw it.
struct FollowedTimer
{
    TimerState State = TimerState::Undefined;
    Ref<TimerInfoSO> Info;

    // The timer's state in the service now. Clears `isForced` if only this call has found the timer. Empty if
    // there is no service.
    std::optional<TimerState> FindState(const std::string& id, bool& isForced);

    // Returns true if the service's event is about this timer, or about one that takes its place, which is
    // followed from then on.
    bool AcceptEvent(const std::string& id, TimerRefreshEvent event, const Ref<TimerInfoSO>& timer);
};

} // namespace velk
