#include <gtest/gtest.h>

#include "devtools/Driver.h"
#include "engine/base/Log.h"

namespace devtools
{
namespace
{

using namespace engine;

// Scenes that only developers see must work too: templates are tried out there first.
TEST(Gallery, EveryDeveloperSceneRunsWithoutErrors)
{
    const std::pair<const char*, std::vector<std::string>> scenes[] = {
        {"MainScreenMockup", {"tap HudBottom/Shop", "run 12"}}, // more than a lap
        {"Templates", {"tap Window/On"}},
        {"Board", {"run 4"}},
        {"Notifications", std::vector<std::string>(8, "tap Canvas/Next")},
        {"RankRace", {"run 1", "tap Again"}},
        {"Cheats", {"tap Currency/Up"}},
        {"Effects", std::vector<std::string>(8, "tap Arrows/Next")},
        {"Views",
         {"run 3", "tap Arrows/Next", "run 3", "tap Arrows/Next", "run 3", "tap Arrows/Next", "run 3",
          "tap Arrows/Next"}},
        {"Cameras", {"tap Switch", "back", "tap Pause/On", "tap Switch"}},
        {"Networks", {"ads watch", "run 3", "tap Watch", "run 12"}},
        {"StretchedCanvas", {"tap Banner"}},
        {"Widgets", {"run 2", "tap Window/Later", "tap Window/Link"}},
        {"Windows", std::vector<std::string>(32, "tap Arrows/Next")},
    };
    for (const auto& [scene, commands] : scenes)
    {
        SCOPED_TRACE(scene);
        Arguments arguments;
        arguments.Drive = true;
        arguments.Scene = scene;
        GameRun game(arguments);
        Driver driver(game);
        AddAllCommands(driver);
        log::TakeLines();
        game.Start();
        driver.Answer("run 1");
        for (const std::string& command : commands)
        {
            const Json answer = Json::Parse(driver.Answer(command));
            EXPECT_EQ(answer["error"].Or(std::string()), "") << command;
        }
        for (const LogLine& line : log::TakeLines())
            EXPECT_NE(line.Level, LogLevel::Error) << line.Text;
        game.Quit();
    }
}

} // namespace
} // namespace devtools
