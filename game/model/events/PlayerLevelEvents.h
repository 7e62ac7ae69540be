#pragma once

#include "framework/core/EventAggregator.h"
#include "game/Framework.h"

namespace game
{

// The display of the player's level shows a new one.
struct EventProfileLvlIncreased : IEvent
{
    explicit EventProfileLvlIncreased(int newLevel) : NewLevel(newLevel) {}
    int NewLevel;
};

struct EventPlayerProfileLevelUpClosing : IEvent
{
    explicit EventPlayerProfileLevelUpClosing(int level) : Level(level) {}
    int Level;
};

} // namespace game
