#include <ctime>

#include "engine/ui/Screen.h"
#include "game/board/slots/SlotManager.h"
#include "game/guidance/hands/AutoHandManager.h"
#include "game/meta/rewards/RewardFactory.h"
#include "game/model/economy/Economy.h"
#include "game/model/values/ReferencedFloat.h"
#include "game/shell/displays/CurrencyAddDisplay.h"
#include "game/track/AEarningArea.h"
#include "game/track/OfflineEarnings.h"
#include "game/track/effects/FinishLine.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;

// Laps, speed and time, in the real game.
class Track : public PlayedGame
{
protected:
    static constexpr double Hour = 3600;

    ABaseEarningArea& Area() { return *GameMode::Current()->EarningArea(); }
    Economy& GetEconomy() { return GameMode::Current()->Economy(); }

    SlotUnitController& PlaceUnit(int level)
    {
        SlotManager& board = *GameMode::Current()->SlotManager();
        if (board.AreSlotsOccupied())
            board.AddSlotController(false);
        const ABaseSlotController* slot = board.GetFirstUnoccupiedSlot();
        Do("unit " + std::to_string(level));
        return *slot->ContentAs<SlotUnitController>();
    }
    // Sends a new unit out, even if the player's level allows no more.
    EarningUnit& Send(int level)
    {
        SlotUnitController& unit = PlaceUnit(level);
        unit.SetIsEarning(true);
        return *Area().GetEarningUnit(unit);
    }
    void Run(double seconds, int framesPerSecond = GameRun::FramesPerSecond)
    {
        for (int i = 0; i < int(std::lround(seconds * framesPerSecond)); ++i)
            _game.Frame(1.0 / framesPerSecond);
    }
    void Restart(double away)
    {
        _game.Quit();
        _game.PassTime(away);
        _game.Start();
        Do(R"(until {"screen": "Main"} 10)");
    }
    static bool IsVisible(const char* path)
    {
        return Scenes::FindObject(std::string("MainCanvas/Safe/") + path);
    }
    std::string Windows() { return Do("state")["windows"].Write(); }
};

struct LapCounter : Tracked
{
    LapCounter() { EarningUnit::OnFinishReachedByAnyUnit().Add({this, &LapCounter::Count}); }
    void Count(EarningUnit&, EarningLap lap) { ++Laps[lap.Level]; }
    std::map<int, int> Laps; // by unit level
};

} // namespace

TEST_F(Track, CountsTheSameLapsAtAnyFrameRateAndRunsFast)
{
    std::vector<SlotUnitController*> units;
    for (int level = 1; level <= 20; ++level)
        units.push_back(&PlaceUnit(level));
    std::map<int, std::vector<double>> lapsByLevel; // one entry per frame rate
    int frames = 0;
    const std::clock_t start = std::clock();
    for (const int framesPerSecond : {10, 30, 120})
    {
        for (SlotUnitController* unit : units)
            unit->SetIsEarning(true);
        auto counter = Make<LapCounter>();
        Area().DoubleSpeed()->AddTimeOrStart(1000);
        Run(200, framesPerSecond); // half of it nitro, then double speed
        Area().DoubleSpeed()->RemoveTime(700);
        Run(200, framesPerSecond); // half of it double speed, then neither
        frames += 400 * framesPerSecond;
        for (SlotUnitController* unit : units)
        {
            const EarningUnit& runner = *Area().GetEarningUnit(*unit);
            lapsByLevel[unit->Level()].push_back(counter->Laps[unit->Level()] +
                                                 double(runner.CurrentPosition()));
            unit->SetIsEarning(false);
        }
    }
    const double processorSeconds = double(std::clock() - start) / CLOCKS_PER_SEC;
    EXPECT_LT(processorSeconds, frames / 1200.0)
        << "an hour at 60 frames a second takes three minutes at most";
    for (const auto& [level, laps] : lapsByLevel)
    {
        EXPECT_GT(laps[0], 400 / double(GetEconomy().GetUnitSecPerLoop(level))) << "level " << level;
        EXPECT_NEAR(laps[0], laps[1], 0.1) << "level " << level;
        EXPECT_NEAR(laps[1], laps[2], 0.1) << "level " << level;
    }
}

