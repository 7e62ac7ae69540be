#include "engine/core/Clocks.h"
#include "game/board/slots/SlotManager.h"
#include "game/model/economy/Economy.h"
#include "game/track/OfflineEarnings.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;

// What the cars earn while the player is away, however they left the game.
class Absence : public PlayedGame
{
protected:
    static constexpr double Hour = 3600;

    Absence()
    {
        Do("unit 5");
        Do("drag slot:0 track");
        Do("run 1");
    }

    static double PerSecond() { return GameMode::Current()->Economy().GetUnitEarnings(5); }
    static double Lap() { return double(GameMode::Current()->Economy().GetUnitSecPerLoop(5)) * PerSecond(); }
    std::string Windows() { return Do("state")["windows"].Write(); }

    void StartAfter(double seconds, bool isKilled)
    {
        isKilled ? _game.Kill() : _game.Quit();
        _game.PassTime(seconds);
        _game.Start();
        Do(R"(until {"screen": "Main"} 10)");
    }
    // The date jumps while the game is open: the laptop was asleep, or its clock was changed.
    static void MoveDate(double seconds)
    {
        dynamic_cast<ManualClock&>(Clocks::Machine()).Utc +=
            int64_t(seconds * double(TimeSpan::TicksPerSecond));
    }
    static double Staged(double seconds)
    {
        return GameMode::Current()->Economy().GetOfflineEarningsSimulatedSecondsLegacy(seconds) *
               double(OfflineEarnings::Settings().BaseMultiplier);
    }
    // The pay for an absence, claimed without a video, in seconds of income. Laps meanwhile add a little.
    double SecondsPaidFor(const std::function<void()>& away)
    {
        const double before = Coins();
        away();
        Do("ads none");
        Do("run 0.5");
        if (Windows() == R"(["OfflineEarnings"])")
        {
            Do("run 0.5");
            Do("tap OfflineEarnings/Frame/ClaimButton");
            Do("run 1");
        }
        EXPECT_EQ(Windows(), "[]");
        return (Coins() - before) / PerSecond();
    }
    static constexpr double Tolerance = 10; // seconds: a lap and a half
};

} // namespace

TEST_F(Absence, PaysTheSameHoweverThePlayerLeftAndNeverLessForLonger)
{
    const std::pair<const char*, std::function<void(double)>> departures[] = {
        {"looks at something else", [this](double seconds) { Do("sleep " + std::to_string(seconds)); }},
        {"quits", [this](double seconds) { StartAfter(seconds, false); }},
        {"is killed in the background",
         [this](double seconds) {
             Do("background");
             StartAfter(seconds, true);
         }},
        {"is ended in the background, long after",
         [this](double seconds) {
             Do("background");
             _game.PassTime(seconds);
             StartAfter(0, false);
         }},
        {"lets the laptop sleep",
         [this](double seconds) {
             MoveDate(seconds);
             Do("run 0.1");
         }},
        {"with turbo that ends at once",
         [this](double seconds) {
             Do("turbo 1");
             Do("sleep " + std::to_string(seconds));
         }},
    };
    for (const auto& [name, leave] : departures)
    {
        double before = 0;
        for (const double seconds : {60., 178., 182., 600., 3000., 2 * Hour, 8 * Hour, 72 * Hour})
        {
            SCOPED_TRACE(fmt::format("{} for {} s", name, seconds));
            const double paid = SecondsPaidFor([&] { leave(seconds); });
            EXPECT_NEAR(paid, std::max(Staged(seconds), std::min(seconds, 180.)), Tolerance);
            EXPECT_GE(paid, before - Tolerance);
            before = paid;
        }
    }
}

TEST_F(Absence, PaysMoreWithTheUpgradeEvenIfShort)
{
    Economy& economy = GameMode::Current()->Economy();
    economy.SetShopUpgradeLevel(UpgradeType::OfflineEarningsMultiplier, 5);
    const double factor =
        1 + economy.GetShopUpgradeValueAtCurrentLevel(UpgradeType::OfflineEarningsMultiplier);
    EXPECT_NEAR(SecondsPaidFor([this] { Do("sleep 600"); }), factor * 180, Tolerance);
    EXPECT_NEAR(SecondsPaidFor([this] { Do("sleep 28800"); }), factor * Staged(8 * Hour), Tolerance);
}

TEST_F(Absence, IsPaidOnceWhenTheGameWasKilledAfterASale)
{
    Do("run 45"); // some laps after the last regular save
    Do("unit 1");
    Do("drag slot:1 bin");
    Do("run 0.1");
    EXPECT_LT(SecondsPaidFor([this] { StartAfter(1, true); }), Tolerance);
}

TEST_F(Absence, IsPaidOnceWhereverTheGameIsKilledAfterIt)
{
    for (const char* answer : {"run 0", "tap OfflineEarnings/Frame/ClaimButton"})
        for (int frames = 0; frames < 60; frames += frames < 5 ? 1 : 9)
        {
            SCOPED_TRACE(fmt::format("{}, {} frames", answer, frames));
            const auto sleep = [&] {
                MoveDate(8 * Hour);
                Do("run 1");
                Do(answer);
                Do(fmt::format("run {}", frames / 60.));
                StartAfter(0, true);
            };
            EXPECT_NEAR(SecondsPaidFor(sleep), Staged(8 * Hour), Tolerance);
        }
}

