#pragma once

#include "devtools/GameRun.h"

namespace devtools
{

// The game in a window, until it quits. Gives the program's exit code.
int Play(GameRun& game, const Arguments& arguments);

// By the commands on standard input. Answers are all that standard output gets, a line for each.
int Drive(GameRun& game);

} // namespace devtools