TEST_F(Track, TheAutoMergeHandReachesTheRoadOnAnyScreen)
{
    for (const char* mode : {"run 0", "mode event soccer"})
    {
        Do(mode);
        Do("run 5");
        std::vector<SlotUnitController*> units;
        for (int level = 2; level <= 5; ++level) // no room is left for crates
            units.push_back(&PlaceUnit(level));
        GameMode::Current()->AutoHandManager()->AddSeconds(60);
        for (const glm::vec2 shape : {glm::vec2(9, 16), {9, 19.5}, {9, 22}, {3, 4}, {4, 3}})
        {
            Screen::FitToWindow(shape * 60.f);
            Do("run 4");
            EXPECT_TRUE(units.back()->IsEarning()) << mode << " " << shape.x << " x " << shape.y;
            for (SlotUnitController* unit : units)
                unit->SetIsEarning(false);
        }
    }
}

TEST_F(Track, CarsDriveFasterUntilTheirFirstFinish)
{
    const double lap = double(GetEconomy().GetUnitSecPerLoop(3));
    EarningUnit& car = Send(3);
    EXPECT_FLOAT_EQ(car.CurrentPosition(), 0.5f);
    EXPECT_TRUE(car.IsSpeedBoostActive());
    Run(lap / 4 + 0.1); // half a lap at twice the speed
    EXPECT_FALSE(car.IsSpeedBoostActive());
    const double coins = Coins();
    Run(lap / 2);
    Do("tap Spline/RoadUnit/Car");
    Run(lap / 4 - 0.3);
    EXPECT_EQ(Coins(), coins);
    Run(0.4);
    EXPECT_DOUBLE_EQ(Coins(), coins + lap * GetEconomy().GetUnitEarnings(3));
}

TEST_F(Track, TapsSpeedUpCarsOnlyIfTheServerAllowsIt)
{
    for (const char* isAllowed : {"true", "false"})
    {
        Do(std::string("remote allow_manual_speed_boosting ") + isAllowed);
        Restart(0);
        if (Area().GetNumberOfUnitsOnRoad() == 0)
            Send(3);
        Run(10);
        Do("tap Spline/RoadUnit/Car");
        const SlotUnitController& unit =
            *GameMode::Current()->SlotManager()->Slots().front()->ContentAs<SlotUnitController>();
        EXPECT_EQ(Area().GetEarningUnit(unit)->IsSpeedBoostActive(), std::string("true") == isAllowed);
    }
}

TEST_F(Track, SkippedTimePaysForTheBestBoardEver)
{
    EXPECT_GT(Area().ComputeEarningsAfterTimeSkip(5).Currency.Value, 0) << "a prize before the first car";
    PlaceUnit(5);
    SlotUnitController& racing = PlaceUnit(4);
    racing.SetIsEarning(true);
    const double best = GetEconomy().GetUnitEarnings(5) + GetEconomy().GetUnitEarnings(4);
    const auto skip = Area().ComputeEarningsAfterTimeSkip(5);
    EXPECT_DOUBLE_EQ(skip.Currency.Value, best * 300);

    Do("drag slot:0 bin"); // what was earned once still counts
    Run(1);
    EXPECT_DOUBLE_EQ(Area().ComputeEarningsAfterTimeSkip(5).Currency.Value, best * 300);
    const double coins = Coins();
    skip.Apply();
    EXPECT_DOUBLE_EQ(Coins(), coins + best * 300);
}

TEST_F(Track, DoubleSpeedIsSeenWheneverItRuns)
{
    for (int i = 0; i < 2; ++i)
    {
        EXPECT_FALSE(IsVisible("EarningArea/WorldsTrack/Rush") || IsVisible("Upgrades/Speed"));
        Area().DoubleSpeed()->AddTimeOrStart(10);
        Run(1);
        EXPECT_TRUE(IsVisible("EarningArea/WorldsTrack/Rush") && IsVisible("Upgrades/Speed"));
        Run(12);
    }
}

TEST_F(Track, TheEarningsSignIncludesTheSpeedUpgrade)
{
    Send(3);
    Run(1);
    const auto sign = [this] { return Do("text EarningsBoard/Amount/Text")["text"].AsText(); };
    const std::string before = sign();
    GetEconomy().SetShopUpgradeLevel(UpgradeType::Speed, 5);
    Run(1);
    EXPECT_NE(sign(), before);
}

