#pragma once

#include "framework/core/EventAggregator.h"
#include "game/Framework.h"

namespace game
{

// The game changes to another mode. Sent at the start of the change, and when the player sees the new mode.
struct EventGameModeTransition : IEvent
{
    explicit EventGameModeTransition(bool finished) : Finished(finished) {}
    bool Finished;
};

} // namespace game
