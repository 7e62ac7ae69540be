#pragma once

#include "game/shell/mode/GameMode.h"

// The tools use the game's names without a prefix.
namespace devtools
{
using namespace game;

constexpr const char* StillLoadingMessage = "the game is still loading; try \"run 3\" first";

// Null while the mode is changing or the game is loading.
Ref<GameMode> PlayedMode();
GameMode& RequirePlayedMode(); // for commands: throws if there is none

} // namespace devtools
