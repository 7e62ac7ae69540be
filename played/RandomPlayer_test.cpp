#include "engine/services/LocalAnswers.h"
#include "game/board/slots/SlotContentManager.h"
#include "game/shell/mode/GameMode.h"
#include "played/BoardLedger.h"
#include "played/RandomPlayer.h"

namespace played
{
namespace
{

constexpr double Hours = 3600;

// A player whose phone kills the game at any moment.
class InterruptedPlayer : public RandomPlayer
{
protected:
    // The value of all cars, which merges don't change.
    static double ValueOfBoard()
    {
        const std::vector<int> cars = game::GameMode::Current()->SlotContentManager()->GetUnitCountsByLevel();
        double value = 0;
        for (size_t i = 0; i < cars.size(); ++i)
            value += std::ldexp(cars[i], int(i));
        return value;
    }
};

} // namespace

TEST_P(RandomPlayer, NeverLosesOrDoublesAUnitOrACoin)
{
    if (GetParam().Mode != "cars")
        Do("mode " + GetParam().Mode);
    if (GetParam().HasAllOffers)
    {
        Do(R"(remote big_sale_config {"Enabled":true,"TriggerChance":0.5,"MinUnitLevel":1,"CooldownSeconds":60})");
        RestartGame();
    }
    if (GetParam().FirstUnit > 0)
    {
        Do("unit " + std::to_string(GetParam().FirstUnit));
        Do("give Diamonds 20000"); // for cars that replace others on a full board
    }
    LocalSettings::Set("ads", "rewardAfterClose", GetParam().Seed % 2 == 0);
    Do("run 4");
    BoardLedger ledger;
    double seconds = 0;
    _game.AfterFrame = [&] {
        ledger.CheckFrame();
        seconds += std::min(double(Time::UnscaledDeltaTime()), SecondsPerIdleFrame);
    };
    while (seconds < GetParam().Seconds && ledger.Faults().empty() && !HasFatalFailure())
    {
        Act();
        Wait(0.1 + 2 * _random.NextDouble());
    }
    _game.AfterFrame = {};
    EXPECT_GE(_tutorials.size(), GetParam().HasTutorials ? 2u : 0u);
    EXPECT_THAT(ledger.Faults(), testing::IsEmpty()) << "after " << seconds << " s";
    for (const char* entry : {"merge", "purchase", "sale", "lap", "crate", "crate opened"})
        EXPECT_GT(ledger.Entries().contains(entry) ? ledger.Entries().at(entry) : 0, 10) << entry;
    EXPECT_GT(ledger.Entries().contains("level") ? ledger.Entries().at("level") : 0, 3);
}

TEST_P(InterruptedPlayer, LosesNothingWhenTheGameIsKilled)
{
    Do("unit 8");
    for (int kill = 0; kill < 40 && !HasFailure(); ++kill)
    {
        for (int touch = 0; touch < 15; ++touch)
        {
            Act();
            Wait(0.5);
        }
        const double value = ValueOfBoard(), diamonds = Diamonds();
        RestartGame(true);
        EXPECT_GE(ValueOfBoard(), value) << "kill " << kill;
        EXPECT_GE(Diamonds(), diamonds) << "kill " << kill;
        EXPECT_LE(Diamonds(), diamonds + 10) << "kill " << kill;
    }
}

INSTANTIATE_TEST_SUITE_P(Games, InterruptedPlayer,
                         testing::Values(RandomGame{"cars", 0, 1}, RandomGame{"cars", 0, 2}));

INSTANTIATE_TEST_SUITE_P(Games, RandomPlayer,
                         testing::Values(RandomGame{"cars", 4 * Hours, 1}, RandomGame{"cars", 4 * Hours, 2},
                                         RandomGame{"cars", 4 * Hours, 3},
                                         RandomGame{"event food", 2 * Hours, 4},
                                         RandomGame{"short_event reef", 2 * Hours, 5},
                                         RandomGame{"short_event zoo", 2 * Hours, 6},
                                         RandomGame{"short_event trucks", 2 * Hours, 7},
                                         RandomGame{"short_event tanks", 2 * Hours, 8},
                                         RandomGame{"short_event animals", 2 * Hours, 9},
                                         RandomGame{"short_event soccer", 2 * Hours, 10}));

INSTANTIATE_TEST_SUITE_P(LaterGames, RandomPlayer,
                         testing::Values(RandomGame{"cars", 2 * Hours, 8, true, false, 8},
                                         RandomGame{"cars", 4 * Hours, 21, false, false, 12},
                                         RandomGame{"cars", 4 * Hours, 22, false, false, 16}));

// These take too long to run every day.
INSTANTIATE_TEST_SUITE_P(DISABLED_TenHours, RandomPlayer, testing::ValuesIn([] {
                             std::vector<RandomGame> games;
                             for (int seed = 30; seed < 35; ++seed)
                                 for (const char* mode :
                                      {"cars", "event food", "short_event reef", "short_event zoo",
                                       "short_event trucks", "short_event tanks", "short_event animals"})
                                     games.push_back({mode, 10 * Hours, seed});
                             return games;
                         }()));

INSTANTIATE_TEST_SUITE_P(Beginners, RandomPlayer,
                         testing::Values(RandomGame{"cars", 2 * Hours, 11, false, true},
                                         RandomGame{"cars", 2 * Hours, 12, false, true},
                                         RandomGame{"event food", 1 * Hours, 13, false, true}));

} // namespace played
