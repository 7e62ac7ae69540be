#pragma once

#include "game/shell/mode/GameMode.h"

// The tools speak the game's language without a prefix.
namespace devtools
{
using namespace game;

constexpr const char* StillLoads = "the game still loads; \"run 3\" lets it";

// None while the mode changes or the game still loads.
Ref<GameMode> PlayedMode();
GameMode& NeedPlayedMode(); // for commands: throws when there is none

} // namespace devtools
