#include "devtools/PlayedGame.h"
#include "framework/core/sequence/Sequencer.h"

namespace devtools
{
namespace
{

class LevelUp : public PlayedGame
{
};

} // namespace

TEST_F(LevelUp, WaitsItsTurnAmongThePopUps)
{
    velk::AGame::Service<velk::ISequencer>()->Append([] {}, 4, "pop_ups");
    Do("give XP 50"); // the second and the third level
    Do("run 3");
    EXPECT_EQ(Do("state")["windows"].Size(), 0u);
    for (const char* coins : {"1440", "2408"})
    {
        Do(R"(until {"windows": ["LevelUp"]} 4)");
        Do("run 1");
        Do("tap LevelUp/Hero/Continue");
        Do("run 0.4");
        EXPECT_EQ(Coins(), std::stod(coins));
    }
}

} // namespace devtools
