#include <set>

#include "engine/base/Random.h"
#include "engine/services/LocalAnswers.h"
#include "framework/core/AGame.h"
#include "framework/data/timers/TimerManager.h"
#include "game/board/slots/SlotContentManager.h"
#include "game/meta/events/EventManager.h"
#include "game/shell/ads/InterstitialDisplayManager.h"
#include "game/shell/mode/GameMode.h"
#include "played/BoardLedger.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

constexpr double Hours = 3600;
constexpr double SecondsPerIdleFrame = 0.05;

struct Game
{
    std::string Mode; // and its theme
    double Seconds;
    int Seed;
    bool HasAllOffers = false; // later features are open, and there are sales
    bool HasTutorials = false;
    int FirstUnit = 0; // who has come far begins with it

    friend void PrintTo(const Game& game, std::ostream* out) { *out << game.Mode << ", seed " << game.Seed; }
};

// For a video or diamonds.
const std::map<std::string, std::vector<std::string>> OffersOfWindows = {
    {"BigSale", {"VideoRewardButton", "DiamondRewardButton"}},
    {"Box", {"VideoButton", "PurchaseWithDiamondsButton"}},
    {"FreeUpgrade", {"VideoRewardButton", "DiamondRewardButton"}},
    {"LuckyWheel", {"FreeSpinButton", "BuySpin"}},
    {"MultiplyReward", {"VideoButton", "DeclineButton"}},
    {"OfflineEarnings", {"VideoRewardButton", "DiamondRewardButton"}},
    {"SpeedUp", {"VideoButton", "PurchaseWithDiamondsButton"}},
    {"TimePotions", {"Rows/Small/Buy", "Rows/Medium/Buy", "Rows/Large/Buy"}},
};

// Does whatever a finger can do on the main screen.
class RandomPlayer : public PlayedGame, public testing::WithParamInterface<Game>
{
protected:
    explicit RandomPlayer(bool isAsked = false) : PlayedGame(GetParam().HasTutorials, isAsked) {}