TEST_F(Absence, IsNotExtendedByAWrongDateWhileItsWindowIsOpen)
{
    constexpr double Year = 365 * 24 * Hour;
    const auto sleep = [&] {
        for (const double seconds : {8 * Hour, -56 * Year, 56 * Year, -Hour})
        {
            MoveDate(seconds);
            Do("run 1");
        }
    };
    EXPECT_NEAR(SecondsPaidFor(sleep), Staged(8 * Hour), Tolerance);
}

TEST_F(Absence, KeepsDefaultsIfRemoteValuesAreInvalid)
{
    const auto numbers = [this](const std::string& value) {
        Do("remote offline_earnings_settings " + value);
        RestartGame();
        const OfflineEarningsSettings& settings = OfflineEarnings::Settings();
        return std::tuple(settings.BaseMultiplier, settings.VideoMultiplier, settings.DiamondMultiplier,
                          settings.DiamondCost);
    };
    const std::tuple builtIn(0.2f, 10, 100, 30);
    for (const char* nonsense : {"-1", "0", "1e300", "2000000000"})
        EXPECT_EQ(
            numbers(fmt::format(R"({{"BaseMultiplier": {0}, "VideoMultiplier": {0}, "DiamondMultiplier": {0},
                                          "DiamondCost": {0}}})",
                                nonsense)),
            builtIn)
            << nonsense;
    EXPECT_EQ(
        numbers(R"({"BaseMultiplier": 1, "VideoMultiplier": 1, "DiamondMultiplier": 3, "DiamondCost": 1})"),
        std::tuple(1.f, 1, 3, 1));
    log::TakeLines();
}

// The tutor is drawn in front of all windows.
TEST_F(Absence, IsReportedOnlyAfterTheTutorHasFinished)
{
    const std::string addUnit = "unit " + std::to_string(UnlockLevel("TimePotions") - 1);
    Do(addUnit);
    Do(addUnit);
    Do("drag slot:1 slot:2");
    for (int second = 0; second < 15 && !Scenes::FindObject("Report"); ++second)
    {
        Do("run 1");
        for (const char* window : {"NewUnitDiscovered", "LevelUp"})
            if (Scenes::FindObject(window))
                _driver.Answer(std::string("tap ") + window + "/Hero/Continue");
    }
    ASSERT_TRUE(Scenes::FindObject("Report"));
    Do("sleep 28800");
    Do("run 2");
    EXPECT_EQ(Windows(), "[]");
    DismissReport();
    Do(R"(until {"windows": ["OfflineEarnings"]} 2)");
    const double before = Coins();
    Do("run 1");
    Do("back");
    Do("run 2");
    EXPECT_EQ(Windows(), "[]");
    EXPECT_GT(Coins(), before + 10 * Lap());
}

TEST_F(Absence, IsAddedToAnUnansweredOffer)
{
    const double before = Coins();
    Do("sleep 600");
    Do("run 3");
    Do("sleep 600");
    Do("run 3");
    StartAfter(600, true);
    Do(R"(until {"windows": ["OfflineEarnings"]} 5)");
    Do("run 1");
    EXPECT_LT(Coins(), before + 3 * Lap());
    Do("tap OfflineEarnings/Frame/ClaimButton");
    Do("run 2");
    EXPECT_EQ(Windows(), "[]") << "one window for all";
    EXPECT_NEAR(Coins(), before + 3 * 180 * PerSecond(), 4 * Lap());
}

TEST_F(Absence, ShowsTheWholeTimeOfAnUnansweredOffer)
{
    Do(R"(remote offline_earnings_settings {"LimitSeconds": 7200})");
    RestartGame();
    for (const auto& [seconds, shown] : {std::pair("600", "10m 00s"), std::pair("3630", "1h 10m")})
    {
        Do(std::string("sleep ") + seconds);
        Do("run 3");
        EXPECT_EQ(Do("text OfflineEarnings/Frame/OfflineEarningsLimitDisplay/Text")["text"].As<std::string>(),
                  shown);
    }
}

// The two best cars have just become a new one, which is still on the board.
TEST_F(Absence, SendsTheBestCarOutWhenNoneDrives)
{
    Do("unit 5");
    Do("drag slot:1 slot:0");
    Do(R"(until {"windows": ["NewUnitDiscovered"]} 3)");
    Do("sleep 28800");
    Do("run 2");
    Do("tap NewUnitDiscovered/Hero/Continue");
    Do(R"(until {"windows": ["OfflineEarnings"]} 5)");
    EXPECT_THAT(Board(), testing::StartsWith("6* "));
}

TEST_F(Absence, AddsACrateEvery20SecondsInTheModeThatWasLeft)
{
    GameMode::Current()->SlotManager()->AddSlotController(false);
    Do("mode event food");
    Do("run 45");
    Do("mode cars");
    Do("run 3");
    const std::string board = Board();
    EXPECT_EQ(std::ranges::count(board, 'b'), 2) << board;
    Do("mode short_event reef");
    Do("run 3");
    EXPECT_THAT(Board(), testing::Not(testing::HasSubstr("b"))) << "this event was never played";
}

} // namespace played
