#include "engine/ui/Screen.h"
#include "framework/core/AGame.h"
#include "framework/view/window/WindowManager.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/guidance/hands/AutoHandManager.h"
#include "game/guidance/hands/HelpHandManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/windows/Interruptions.h"
#include "played/RandomPlayer.h"
#include "services/ads/IAds.h"

namespace played
{
namespace
{

// A player who interrupts whatever is being explained, announced or shown: presses "back", puts the phone
// down, unfolds it, goes to another world, ends the game, gets an ad, or rests a finger.
class RestlessBeginner : public RandomPlayer
{
protected:
    RestlessBeginner() : RandomPlayer(true) {}

    void Interrupt()
    {
        switch (_random.Next(14))
        {
        case 0:
            return RestartGame(_random.Next(2) == 0);
        case 1:
            return void(Do("sleep " + std::to_string(std::pow(10, 5 * _random.NextDouble()))));
        case 2:
            return Try("mode " +
                       OneOf({"cars", "cars", "event food", "short_event reef", "short_event zoo"}));
        case 3:
        case 4:
            Try("press " + RandomPoint());
            Wait(2 * _random.NextDouble());
            return Try("lift");
        case 5:
            return Screen::FitToWindow({540, 900 + _random.Next(400)});
        case 6:
            return void(velk::AGame::Service<velk::IAds>()->ShowInterstitialIfReady("anywhere"));
        default:
            return Try("back");
        }
    }
    // Gets the player to the next explanation sooner than normal play would.
    void SkipAhead()
    {
        const int best = Do("state")["highestUnit"].Or(0); // missing between two modes
        switch (_random.Next(5))
        {
        case 0:
            return Try("give XP " + std::to_string(10 << _random.Next(8)));
        case 1:
            return Try("give Coins " + std::to_string(100 << _random.Next(8)));
        case 2: // the board is full, and nothing fits together
            for (int level = 1; level <= best; ++level)
                Try("unit " + std::to_string(level));
            return;
        default:
            return Try("unit " + std::to_string(1 + _random.Next(best + 1)));
        }
    }
    // The last block takes long to build at home, so the player visits an event, whose board is soon full.
    void BuildWithoutTutorial()
    {
        constexpr double LongConstruction = 100; // seconds
        for (const char* command : {"tutorial skip", "give XP 3000", "give Coins 1000000"})
            Do(command);
        for (int i = 0; i < 100 && Do("state")["timers"]["main_slot_construction"].Or(0.) < LongConstruction;
             ++i)
        {
            Wait(1);
            for (const char* button : {"LevelUp/Hero/Continue", "Completed/Finish", "Available/Buy"})
                Try(std::string("tap ") + button);
        }
        Do("mode event food");
        Wait(3);
        Do("give XP 16"); // room for another block
        Do(R"(until {"windows": ["LevelUp"]} 8)");
        CloseWindow("LevelUp");
        for (const char* level : {"1", "2", "3", "4"})
            Do(std::string("unit ") + level);
    }
    // Closes a window that has just opened, before or while something in it is explained.
    void CloseWindowsEarly()
    {
        Do("tutorial skip");
        Do("unit Quests");
        const std::string button = MiddleOf("QuestsButton");
        for (int i = 0; i < 60; ++i)
        {
            Try("tap " + button);
            Wait(_random.NextDouble());
            Try("back");
            Wait(0.4);
        }
    }
    static void ExpectNothingLeftOpen()
    {
        const game::GameMode& mode = *game::GameMode::Current();
        EXPECT_TRUE(game::MergerGame::WindowMgr()->TopUI->Children().empty())
            << "a character is still speaking";
        EXPECT_TRUE(!mode.UnitBoxManager()->IsSuspended() || game::Interruptions::IsAdOnScreen());
        EXPECT_NE(mode.HelpHandManager()->Owner().IsActiveSelf(),
                  mode.AutoHandManager()->Owner().IsActiveSelf());
    }
};

} // namespace

TEST_P(RestlessBeginner, NeverGetsStuck)
{
    GetParam().Seed % 2 == 0 ? BuildWithoutTutorial() : CloseWindowsEarly();
    for (int touch = 0; touch < 300 && !HasFailure(); ++touch)
    {
        if (_touchesOfTutorial < 5 && _random.Next(5) == 0)
            Interrupt();
        else if (_random.Next(8) == 0)
            SkipAhead();
        else
            Act();
        Wait(_random.NextDouble());
        if (touch % 100 == 99)
        {
            ASSERT_TRUE(TryReachShop())
                << Do("state")["tutorial"].Write() << _driver.Answer("tap MainButtons/Shop");
            ExpectNothingLeftOpen();
        }
    }
}

std::vector<RandomGame> RestlessGames(int first, int count)
{
    std::vector<RandomGame> games;
    for (int seed = first; seed < first + count; ++seed)
        games.push_back({"cars", 0, seed, false, true});
    return games;
}

INSTANTIATE_TEST_SUITE_P(Beginners, RestlessBeginner, testing::ValuesIn(RestlessGames(1, 6)));
INSTANTIATE_TEST_SUITE_P(DISABLED_ManyBeginners, RestlessBeginner,
                         testing::ValuesIn(RestlessGames(100, 300)));

} // namespace played
