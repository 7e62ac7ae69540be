#include "devtools/PlayedGame.h"

namespace devtools
{
namespace
{

// The board and the track.
class BoardGame : public PlayedGame
{
};

} // namespace

TEST_F(BoardGame, TwoEqualCarsMergeAndStayMergedAfterAKill)
{
    for (int level : {1, 1, 2})
        Do("unit " + std::to_string(level));
    Do("drag slot:0 slot:1");
    EXPECT_EQ(Board(), "- 2 2 - ");
    EXPECT_EQ(Do("state")["xp"].As<int>(), 2); // for level 1, not for the new level 2
    Do("run 1");
    Do("restart kill");
    Do(R"(until {"screen": "Main"} 10)");
    EXPECT_EQ(Board(), "- 2 2 - ");
}

TEST_F(BoardGame, ACarOnTheRoadPaysEachLapAndComesHomeByATap)
{
    Do("unit 1");
    const double before = Coins();
    Do("drag slot:0 track");
    EXPECT_EQ(Board(), "1* - - - ");
    // 4 coins a second, 7.75 s a lap; it starts half a lap before the line at double speed.
    Do("run 1.8");
    EXPECT_EQ(Coins(), before);
    Do("run 0.5");
    EXPECT_DOUBLE_EQ(Coins(), before + 31);
    Do("run 7.75");
    EXPECT_DOUBLE_EQ(Coins(), before + 62);
    Do("tap slot:0");
    EXPECT_EQ(Board(), "1 - - - ");
}

TEST_F(BoardGame, DifferentCarsSwapAndAnEmptySlotTakesOne)
{
    Do("remote merge_tolerance_angle 0");
    Do("remote allow_send_to_earn_tolerance_assist false");
    Do("restart");
    Do(R"(until {"screen": "Main"} 10)");
    Do("run 1");
    Do("unit 1");
    Do("unit 3");
    Do("drag slot:0 slot:1");
    EXPECT_EQ(Board(), "3 1 - - ");
    Do("drag slot:0 slot:3");
    EXPECT_EQ(Board(), "- 1 - 3 ");
}

TEST_F(BoardGame, CratesComeWhileThereIsRoomAndOpenByThemselves)
{
    Do("run 21");
    EXPECT_EQ(Board(), "1b - - - ");
    Do("run 10");
    EXPECT_EQ(Board(), "1 - - - ");
    Do("run 120");
    EXPECT_EQ(Do("state")["slots"].Size(), 4u);
    EXPECT_EQ(Board().find('-'), std::string::npos);
}

TEST_F(BoardGame, AnOldCarIsSoldForAHundredthOfItsPrice)
{
    Do("unit 1");
    Do("unit 2");
    const double before = Coins();
    Do("drag slot:0 bin");
    EXPECT_EQ(Board(), "- 2 - - ");
    EXPECT_DOUBLE_EQ(Coins(), before + 1); // of 100
}

} // namespace devtools
