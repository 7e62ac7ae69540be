#pragma once

#include "game/shell/mode/GameMode.h"

namespace game
{

class AGameModeSkin;

// What the window that announces a new unit is told.
struct NewUnitDiscoveredContext
{
    int NewUnitLevel = 1;
    Ref<AGameModeSkin> GameModeSkin;
    Ref<game::Economy> Economy;
};

} // namespace game
