#pragma once

#include <optional>

#include "framework/data/timers/ITimerManager.h"

namespace velk
{

// The timer behind an id as a controller or listener knows it.
struct FollowedTimer
{
    TimerState State = TimerState::Undefined;
    Ref<TimerInfoSO> Info;

    // How it stands with the service now. `isForced` falls when the timer was only found by this look. None:
    // there is no service.
    std::optional<TimerState> Look(const std::string& id, bool& isForced);

    // Is the service's event about it, or about a timer that takes its place?
    bool Takes(const std::string& id, TimerRefreshEvent event, const Ref<TimerInfoSO>& timer);
};

} // namespace velk
