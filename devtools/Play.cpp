#include "devtools/Play.h"

#include <cstdio>

namespace devtools
{

int Play(GameRun& game, const Arguments& arguments)
{
    std::fprintf(stderr, "merger: no window yet; use --drive (size %d x %d)\n", arguments.Size.x,
                 arguments.Size.y);
    return game.IsRunning();
}

} // namespace devtools
