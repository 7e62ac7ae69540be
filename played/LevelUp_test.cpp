#include "framework/core/sequence/Sequencer.h"
#include "game/model/economy/EconomyDefinition.h"
#include "game/model/events/BoxEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "played/PlayedGame.h"

namespace played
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

TEST_F(LevelUp, FollowsAnotherWindowWithoutFlickering)
{
    Do("unit AutoMerge");
    Do("run 1");
    Do("tap QuestsButton"); // once the prize was seen, the button shows a number
    Do("run 1");
    Do("back");
    Do("run 1");
    Do("tap MainButtons/AutoMerge");
    Do("tap MainButtons/Shop");
    Do("run 1");
    Do("give XP 30");
    Do("run 1.5");
    Do("back");
    for (int frame = 0; Do("state")["windows"].Write() != R"(["LevelUp"])"; ++frame)
    {
        ASSERT_LT(frame, 30);
        EXPECT_TRUE(_driver.FindObject("QuestsButton/Badge").IsActive()) << frame;
        EXPECT_FALSE(_driver.FindObject("AutoMerge/Time").IsActive()) << frame;
        _driver.Frame();
    }
}

TEST_F(LevelUp, WaitsUntilTheHeldCarIsDropped)
{
    Do("unit 1");
    Do("press slot:0");
    Do("move slot:3");
    Do("give XP 30");
    Do("run 4");
    EXPECT_EQ(Do("state")["windows"].Size(), 0u);
    Do("lift");
    Do("press slot:3"); // quick players hold the next one at once
    Do("run 1");
    EXPECT_EQ(Do("state")["windows"].Size(), 0u);
    Do("lift");
    Do(R"(until {"windows": ["LevelUp"]} 1)");
    EXPECT_FALSE(Do("state")["slots"][3].IsNull());
}

// It would cover the new level, which often comes when a video closes.
TEST_F(LevelUp, WaitsUntilARewardHasPoppedUp)
{
    Do("give XP 30");
    Do("run 0.5");
    game::MergerGame::EventAggregator()->Trigger(game::EventGoldenBoxGained(4));
    Do(R"(until {"windows": ["LevelUp"]} 5)");
    EXPECT_FALSE(_driver.FindObject("PopUps/GoldenBoxes").IsActive());
}

TEST_F(LevelUp, LeavesTimeToPlayAfterANewCar)
{
    Do("unit 3");
    Do("unit 3");
    Do("give XP 29"); // the merge brings the second level
    Do("drag slot:0 slot:1");
    Do(R"(until {"windows": ["NewUnitDiscovered"]} 3)");
    Do("run 4");
    Do("tap NewUnitDiscovered/Hero/Continue");
    Do(R"(until {"windows": []} 3)");
    Do("run 7");
    EXPECT_EQ(Do("state")["windows"].Size(), 0u);
    Do(R"(until {"windows": ["LevelUp"]} 3)");
}

TEST_F(LevelUp, IsCelebratedInItsOwnModeOnlyAndPaidOnce)
{
    velk::AGame::Service<velk::ISequencer>()->Append([] {}, 12, "pop_ups");
    Do("give XP 30"); // the second level
    Do("run 2");      // its celebration waits
    for (const char* mode : {"event", "cars"})
    {
        Do(std::string("mode ") + mode);
        Do("run 4");
    }
    Do(R"(until {"windows": ["LevelUp"]} 10)");
    Do("run 1");
    Do("tap LevelUp/Hero/Continue");
    Do("run 5");
    EXPECT_EQ(Do("state")["windows"].Size(), 0u);
    EXPECT_EQ(Coins(), 1440);
}

TEST_F(LevelUp, CountsExperienceInTheModeThatEarnedIt)
{
    Do("mode event");
    Do("run 4");
    Do("give XP 15"); // of 16
    Do("mode cars");
    Do("run 4");
    Do("unit 4");
    Do("unit 4");
    Do("drag slot:0 slot:1");
    Do("run 0.3");
    Do("mode event");
    Do("run 6");
    EXPECT_EQ(Do("state")["windows"].Size(), 0u);
    EXPECT_EQ(Do("state")["playerLevel"].As<int>(), 1);
}

TEST_F(LevelUp, ClosesWhenTheModeChanges)
{
    Do("give XP 30");
    Do(R"(until {"windows": ["LevelUp"]} 4)");
    Do("mode event");
    Do("run 6");
    EXPECT_EQ(Do("state")["windows"].Size(), 0u);
    EXPECT_EQ(Coins(), 1000); // paid when it is celebrated again
    Do("give XP 50");
    Do(R"(until {"windows": ["LevelUp"]} 5)");
}

TEST_F(LevelUp, ContinuesBeyondTheLastDefinedLevel)
{
    game::GameMode::Current()->Definition()->EconomyDefinition->UserDefinitions.resize(2);
    Do("give XP 60");
    for (const char* level : {"2", "3"})
    {
        Do(R"(until {"windows": ["LevelUp"]} 4)");
        Do("run 1");
        EXPECT_EQ(Do("text LevelUp/Hero/Shield/Level")["text"].As<std::string>(), level);
        Do("tap LevelUp/Hero/Continue");
        Do("run 0.4");
    }
}

} // namespace played
