#pragma once

#include "devtools/GameRun.h"

namespace devtools
{

// Plays the game in a window until it quits. Returns the program's exit code.
int Play(GameRun& game, const Arguments& arguments);

// Plays by commands from standard input. Standard output gets nothing but the answers, one line each.
int Drive(GameRun& game);

} // namespace devtools