    void Act()
    {
        // Half of the videos are watched to the end.
        if (engine::Scenes::FindObject("LocalAd"))
            return _random.Next(5) == 0 ? Try("tap LocalAd/Close") : void();
        if (_random.Next(5) == 0)
        {
            Try("tap Report/Tutor/Continue"); // it may stand above a window
        }
        if (_random.Next(10) == 0)
            for (const char* step : {"Completed/Finish", "Available/Buy"})
                Try(std::string("tap BoardNextSlot/") + step);
        const Json state = Do("state");
        if (GetParam().HasTutorials && Learn(state["tutorial"]))
            return;
        _touchesOfWindows = state["windows"].Size() > 0 ? _touchesOfWindows + 1 : 0;
        ASSERT_LT(_touchesOfWindows, 100) << "nothing closes " << state["windows"].Write();
        if (const Json& windows = state["windows"]; windows.Size() > 0)
        {
            const std::string window = windows[windows.Size() - 1].As<std::string>();
            if (_random.Next(2) == 0 && UseWindow(window))
                return;
            // A quest may lead to another mode, as the event's button does.
            if (_random.Next(3) > 0 || window == "Quests")
                Leave(window);
            else
                Try("tap " + Anywhere());
            return;
        }
        const int slots = int(state["slots"].Size());
        auto slot = [&]
        {
            return "slot:" + std::to_string(_random.Next(slots));
        };
        switch (_random.Next(22))
        {
        case 0:
            return Try("tap MainButtons/Shop");
        case 1:
            return Try("tap MainButtons/Tune");
        case 2:
            return Try("tap Boost");
        case 3:
            return Try("tap " + Anywhere());
        case 4:
            return Try("tap " + slot());
        case 5:
            return Try("drag " + slot() + " " + Anywhere());
        case 6:
            return Try("drag " + slot() + " bin");
        case 7:
        case 8:
            return Try("drag " + slot() + " track");
        case 9:
            return void(Do("sleep " + std::to_string(std::pow(10, 5 * _random.NextDouble()))));
        case 10:
        case 11:
        case 12:
            Try("tap MainButtons/Buy");
            return Try("tap MainButtons/Free/Button"); // there while coins are short
        case 13:
            Try("tap More");
            Wait(0.2);
            return Try("tap Menu/" + OneOf({"Wheel", "Mystery", "Potions"}));
        case 14:
            return Try("tap " +
                       OneOf({"MainButtons/AutoMerge", "MainButtons/AutoMerge/Video", "QuestsButton"}));
        default:
            return Try("drag " + slot() + " " + slot());
        }
    }
    // What the window is for. False: there is nothing that he would aim at.
    bool UseWindow(const std::string& window)
    {
        const std::string row = "tap Content/" + std::to_string(1 + _random.Next(5));
        if (window == "Shop")
            Try(row + OneOf({"/FreeButton", "/PurchaseButton"}));
        else if (window == "Upgrades")
            for (const char* button : {"/Claim", "/PurchaseButton", "/Upgrading/Skip"})
                Try(row + button);
        else if (window == "Quests")
            Try(row + "/ClaimableState/ClaimButton");
        else if (window == "MysteryBox")
        {
            Try("tap ClaimOverlay/ClaimButton");
            Try("tap Boxes/" + std::to_string(1 + _random.Next(5)));
        }
        else if (window == "PromoCodeOffer")
            Try("tap GetTheCodeVideoButton");
        else if (const auto offers = OffersOfWindows.find(window); offers != OffersOfWindows.end())
            Try("tap " + window + "/Frame/" + OneOf(offers->second));
        else
            return false;
        return true;
    }
    std::string OneOf(const std::vector<std::string>& names)
    {
        return names[size_t(_random.Next(int(names.size())))];
    }
    // Half the time he does what he is told. Who skips all learns nothing.
    bool Learn(const Json& tutorial)
    {
        _touchesOfTutorial = tutorial.IsNull() ? 0 : _touchesOfTutorial + 1;
        EXPECT_LT(_touchesOfTutorial, 60) << "nothing ends " << tutorial.Write();
        if (tutorial.IsNull() || _random.Next(2) == 0)
            return false;
        if (_touchesOfTutorial < 5 && _random.Next(30) == 0)
            Try("tap Tutorial/Skip");
        else
            FollowTutorial();
        _tutorials.insert(tutorial["list"].AsText());
        return true;
    }
    // But for the button that leads to another mode: the books are those of one.
    std::string Anywhere()
    {
        const int x = _random.Next(1080), y = _random.Next(1920);
        const bool isEventButton = x > 140 && x < 310 && y > 1590 && y < 1780;
        return std::to_string(isEventButton ? 0 : x) + "," + std::to_string(y);
    }
    void Leave(const std::string& window)
    {
        Try("tap NetworkConsent/Frame/Reject"); // above the settings
        for (const char* way : {"/Hero/Continue", "/Hero/Close", "/Frame/Close", "/Frame/LeftButton",
                                "/Frame/RightButton", "/Frame/Reward/ClaimButton", "/Exit/Close"})
            Try("tap " + window + way);
        Wait(1);
    }
    // Answers whatever stands before him until he gets there.
    bool FindsTheShop()
    {
        for (int touch = 0; touch < 60; ++touch)
        {
            const Json state = Do("state");
            const Json& windows = state["windows"];
            const std::string window =
                windows.Size() > 0 ? windows[windows.Size() - 1].As<std::string>() : "";
            if (window == "Shop")
                return true;
            if (engine::Scenes::FindObject("LocalAd"))
                Try("tap LocalAd/Close");
            else if (!state["tutorial"].IsNull() && touch % 2 == 0) // it may wait for the window to close
                FollowTutorial();
            else if (!window.empty())
                Leave(window);
            else
                for (const char* touch : {"1070,960", "Report/Tutor/Continue", "MainButtons/Shop"})
                    Try(std::string("tap ") + touch); // the first one ends an announcement
            Wait(1);
        }
        return false;
    }
    // Nobody looks: a slow phone would do.
    void Wait(double seconds)
    {
        for (; seconds > 0; seconds -= SecondsPerIdleFrame)
            _game.Frame(SecondsPerIdleFrame);
    }
    // What can't be touched now is left alone.
    void Try(const std::string& touch) { _driver.Answer(touch); }

    int _touchesOfWindows = 0; // in a row
    int _touchesOfTutorial = 0;
    std::set<std::string> _tutorials; // that he has seen
    LibraryRandom _random{GetParam().Seed};
};

// His phone kills the game at any moment.
class InterruptedPlayer : public RandomPlayer
{
protected:
    // Merges don't change it.
    static double ValueOfBoard()
    {
        const std::vector<int> cars = game::GameMode::Current()->SlotContentManager()->GetUnitCountsByLevel();
        double value = 0;
        for (size_t i = 0; i < cars.size(); ++i)
            value += std::ldexp(cars[i], int(i));
        return value;
    }
};

