#pragma once

#include <gmock/gmock.h>

#include "devtools/Driver.h"
#include "engine/base/Log.h"
#include "engine/base/TemporaryFolder.h"
#include "engine/core/Scene.h"
#include "engine/ui/Screen.h"
#include "game/model/unlocks/FeatureUnlockLevels.h"

namespace played
{

using namespace engine;
using namespace devtools;

// The base of tests that play the real game by touch. Each has a new player, and must end with an empty log.
class PlayedGame : public testing::Test
{
protected:
    // Only tests of the first minute play the intro; for all others it is over. A player who is asked the
    // first questions also sees new features announced.
    explicit PlayedGame(bool withIntro = false, bool asksConsent = false)
        : _game(Driven(_device.Path(), asksConsent)), _driver(_game)
    {
        log::TakeLines();
        AddAllCommands(_driver);
        _game.Start();
        if (asksConsent)
            for (const char* question : {"ConsentPrivacy", "ConsentPersonalizedAds"})
            {
                Do("run 1");
                Do(std::string("tap ") + question + "/Frame/Accept");
            }
        Do(R"(until {"screen": "Main"} 10)");
        if (!withIntro)
            Do("tutorial none");
        Do("run 1");
    }
    ~PlayedGame() override
    {
        const Json log = Do("log");
        EXPECT_EQ(log["lines"].Size(), 0u) << log.Write();
    }

    static Arguments Driven(const std::string& folder, bool asksConsent = false)
    {
        Arguments arguments;
        arguments.Drive = true;
        arguments.AskConsent = asksConsent;
        arguments.DataFolder = folder;
        return arguments;
    }
    Json Do(const std::string& line)
    {
        Json answer = Json::Parse(_driver.Answer(line));
        EXPECT_EQ(answer["error"].Or(std::string()), "") << line;
        EXPECT_TRUE(answer["met"].Or(true)) << line << " waited in vain";
        return answer;
    }
    // Restarts on the same data, after the player has quit or the phone has killed the game.
    void RestartGame(bool afterKill = false)
    {
        Do(afterKill ? "restart kill" : "restart");
        Do(R"(until {"screen": "Main"} 10)");
    }
    // Otherwise the best unit earns while the player is away, and a window reports it.
    void DisableOfflineFailsafe()
    {
        Do(R"(remote offline_earnings_settings {"UseFailsafe": false})");
        RestartGame();
    }
    // Claims the pay for an absence. Its window must be open.
    void ClaimOfflineEarnings()
    {
        Do("ads none");
        Do("tap OfflineEarnings/Frame/ClaimButton");
    }
    // Taps through what the theme's character has to say after a new unit.
    void DismissReport()
    {
        while (engine::Scenes::FindObject("Report"))
        {
            Do("run 1.5");
            Do("tap Report/Tutor/Continue");
            Do("run 0.1");
        }
    }
    // The running tutorial, such as "intro/Merge"; empty if there is none.
    std::string Tutorial()
    {
        const Json tutorial = Do("state")["tutorial"];
        return tutorial.IsNull() ? "" : tutorial["list"].AsText() + "/" + tutorial["step"].AsText();
    }
    // Does what the tutorial asks for, where its hand points.
    void FollowTutorial()
    {
        if (Do("tree Tutorial/DragHelper")["active"].As<bool>())
        {
            const std::string target = MiddleOf("Tutorial/HandTarget");
            Do("press " + MiddleOf("Tutorial/DragHelper"));
            Do("run 0.1");
            Do("move " + target);
            Do("run 0.1");
            Do("lift");
        }
        else if (Do("tree Tutorial/ButtonHelper")["active"].As<bool>())
            Do("tap Tutorial/ButtonHelper");
        else
            _driver.Answer("tap Tutorial/Tap"); // does nothing while the tutorial waits for something
    }
    std::string MiddleOf(const std::string& object)
    {
        const Json rect = Do("tree " + object)["rect"];
        const auto middle = [&](size_t axis) {
            return std::to_string(
                int((rect[axis].As<double>() + rect[axis + 2].As<double>() / 2) * 1080 / Screen::Width()));
        };
        return middle(0) + "," + middle(1);
    }
    static int UnlockLevel(const char* feature)
    {
        return game::FeatureUnlockLevels::Instance()->GetUnlockLevel(feature);
    }
    // Discovers this unit by a merge on the first two slots, which must be free.
    void Discover(int level)
    {
        MergeNewUnit(level);
        for (int frame = 0; frame < 180 && Do("state")["windows"].Size() > 0; ++frame)
            // Events offer their full game.
            Do(engine::Scenes::FindObject("DownloadEventFullGameVersion") ? "back" : "run 0.02");
        DismissReport();
    }
    // Like `Discover`, but leaves open what follows the window of the new unit.
    void MergeNewUnit(int level)
    {
        Do("unit " + std::to_string(level - 1));
        Do("unit " + std::to_string(level - 1));
        Do("drag slot:0 slot:1");
        Do(R"(until {"windows": ["NewUnitDiscovered"]} 3)");
        Do("run 2.5");
        Do("tap NewUnitDiscovered/Hero/Continue");
    }
    // The slots as a player sees them: "3" a unit, "3*" one on the track, "3b" a box with one, "-" empty.
    std::string Board()
    {
        std::string board;
        const Json state = Do("state");
        for (size_t i = 0; i < state["slots"].Size(); ++i)
        {
            const Json& slot = state["slots"][i];
            if (slot.IsNull())
            {
                board += "- ";
                continue;
            }
            if (slot["level"].Or(0) == 0)
            {
                board += "x "; // a box without a unit
                continue;
            }
            board += std::to_string(slot["level"].As<int>());
            board += slot["type"].As<std::string>() == "UnitBox" ? "b "
                     : slot["track"].As<bool>()                  ? "* "
                                                                 : " ";
        }
        return board;
    }
    double Coins() { return Do("state")["currencies"]["Coins"].As<double>(); }
    double Diamonds() { return Do("state")["currencies"]["Diamonds"].As<double>(); }

    TemporaryFolder _device;
    GameRun _game;
    Driver _driver;
};

} // namespace played
