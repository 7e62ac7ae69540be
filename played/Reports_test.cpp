#include <fmt/format.h>

#include "game/board/slots/SlotManager.h"
#include "game/shell/mode/GameMode.h"
#include "game/skins/AGameModeSkin.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;

// What the theme's character tells about the journey.
class Reports : public PlayedGame
{
protected:
    // The first car that leads to a world the character talks about.
    static int FirstOfChapter()
    {
        const auto& reports = GameMode::Current()->GameModeSkin()->Reports;
        return std::ranges::find(reports, std::string(), &SoldierReportEntry::FeatureID)->Level();
    }
    bool WaitForReport(int withinSeconds = 25)
    {
        for (int second = 0; second < withinSeconds && !Scenes::FindObject("Report"); ++second)
        {
            _driver.Answer("tap LevelUp/Hero/Continue"); // this window may come first
            Do("run 1");
        }
        return Scenes::FindObject("Report");
    }
};

} // namespace

TEST_F(Reports, FollowTheWorldMapAndRepeatUntilFinished)
{
    const int first = FirstOfChapter();
    Do(fmt::format("unit {}", first - 1));
    GameMode::Current()->SlotManager()->Slots()[1]->SetContent(nullptr); // removes the gift that came with it
    MergeNewUnit(first);
    Do(R"(until {"windows": ["WorldMap_Neon"]} 3)");
    EXPECT_FALSE(Scenes::FindObject("Report"));
    EXPECT_TRUE(WaitForReport());

    Do("mode event food");
    Do("run 5");
    EXPECT_FALSE(Scenes::FindObject("Report")) << "that is another world";
    Do("mode cars");
    EXPECT_TRUE(WaitForReport());

    Do("run 1.5");
    Do("tap Report/Tutor/Continue");
    RestartGame(true);
    Do("press slot:1");
    EXPECT_FALSE(WaitForReport(5)) << "it would take the car from the player's hand";
    Do("lift");
    EXPECT_TRUE(WaitForReport()) << "the character hadn't finished";
    DismissReport();
    RestartGame(true);
    EXPECT_FALSE(WaitForReport(10));
}

} // namespace played
