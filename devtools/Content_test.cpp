#include <gtest/gtest.h>

#include "devtools/GameRun.h"
#include "engine/content/ContentCheck.h"

namespace devtools
{

TEST(Content, HoldsNoMistake)
{
    Arguments arguments;
    arguments.Drive = true;
    GameRun game(arguments);
    game.StartEmpty();
    for (const std::string& mistake : engine::CheckContent())
        ADD_FAILURE() << mistake;
}

} // namespace devtools