// Always in the middle of something when something else comes by itself.
class BusyPlayer : public RandomPlayer
{
protected:
    void Begin(const std::vector<std::string>& touches)
    {
        for (const std::string& touch : touches)
        {
            Try(touch);
            Wait(0.7);
        }
    }
    // Nothing is left open, and nothing waits for its turn.
    bool ComesToRest()
    {
        for (int seconds = 0; seconds < 10 && engine::Scenes::FindObject("LocalAd"); ++seconds)
            Wait(1); // he watches it to the end
        for (int attempt = 0; attempt < 10 && FindsTheShop(); ++attempt)
        {
            Leave("Shop");
            Wait(1);
            if (Do("state")["windows"].Size() == 0 && !engine::Scenes::FindObject("LocalAd"))
                return true;
        }
        return false;
    }
    void Surprise(const std::string& what)
    {
        game::CooldownTimer& ads = velk::AGame::Service<game::InterstitialDisplayManager>()->Cooldown;
        if (what == "event")
            velk::TimerManager::Service()->CreateTimer(game::EventManager::TimerID, 0.05f);
        else if (what != "interstitial")
            Try(what);
        else if (!ads.IsPaused())
            ads.SetExpireTime(Time::UnscaledNow());
    }
};

// Whatever is explained, announced or open: he presses "back", lays the phone down, goes to another world or
// ends the game in its middle, and a finger rests where it was.
class RestlessBeginner : public RandomPlayer
{
protected:
    RestlessBeginner() : RandomPlayer(true) {}

    void Interrupt()
    {
        switch (_random.Next(12))
        {
        case 0:
            return StartAgain(_random.Next(2) == 0);
        case 1:
            return void(Do("sleep " + std::to_string(std::pow(10, 5 * _random.NextDouble()))));
        case 2:
            return Try("mode " +
                       OneOf({"cars", "cars", "event food", "short_event reef", "short_event zoo"}));
        case 3:
        case 4:
            Try("press " + Anywhere());
            Wait(2 * _random.NextDouble());
            return Try("lift");
        default:
            return Try("back");
        }
    }
    // Takes him to where something is explained sooner than his play would.
    void BeLucky()
    {
        const int best = Do("state")["highestUnit"].Or(0); // none between two modes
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
    // The last block takes long at home. So he visits an event, whose board is soon full.
    void BuildWithoutBeingTold()
    {
        constexpr double Long = 100; // seconds
        for (const char* command : {"tutorial skip", "give XP 3000", "give Coins 1000000"})
            Do(command);
        while (Do("state")["timers"]["main_slot_construction"].Or(0.) < Long)
        {
            Wait(1);
            for (const char* button : {"LevelUp/Hero/Continue", "Completed/Finish", "Available/Buy"})
                Try(std::string("tap ") + button);
        }
        Do("mode event food");
        Wait(3);
        Do("give XP 16"); // room for another block
        Do(R"(until {"windows": ["LevelUp"]} 8)");
        Leave("LevelUp");
        for (const char* level : {"1", "2", "3", "4"})
            Do(std::string("unit ") + level);
    }
    // A window has just opened, and something in it will be explained.
    void ChangeHisMind()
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
};

} // namespace

TEST_P(RestlessBeginner, IsNeverLockedIn)
{
    GetParam().Seed % 2 == 0 ? BuildWithoutBeingTold() : ChangeHisMind();
    for (int touch = 0; touch < 300 && !HasFailure(); ++touch)
    {
        if (_touchesOfTutorial < 5 && _random.Next(5) == 0)
            Interrupt();
        else if (_random.Next(8) == 0)
            BeLucky();
        else
            Act();
        Wait(_random.NextDouble());
        if (touch % 100 == 99)
        {
            ASSERT_TRUE(FindsTheShop())
                << Do("state")["tutorial"].Write() << _driver.Answer("tap MainButtons/Shop");
        }
    }
}

TEST_P(BusyPlayer, LosesNothingAndGoesOn)
{
    const std::vector<std::vector<std::string>> doings = {
        {"press slot:2", "move 540,1000"},
        {"press MainButtons/Buy"},
        {"tap MainButtons/Tune", "tap Upgrades/Frame/List/Content/1/PurchaseButton"},
        {"tap MainButtons/Shop", "tap Shop/Frame/List/Content/9/PurchaseButton"},
        {"tap EarningsBoard/Boost", "tap SpeedUp/Frame/VideoButton"},
        {"tap AutoMerge", "tap AutoMerge/Video"},
        {"tap More", "tap Menu/Wheel", "tap LuckyWheel/Hero/FreeSpinButton"},
    };
    const std::vector<std::string> surprises = {"give XP 1500", "sleep 20", "sleep 2000",
                                                "offer 600",    "event",    "interstitial"};
    Do("remote interstitial_config {\"MinSessionIndex\": 0}");
    StartAgain();
    for (const char* command :
         {"give XP 2500", "unit 12", "unit 12", "give Diamonds 10000", "give Coins 1e12"})
        Do(command);
    Do("ads watch");
    ASSERT_TRUE(ComesToRest());
    Do("drag slot:0 track");
    BoardLedger ledger;
    _game.AfterFrame = [&]
    {
        ledger.CheckFrame();
    };
    for (const auto& doing : doings)
        for (const std::string& surprise : surprises)
        {
            Begin(doing);
            Wait(_random.NextDouble());
            Surprise(surprise);
            Wait(2 * _random.NextDouble());
            Try("lift");
            ASSERT_TRUE(ComesToRest()) << doing.back() << ", " << surprise;
            ASSERT_THAT(ledger.Faults(), testing::IsEmpty()) << doing.back() << ", " << surprise;
        }
    Wait(62); // what is late by then is lost
    _game.AfterFrame = {};
    EXPECT_THAT(ledger.Faults(), testing::IsEmpty());
    for (const char* entry : {"purchase", "upgrade", "wheel", "level", "absence", "night"})
        EXPECT_GT(ledger.Entries().contains(entry) ? ledger.Entries().at(entry) : 0, 0) << entry;
}

