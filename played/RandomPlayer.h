#pragma once

#include <cmath>
#include <set>

#include "engine/base/Random.h"
#include "played/PlayedGame.h"

namespace played
{

struct RandomGame
{
    std::string Mode; // and its theme
    double Seconds;
    int Seed;
    bool HasAllOffers = false; // later features are open, and there are sales
    bool HasTutorials = false;
    int FirstUnit = 0; // for players who have come far; 0 for a new one

    friend void PrintTo(const RandomGame& game, std::ostream* out)
    {
        *out << game.Mode << ", seed " << game.Seed;
    }
};

// Does whatever a finger can do on the main screen.
class RandomPlayer : public PlayedGame, public testing::WithParamInterface<RandomGame>
{
protected:
    static constexpr double SecondsPerIdleFrame = 0.05;

    explicit RandomPlayer(bool asksConsent = false) : PlayedGame(GetParam().HasTutorials, asksConsent) {}

    void Act()
    {
        // Half of the videos are watched to the end.
        if (engine::Scenes::FindObject("LocalAd"))
            return _random.Next(5) == 0 ? Try("tap LocalAd/Close") : void();
        if (_random.Next(5) == 0)
            Try("tap Report/Tutor/Continue"); // it may cover a window
        if (_random.Next(10) == 0)
            for (const char* step : {"Completed/Finish", "Available/Buy"})
                Try(std::string("tap BoardNextSlot/") + step);
        const Json state = Do("state");
        if (GetParam().HasTutorials && TryFollowTutorial(state["tutorial"]))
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
                CloseWindow(window);
            else
                Try("tap " + RandomPoint());
            return;
        }
        TouchMainScreen(int(state["slots"].Size()));
    }
    void TouchMainScreen(int slots)
    {
        auto slot = [&] { return "slot:" + std::to_string(_random.Next(slots)); };
        switch (_random.Next(22))
        {
        case 0:
            return Try("tap MainButtons/Shop");
        case 1:
            return Try("tap MainButtons/Tune");
        case 2:
            return Try("tap EarningsBoard/Boost");
        case 3:
            return Try("tap " + RandomPoint());
        case 4:
            return Try("tap " + slot());
        case 5:
            return Try("drag " + slot() + " " + RandomPoint());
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
            return Try("tap MainButtons/Free/Button"); // shown while coins are short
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
    // Uses the window for its purpose. Returns false if it has nothing to aim for.
    bool UseWindow(const std::string& window)
    {
        // Buttons that cost a video or diamonds.
        static const std::map<std::string, std::vector<std::string>> Offers = {
            {"BigSale", {"VideoRewardButton", "DiamondRewardButton"}},
            {"Box", {"VideoButton", "PurchaseWithDiamondsButton"}},
            {"FreeUpgrade", {"VideoRewardButton", "DiamondRewardButton"}},
            {"MultiplyReward", {"VideoButton", "DeclineButton"}},
            {"OfflineEarnings", {"VideoRewardButton", "DiamondRewardButton"}},
            {"SpeedUp", {"VideoButton", "PurchaseWithDiamondsButton"}},
            {"TimePotions", {"Rows/Small/Buy", "Rows/Medium/Buy", "Rows/Large/Buy"}},
        };
        // The shop opens at the best units.
        const int rowsAbove = window == "Shop" ? std::max(Do("state")["highestUnit"].Or(0) - 5, 0) : 0;
        const std::string row = "tap Content/" + std::to_string(rowsAbove + 1 + _random.Next(5));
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
        else if (window == "LuckyWheel")
            Try("tap " + OneOf({"FreeSpinButton", "BuySpin"}));
        else if (const auto offers = Offers.find(window); offers != Offers.end())
            Try("tap " + window + "/Frame/" + OneOf(offers->second));
        else
            return false;
        return true;
    }
    std::string OneOf(const std::vector<std::string>& names)
    {
        return names[size_t(_random.Next(int(names.size())))];
    }
    // Does as told half of the time. Skips are rare: a player who skips everything sees no tutorial.
    bool TryFollowTutorial(const Json& tutorial)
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
    // Any point but those on the button that leads to another mode: the ledger covers only one.
    std::string RandomPoint()
    {
        const int x = _random.Next(1080), y = _random.Next(1920);
        const bool isEventButton = x > 140 && x < 310 && y > 1590 && y < 1780;
        return std::to_string(isEventButton ? 0 : x) + "," + std::to_string(y);
    }
    void CloseWindow(const std::string& window)
    {
        Try("tap NetworkConsent/Frame/Reject"); // above the settings
        for (const char* button : {"/Hero/Continue", "/Hero/Close", "/Frame/Close", "/Frame/LeftButton",
                                   "/Frame/RightButton", "/Frame/Reward/ClaimButton", "/Exit/Close"})
            Try("tap " + window + button);
        Wait(1);
    }
    // Closes whatever is in the way until the shop opens. Returns false if that takes too long.
    bool TryReachShop()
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
                CloseWindow(window);
            else
                for (const char* target : {"1070,960", "Report/Tutor/Continue", "MainButtons/Shop"})
                    Try(std::string("tap ") + target); // the first tap ends an announcement
            Wait(1);
        }
        return false;
    }
    // Lets time pass. The frame rate of a slow phone is enough for that.
    void Wait(double seconds)
    {
        for (; seconds > 0; seconds -= SecondsPerIdleFrame)
            _game.Frame(SecondsPerIdleFrame);
    }
    // Does nothing if the target can't be touched now.
    void Try(const std::string& touch) { _driver.Answer(touch); }

    int _touchesOfWindows = 0; // in a row
    int _touchesOfTutorial = 0;
    std::set<std::string> _tutorials; // seen so far
    LibraryRandom _random{GetParam().Seed};
};

} // namespace played
