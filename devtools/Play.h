#pragma once

#include "devtools/GameRun.h"

namespace devtools
{

// The game in a window, until it quits. Gives the program's exit code.
int Play(GameRun& game, const Arguments& arguments);

} // namespace devtools