TEST_F(Track, SceneryKeepsUpWithTheTrack)
{
    const auto tanks = Assets::Require<AReferencedFloat>("tanksSpeed");
    const auto sharks = Assets::Require<AReferencedFloat>("sharksSpeed");
    EXPECT_EQ(tanks->Value(), 1);
    EXPECT_EQ(sharks->Value(), 1);
    Area().DoubleSpeed()->AddTimeOrStart(10);
    EXPECT_EQ(tanks->Value(), 2);
    EXPECT_EQ(sharks->Value(), 6) << "they exaggerate";
}

TEST_F(Track, EnoughTurboBecomesNitroUpToAMaximum)
{
    SpeedMultiplier& speed = *Area().DoubleSpeed();
    for (int i = 1; i <= 20; ++i)
    {
        speed.AddTimeOrStart(SpeedMultiplier::SecondsPerActivation());
        EXPECT_EQ(speed.MultiplierValue(), i < 6 ? 2 : 3) << i << " activations";
    }
    EXPECT_NEAR(speed.GetRemainingTimeInSeconds(), 1802, 0.1);

    Send(3);
    Run(902 - 1);
    const double nitro = Area().GetEarningsPerSec(true);
    Run(2);
    EXPECT_DOUBLE_EQ(Area().GetEarningsPerSec(true), nitro * 2 / 3);
}

TEST_F(Track, TurboPrizesPayCoinsIfTurboIsFull)
{
    Area().DoubleSpeed()->AddTimeOrStart(SpeedMultiplier::MaxDuration() - 100);
    const double before = Coins(), perSecond = GetEconomy().GetUnitEarnings(1);
    RewardFactory::BuildReward(RewardType::SpeedUp, 150, SpriteSize::Large)->TryClaim(true);
    EXPECT_NEAR(Area().DoubleSpeed()->GetRemainingTimeInSeconds(), 1802, 0.1);
    EXPECT_NEAR(Coins(), before + 52 * perSecond, perSecond) << "what didn't fit";
}

TEST_F(Track, TurboPrizesTakeNoTimeAwayAfterTheServerLoweredTheMaximum)
{
    Area().DoubleSpeed()->AddTimeOrStart(1000);
    Do("remote speedup_sec_per_activation 10");
    RestartGame();
    RewardFactory::BuildReward(RewardType::SpeedUp, 150, SpriteSize::Large)->TryClaim(true);
    EXPECT_NEAR(Area().DoubleSpeed()->GetRemainingTimeInSeconds(), 1000, 10);
}

TEST_F(Track, TheBadgeShowsTheEndOfNitroEvenOnAnEmptyRoad)
{
    Do("mode event reef");
    Do(R"(until {"mode": "event"} 10)");
    ASSERT_EQ(Area().GetNumberOfUnitsOnRoad(), 0);
    const std::string badge = "text Upgrades/Speed/Text";
    Area().DoubleSpeed()->AddTimeOrStart(901);
    Run(1);
    EXPECT_EQ(Do(badge)["text"].As<std::string>(), "x3.00");
    Run(4);
    EXPECT_EQ(Do(badge)["text"].As<std::string>(), "x2.00");
}

TEST_F(Track, SoccerPlayersEarnForTheirLapAndTheirShot)
{
    Do("mode event soccer");
    Do(R"(until {"mode": "event"} 10)");
    Run(1);
    Send(2);
    const double lap = 2 * double(GetEconomy().GetUnitSecPerLoop(2)); // a soccer player runs at half speed
    const double pay = lap * GetEconomy().GetUnitEarnings(2);
    const auto wallet = [this] { return Do("state")["currencies"]["EventCoins"].As<double>(); };
    Run(lap); // one pay for the shot, one at the finish
    EXPECT_DOUBLE_EQ(wallet(), 1000 + 2 * pay);
    Run(lap);
    EXPECT_DOUBLE_EQ(wallet(), 1000 + 4 * pay);
    EXPECT_DOUBLE_EQ(lap * Area().GetEarningsPerSec(true), 2 * pay) << "the sign counts both";
    Do(fmt::format("sleep {}", 5 * lap));
    EXPECT_NEAR(wallet(), 1000 + 14 * pay, 2 * pay) << "and so does an absence";
}