TEST_P(RandomPlayer, NeverLosesOrDoublesAUnitOrACoin)
{
    if (GetParam().Mode != "cars")
        Do("mode " + GetParam().Mode);
    if (GetParam().HasAllOffers)
    {
        Do(R"(remote big_sale_config {"Enabled":true,"TriggerChance":0.5,"MinUnitLevel":1,"CooldownSeconds":60})");
        StartAgain();
    }
    if (GetParam().FirstUnit > 0)
        Do("unit " + std::to_string(GetParam().FirstUnit));
    LocalSettings::Set("ads", "rewardAfterClose", GetParam().Seed % 2 == 0);
    Do("run 4");
    BoardLedger ledger;
    double seconds = 0;
    _game.AfterFrame = [&]
    {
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

TEST_P(InterruptedPlayer, KeepsWhatHeHas)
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
        StartAgain(true);
        EXPECT_GE(ValueOfBoard(), value) << "kill " << kill;
        EXPECT_GE(Diamonds(), diamonds) << "kill " << kill;
        EXPECT_LE(Diamonds(), diamonds + 10) << "kill " << kill;
    }
}

INSTANTIATE_TEST_SUITE_P(Games, BusyPlayer, testing::Values(Game{"cars", 0, 1}, Game{"cars", 0, 2}));

INSTANTIATE_TEST_SUITE_P(Games, InterruptedPlayer, testing::Values(Game{"cars", 0, 1}, Game{"cars", 0, 2}));

INSTANTIATE_TEST_SUITE_P(
    Games, RandomPlayer,
    testing::Values(Game{"cars", 4 * Hours, 1}, Game{"cars", 4 * Hours, 2}, Game{"cars", 4 * Hours, 3},
                    Game{"event food", 2 * Hours, 4}, Game{"short_event reef", 2 * Hours, 5},
                    Game{"short_event zoo", 2 * Hours, 6}, Game{"short_event trucks", 2 * Hours, 7},
                    Game{"short_event tanks", 2 * Hours, 8}, Game{"short_event animals", 2 * Hours, 9}));

INSTANTIATE_TEST_SUITE_P(LaterGames, RandomPlayer,
                         testing::Values(Game{"cars", 2 * Hours, 8, true, false, 8},
                                         Game{"cars", 4 * Hours, 21, false, false, 12},
                                         Game{"cars", 4 * Hours, 22, false, false, 16}));

// Too long for every day.
INSTANTIATE_TEST_SUITE_P(DISABLED_TenHours, RandomPlayer,
                         testing::ValuesIn(
                             []
                             {
                                 std::vector<Game> games;
                                 for (int seed = 30; seed < 35; ++seed)
                                     for (const char* mode :
                                          {"cars", "event food", "short_event reef", "short_event zoo",
                                           "short_event trucks", "short_event tanks", "short_event animals"})
                                         games.push_back({mode, 10 * Hours, seed});
                                 return games;
                             }()));

std::vector<Game> RestlessGames(int first, int count)
{
    std::vector<Game> games;
    for (int seed = first; seed < first + count; ++seed)
        games.push_back({"cars", 0, seed, false, true});
    return games;
}
INSTANTIATE_TEST_SUITE_P(Beginners, RestlessBeginner, testing::ValuesIn(RestlessGames(1, 6)));
INSTANTIATE_TEST_SUITE_P(DISABLED_ManyBeginners, RestlessBeginner,
                         testing::ValuesIn(RestlessGames(100, 300)));

INSTANTIATE_TEST_SUITE_P(Beginners, RandomPlayer,
                         testing::Values(Game{"cars", 2 * Hours, 11, false, true},
                                         Game{"cars", 2 * Hours, 12, false, true},
                                         Game{"event food", 1 * Hours, 13, false, true}));

} // namespace played
