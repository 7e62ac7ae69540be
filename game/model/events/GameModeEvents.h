#pragma once

#include "framework/core/EventAggregator.h"
#include "game/Framework.h"

namespace game
{

// The game changes to another mode: at the start, and when the player sees the new one.
struct EventGameModeTransition : IEvent
{
    explicit EventGameModeTransition(bool finished) : Finished(finished) {}
    bool Finished;
};

} // namespace game