TEST_F(Track, GoalsPayForThePlayerWhoKicked)
{
    Do("mode event soccer");
    Do(R"(until {"mode": "event"} 10)");
    Run(1);
    SlotUnitController &star = PlaceUnit(4), &beginner = PlaceUnit(1);
    star.SetIsEarning(true);
    while (!Scenes::FindObject("ShotOnGoal"))
        Run(0.02);
    star.SetIsEarning(false);
    beginner.SetIsEarning(true);
    Run(1);
    EXPECT_DOUBLE_EQ(Do("state")["currencies"]["EventCoins"].As<double>(),
                     1000 + 2 * double(GetEconomy().GetUnitSecPerLoop(4)) * GetEconomy().GetUnitEarnings(4));
}

TEST_F(Track, ShotsInTheAirPayNothingAfterAModeChange)
{
    Do("mode event soccer");
    Do(R"(until {"mode": "event"} 10)");
    Run(1);
    const double coins = Coins();
    Send(1);
    while (!Scenes::FindObject("ShotOnGoal"))
        Run(0.1);
    Do("mode cars");
    Do(R"(until {"mode": "cars"} 10)");
    Run(5);
    EXPECT_EQ(Coins(), coins);
}

// ---- Absences -------------------------------------------------------------------------------------

TEST_F(Track, ClockChangesNeverPayTooMuchOrTooLittle)
{
    Send(5);
    Run(10);
    Area().DoubleSpeed()->AddTimeOrStart(100);
    const double lap = double(GetEconomy().GetUnitSecPerLoop(5)) * GetEconomy().GetUnitEarnings(5);

    // Set back: nothing is paid or taken, and nitro doesn't last for a day.
    double coins = Coins();
    Restart(-24 * Hour);
    EXPECT_NEAR(Coins(), coins, lap);
    EXPECT_EQ(Windows(), "[]");
    Run(1);
    EXPECT_LT(Area().DoubleSpeed()->GetRemainingTimeInSeconds(), 102);

    // The absence after that counts like any other.
    Run(110); // until double speed is over
    coins = Coins();
    Restart(100);
    EXPECT_NEAR(Coins(), coins + 100 * GetEconomy().GetUnitEarnings(5), 3 * lap);

    // Far ahead: as much as the longest absence that counts, and finite.
    Restart(50 * 365 * 24 * Hour);
    Do(R"(until {"windows": ["OfflineEarnings"]} 5)");
    coins = Coins();
    _game.Quit();
    _game.Start();
    Do(R"(until {"screen": "Main"} 10)");
    const double longest = GetEconomy().GetOfflineEarningsSimulatedSecondsLegacy(10 * Hour);
    const double base = longest * double(OfflineEarnings::Settings().BaseMultiplier);
    EXPECT_NEAR(Coins(), coins + base * GetEconomy().GetUnitEarnings(5), 3 * lap);

    // And set back again: the record of the last absence lies in the future.
    coins = Coins();
    Restart(-50 * 365 * 24 * Hour);
    Run(0.5);
    EXPECT_NEAR(Coins(), coins, lap);
    EXPECT_EQ(Windows(), "[]");
}

TEST_F(Track, TheServerCanSendOutACarAndLimitOfflineEarnings)
{
    Do(R"(remote offline_earnings_settings {"UseFailsafe": true, "LimitSeconds": 7200})");
    PlaceUnit(3);
    PlaceUnit(6);
    Restart(3 * Hour);
    Do(R"(until {"windows": ["OfflineEarnings"]} 5)");
    EXPECT_THAT(Board(), testing::StartsWith("3 6* "));
    Run(1);
    const double coins = Coins();
    Do("tap OfflineEarnings/Frame/VideoRewardButton");
    Run(6);
    Do("tap LocalAd/Close");
    Run(1);
    Do("tap ClaimCurrency/Hero/Continue");
    Run(3);
    const double perSecond = GetEconomy().GetUnitEarnings(6);
    const double factor = 5; // the default for a record that doesn't name one
    EXPECT_NEAR(Coins(), coins + factor * 7200 * perSecond, 20 * perSecond);
}

TEST_F(Track, InvalidRemoteSpeedsAreIgnored)
{
    Do("unit 5");
    Do("drag slot:0 track");
    Do("run 0.5");
    Do(R"(remote unit_speed_multiplier {"default": 1e9})");
    Do(R"(remote unit_start_boost_speed {"default": 1e30})");
    RestartGame(); // would hang now and at every start
    Do("run 5");
    EXPECT_LT(Coins(), 3000);

    for (const char* name : {"main", "cars", "default"}) // the main game reads all three
    {
        Do(std::string("remote unit_speed_multiplier {\"") + name + "\": 3}");
        RestartGame();
        EXPECT_EQ(GetEconomy().UnitSpeedMultiplier(), 3) << name;
    }
    EXPECT_FALSE(log::TakeLines().empty()) << "the log must name what was refused";
}

