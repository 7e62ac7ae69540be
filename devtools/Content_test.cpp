#include <gtest/gtest.h>

#include "devtools/ContentRules.h"
#include "devtools/GameRun.h"

namespace devtools
{

TEST(Content, HoldsNoMistake)
{
    Arguments arguments;
    arguments.Drive = true;
    GameRun game(arguments);
    game.StartEmpty();
    for (const std::string& mistake : FindContentMistakes())
        ADD_FAILURE() << mistake;
}

} // namespace devtools
