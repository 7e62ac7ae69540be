#include "engine/base/Random.h"
#include "framework/core/sequence/Sequencer.h"
#include "game/economy_ui/popups/NotificationQueueManager.h"
#include "game/model/events/BoxEvents.h"
#include "game/model/events/OfferEvents.h"
#include "game/model/events/ShopUpgradeEvents.h"
#include "game/model/events/SpeedEvents.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using namespace game;

constexpr double SecondsPerFrame = 0.05;

// Rewards come at any moment, whatever is open, while the player runs from window to window and mode to mode.
class RewardStorm : public PlayedGame
{
protected:
    void Reward()
    {
        _shown.push_back(0);
        const Action<> shown = [this, index = _shown.size() - 1] { ++_shown[index]; };
        const Ref<EventAggregator> events = MergerGame::EventAggregator();
        switch (_random.Next(5))
        {
        case 0:
            return events->Trigger(EventGoldenBoxGained(3, shown));
        case 1:
            return events->Trigger(EventTimePotionClaimed(30, {CurrencyID::Coins, 500}, shown));
        case 2:
            return events->Trigger(EventSpeedUpNotify(false, shown));
        case 3:
            return events->Trigger(EventShopUpgradeReceived(UpgradeType::Track, 2, shown));
        default:
            EventUnitRewardReceived unit(shown);
            unit.UnitLevel = 3;
            return events->Trigger(unit);
        }
    }
    void Act()
    {
        constexpr const char* Buttons[] = {
            "MainButtons/Shop", "MainButtons/Tune", "Settings",     "EarningsBoard/Boost", "More",
            "Menu/Wheel",       "Menu/Mystery",     "QuestsButton", "FreeSpinButton",      "BuySpin",
            "MainButtons/Buy"};
        constexpr const char* Modes[] = {"cars", "event food", "event reef", "event zoo", "event neon"};
        if (_random.Next(3) == 0)
            Reward();
        if (_random.Next(25) == 0)
            Try("mode " + std::string(Modes[_random.Next(int(std::size(Modes)))]));
        if (_random.Next(3) == 0)
            return Try("back");
        Try("tap " + std::string(Buttons[_random.Next(int(std::size(Buttons)))]));
    }
    void Wait(double seconds)
    {
        for (; seconds > 0; seconds -= SecondsPerFrame)
            _game.Frame(SecondsPerFrame);
    }
    void Try(const std::string& touch) { _driver.Answer(touch); } // may fail

    std::vector<int> _shown; // how often each reward was shown
    LibraryRandom _random{7};
};

} // namespace

TEST_F(RewardStorm, ShowsEachRewardOnce)
{
    Do("unit Leaderboards"); // every feature is open
    for (double seconds = 0; seconds < 3600;)
    {
        const double pause = 0.05 + 3 * _random.NextDouble();
        Act();
        Wait(pause);
        seconds += pause;
    }
    for (int i = 0; i < 60; ++i)
    {
        Try("back");
        Wait(10);
    }
    EXPECT_GT(_shown.size(), 500u);
    EXPECT_THAT(_shown, testing::Each(1));
    EXPECT_FALSE(NotificationQueueManager::IsSuppressed());
    EXPECT_FALSE(NotificationQueueManager::DisplayingNotification());
    EXPECT_EQ(Do("state")["windows"].Size(), 0u);
}

} // namespace played