TEST_F(Track, MultipliedClaimsSurviveAKillBeforeTheCoinsArrive)
{
    Send(5);
    const double perSecond = GetEconomy().GetUnitEarnings(5);
    const double lap = double(GetEconomy().GetUnitSecPerLoop(5)) * perSecond;
    const double offer = GetEconomy().GetOfflineEarningsSimulatedSecondsLegacy(2 * Hour) *
                         double(OfflineEarnings::Settings().BaseMultiplier) * perSecond;
    Do("give Diamonds 100");
    Restart(2 * Hour);
    Do(R"(until {"windows": ["OfflineEarnings"]} 5)");
    Run(1);
    const double before = Coins();
    Do("tap OfflineEarnings/Frame/DiamondRewardButton");
    Run(0.05);
    EXPECT_NE(Windows(), "[]") << "it still closes";
    Do("restart kill");
    Do(R"(until {"screen": "Main"} 10)");
    Run(1);
    EXPECT_EQ(Windows(), "[]");
    EXPECT_NEAR(Coins(), before + OfflineEarnings::Settings().DiamondMultiplier * offer, 3 * lap);
}

TEST_F(Track, AnUnansweredOfferIsPaidOnce)
{
    Send(5);
    const double perSecond = GetEconomy().GetUnitEarnings(5);
    const double lap = double(GetEconomy().GetUnitSecPerLoop(5)) * perSecond;
    const double offer = GetEconomy().GetOfflineEarningsSimulatedSecondsLegacy(2 * Hour) *
                         double(OfflineEarnings::Settings().BaseMultiplier) * perSecond;
    Restart(2 * Hour);
    Do(R"(until {"windows": ["OfflineEarnings"]} 5)");
    const double before = Coins();
    Do("restart kill"); // the player wasn't asked yet, so the offer stays
    Do(R"(until {"windows": ["OfflineEarnings"]} 10)");
    EXPECT_NEAR(Coins(), before, lap);
    Run(1); // until it is open
    Do("tap OfflineEarnings/Frame/ClaimButton");
    Run(2);
    EXPECT_NEAR(Coins(), before + offer, 2 * lap);
    Do("restart kill");
    Do(R"(until {"screen": "Main"} 10)");
    Run(1);
    EXPECT_EQ(Windows(), "[]");
    EXPECT_NEAR(Coins(), before + offer, 3 * lap);

    for (const bool isQuit : {true, false})
    {
        SCOPED_TRACE(isQuit ? "quit" : "another mode");
        Restart(2 * Hour);
        Do(R"(until {"windows": ["OfflineEarnings"]} 5)");
        const double coins = Coins();
        if (isQuit)
            Restart(0);
        else
        {
            Do("mode event");
            Do(R"(until {"mode": "event"} 10)");
        }
        EXPECT_NEAR(Coins(), coins + offer, lap);
        Run(3);
        EXPECT_EQ(Windows(), "[]");
        EXPECT_NEAR(Coins(), coins + offer, 2 * lap);
    }
}

// In the main game they turn while they hop.
TEST_F(Track, CoinsMatchTheMode)
{
    auto coins = [this] {
        return Area().Owner().Find("Payout/Coins")->Get<ParticleSystem>()->Effect()->Sprites;
    };
    EXPECT_EQ(coins().size(), 4u);
    Do("mode event neon");
    Do("run 4");
    ASSERT_EQ(coins().size(), 1u);
    EXPECT_EQ(coins()[0]->Name(), "event_coin_64");
    Do("mode cars");
    Do("run 4");
    EXPECT_EQ(coins().size(), 4u);
}

TEST_F(Track, OfManyPayoutsTheLargestAreShown)
{
    SceneObject& place = *Area().Owner().Find("Payout");
    for (double amount : {9, 1, 8, 2, 7, 3, 6, 4, 5, 2})
        place.Get<FinishLine>()->FinishReached(nullptr, {CurrencyID::Coins, amount});

    std::vector<double> shown;
    for (const CurrencyAddDisplay* display : place.GetAllInChildren<CurrencyAddDisplay>())
        shown.push_back(display->Amount());
    EXPECT_EQ(shown, (std::vector<double>{9, 8, 7, 6, 4, 5}));
}

} // namespace played
