#pragma once

#include "game/shell/mode/GameMode.h"

namespace game
{

struct LevelUpContext
{
    int Level = 1;
    Ref<game::GameMode> GameMode;
    Ref<game::GameModeDefinition> GameModeDefinition; // which the mode may have left by the time
};

} // namespace game
