#include "game/board/hands/AHandController.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

class NewCar : public PlayedGame
{
protected:
    bool IsActive(const std::string& path) { return Do("tree " + path + " 0")["active"].As<bool>(); }
    // Merges on the second slot. Returns whether a hand shows how to continue.
    bool MergeAndAskForHand(int level)
    {
        Do("unit " + std::to_string(level));
        Do("drag slot:0 slot:1");
        Do(R"(until {"windows": ["NewUnitDiscovered"]} 3)");
        Do("run 4");
        const bool hasHand = Scenes::FindObject("CloseHint")->Get<game::AHandController>()->IsRunning();
        Do("tap NewUnitDiscovered/Hero/Continue");
        Do(R"(until {"windows": []} 3)");
        return hasHand;
    }
};

} // namespace

// The window is reused, and must start over each time, even if the player has hurried past the last car.
TEST_F(NewCar, EachIsBuiltAndCelebrated)
{
    Do("unit 3");
    Do("unit 3");
    for (int level : {4, 5})
    {
        Do("drag slot:0 slot:1");
        Do(R"(until {"windows": ["NewUnitDiscovered"]} 3)");
        Do("run 0.3");
        EXPECT_TRUE(IsActive("NewCar/Old1")) << level;
        EXPECT_FALSE(IsActive("NewUnitDiscovered/Confetti")) << level;
        Do("run 0.5");
        EXPECT_FALSE(IsActive("NewCar/Old1")) << level;
        EXPECT_TRUE(IsActive("NewUnitDiscovered/Confetti")) << level;
        Do("tap NewUnitDiscovered/Hero/Continue");
        Do(R"(until {"windows": []} 3)");
        Do("unit " + std::to_string(level));
    }
}

// The tutor is drawn above all windows, and would point at their buttons.
TEST_F(NewCar, WindowsWaitUntilTheTutorHasFinished)
{
    MergeNewUnit(UnlockLevel("TimePotions"));
    Do(R"(until {"windows": ["LevelUp"]} 12)");
    Do("run 1");
    Do("tap LevelUp/Hero/Continue");
    Do("run 3");
    Do("sleep 3600");
    Do("run 1");
    EXPECT_EQ(Do("state")["windows"].Write(), "[]");
    Do("tap Report/Tutor/Continue");
    Do(R"(until {"windows": ["OfflineEarnings"]} 2)");
}

// The mode may change right after an ad, and then the new car's window closes before it has opened.
TEST_F(NewCar, ProgressStillCountsIfAModeChangeCutsTheWindowShort)
{
    Do("unit 3");
    Do("unit 3");
    Do("drag slot:0 slot:1");
    Do("mode event food");
    Do("run 4");
    Do("mode cars");
    Do("run 4");
    EXPECT_EQ(Do("text Progress")["text"].AsText(), "0%");
    Do("unit 3");
    Do("run 1");
    EXPECT_NE(Do("text Progress")["text"].AsText(), "0%");
}

TEST_F(NewCar, AHandShowsHowToContinueOnlyThreeTimes)
{
    Do("unit 1");
    for (int level = 1; level <= 4; ++level)
        EXPECT_EQ(MergeAndAskForHand(level), level <= 3) << level;
    Do("mode event food");
    Do("run 4");
    Do("unit 1");
    EXPECT_FALSE(MergeAndAskForHand(1));
}

} // namespace played
