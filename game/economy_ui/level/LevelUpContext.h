#pragma once

#include "game/shell/mode/GameMode.h"

namespace game
{

struct LevelUpContext
{
    int Level = 1;
    Ref<game::GameMode> GameMode;
};

} // namespace game
