#pragma once

#include "game/shell/mode/GameMode.h"

namespace game
{

class AGameModeSkin;

// The context of the window that announces a new unit.
struct NewUnitDiscoveredContext
{
    int NewUnitLevel = 1;
    Ref<AGameModeSkin> GameModeSkin;
    Ref<game::Economy> Economy;
};

} // namespace game
