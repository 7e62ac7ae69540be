#include <set>

#include "engine/base/Files.h"
#include "engine/core/Time.h"
#include "engine/services/Device.h"
#include "engine/services/LocalAnswers.h"
#include "engine/services/LocalNotifications.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/data/storage/Crypt.h"
#include "framework/data/timers/TimerManager.h"
#include "game/meta/offers/SpecialOffersManager.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/OfferEvents.h"
#include "game/model/save/StorePasswords.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/events/AEventManager.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/mode/GameModeDefinition.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/shell/unlocks/FeatureUnlockAnim.h"
#include "game/shell/wheel/LuckyWheel.h"
#include "game/shell/windows/Interruptions.h"
#include "game/track/ABaseEarningArea.h"
#include "game/track/OfflineEarnings.h"
#include "played/PlayedGame.h"
#include "services/ads/VideoButton.h"

namespace played
{
namespace
{

using testing::HasSubstr;
using testing::Not;

// Events open with the sixth car.
class Events : public PlayedGame
{
protected:
    Events()
    {
        DisableOfflineFailsafe();
        Do("unit Events");
        Do("run 1");
    }

    std::string Running() { return Do("state")["event"]["current"].As<std::string>(); }
    std::string Next() { return Do("state")["event"]["next"].As<std::string>(); }
    std::string Mode() { return Do("state")["mode"].Or(std::string()); }
    std::string Windows() { return Do("state")["windows"].Write(); }
    double Money(const char* currency) { return Do("state")["currencies"][currency].As<double>(); }
    double SecondsLeft() { return Do("state")["event"]["seconds"].As<double>(); }

    // Sleeps until that many seconds before the next step of the rotation.
    void SleepUntil(double secondsBefore)
    {
        Do(fmt::format("sleep {}", std::max(0., SecondsLeft() - secondsBefore)));
    }
    void WaitForEvent()
    {
        SleepUntil(0.5);
        Do("run 2");
        ASSERT_NE(Running(), "");
    }
    void Enter()
    {
        Do("ads none"); // otherwise one may appear when the mode changes
        Do("tap EventButton");
        const auto event = game::AEventManager::Instance()->CurrentEvent();
        Do(fmt::format(R"(until {{"mode": "{}"}} 10)", event->GameModeDefinition->Name()));
        Do("run 2");
    }
    void GoHome()
    {
        Do("tap EventButton");
        Do(R"(until {"mode": "cars"} 10)");
        Do("run 2");
    }
    void Claim()
    {
        Do(R"(until {"windows": ["EventOver"]} 30)");
        Do("run 1");
        Do("tap ClaimRewardsButton");
        Do(R"(until {"windows": []} 3)");
    }
    // The announcement that is still waiting for its turn; empty if there is none.
    std::string PendingAnnouncement()
    {
        Do("run 62");
        Do("tap MainButtons/Shop");
        Do("run 1");
        Do("tap Shop/Frame/Close");
        Do("run 3");
        return Do("state")["announcement"].AsText();
    }
    // What must be the same after an event as it was before.
    std::string MainGame()
    {
        const Json state = Do("state");
        return fmt::format("{} {} {} {}", state["currencies"]["Coins"].As<double>(), state["xp"].As<int>(),
                           state["playerLevel"].As<int>(), state["highestUnit"].As<int>());
    }
};

} // namespace

// Each ends while the player is somewhere else. The reward comes once, and the main game stays the same.
TEST_F(Events, TakeTheirTurnsAndEndWhereverThePlayerIs)
{
    const std::vector<std::function<void()>> whereabouts{
        [this] { GoHome(); },
        [] {}, // still in the event
        [this] { Do("tap MainButtons/Shop"); },
        [this] {
            Do("tap PlayerHud/Player");
            SleepUntil(0);
            Do("run 9.8");
            Do("tap PlayerProfile/Frame/EditName"); // just when all windows are closed
        },
        [this] {
            GoHome();
            Do("tap MainButtons/Shop");
            SleepUntil(1);
            Do("run 20");
            EXPECT_EQ(Windows(), R"(["Shop"])") << "purchases in the main game aren't interrupted";
            Do("tap Shop/Frame/Close");
        },
        [this] {
            GoHome();
            SleepUntil(0.1);
            Do("tap EventButton");
            Do("run 0.5");
        },
        [this] { Do("sleep 600000"); },
        [this] {
            Do("restart");
            Do(R"(until {"screen": "Main"} 10)");
        },
    };
    const std::string mainGame = MainGame();
    std::set<std::string> themes;
    const size_t events = game::AEventManager::Instance()->EventDefinitions().size();
    for (size_t turn = 0; turn < events; ++turn)
    {
        SCOPED_TRACE(Next());
        const std::string event = Next();
        EXPECT_TRUE(themes.insert(event).second) << "all others come first";
        WaitForEvent();
        EXPECT_EQ(Running(), event);
        Enter();
        EXPECT_EQ(Do("state")["highestUnit"].As<int>(), 1);
        EXPECT_EQ(Money("EventCoins"), 1000);
        Do("give EventCoins 500");
        Do("give XP 40");
        Discover(2);
        const double diamonds = Diamonds();

        whereabouts[turn % whereabouts.size()]();
        if (!Running().empty())
            SleepUntil(0.5);
        Claim();
        Do("run 1");
        EXPECT_EQ(Diamonds(), diamonds + 30);
        EXPECT_EQ(Mode(), "cars");
        EXPECT_EQ(Running(), "");
        EXPECT_EQ(MainGame(), mainGame);
    }
    EXPECT_EQ(themes.size(), events);
    EXPECT_EQ(Next(), "food") << "and from the start again";
}

TEST_F(Events, PayOnceIfTheGameIsKilledWhileTheyEnd)
{
    for (int frames = 0; frames < 400; frames += 17)
    {
        SCOPED_TRACE(frames);
        WaitForEvent();
        Enter();
        Discover(2);
        const double diamonds = Diamonds();
        SleepUntil(0.1);
        Do(fmt::format("run {}", frames / 60.));
        RestartGame(true);
        Claim();
        RestartGame(true);
        Do("run 3");
        EXPECT_EQ(Windows(), "[]");
        EXPECT_EQ(Diamonds(), diamonds + 30);
        EXPECT_EQ(Money("EventCoins"), 1000);
        EXPECT_NE(Next(), "");
    }
}

TEST_F(Events, PayOnceIfAnUpdateRemovesThemBeforeTheirSummaryIsRead)
{
    WaitForEvent();
    Enter();
    Discover(2);
    const double diamonds = Diamonds();
    SleepUntil(0.1);
    Do(R"(until {"windows": ["EventOver"]} 30)");
    const velk::Crypt crypt(game::StorePasswords::Current()->EventData);
    _game.Quit();
    const std::string path = _device.Path() + "/eventdata.dat", event = R"("EventID":"food")";
    std::string data = crypt.Decrypt(*files::Read(path)).value();
    files::Write(path, crypt.Encrypt(data.replace(data.find(event), event.size(), R"("EventID":"removed")")));
    for (int start = 0; start < 2; ++start)
    {
        RestartGame(true);
        Do("run 3");
        EXPECT_EQ(Windows(), "[]");
        EXPECT_EQ(Diamonds(), diamonds + 30);
    }
}

TEST_F(Events, StartFromScratchEachTime)
{
    const auto play = [this] {
        EXPECT_EQ(Board(), "- - - - ");
        EXPECT_EQ(game::GameMode::Current()->SaveData().Statistics().TotalEarnings, 0);
        Discover(2); // with its window
        const double diamonds = Diamonds();
        Do("give XP 100");
        Do(R"(until {"windows": ["LevelUp"]} 12)");
        Do("run 2");
        Do("tap LevelUp/Hero/Continue");
        Do(R"(until {"windows": []} 5)");
        Do("run 2");
        return Diamonds() - diamonds;
    };
    WaitForEvent();
    Enter();
    const double won = play();
    SleepUntil(0.1);
    Claim();
    Do("sleep 3600"); // not an absence from the event
    Do("mode event");
    Do(R"(until {"mode": "event"} 10)");
    Do("run 2");
    EXPECT_EQ(play(), won);
}

TEST_F(Events, AreAnnouncedOnTheirButtonAndWarnBeforeTheyEnd)
{
    game::FeatureUnlockAnim::SetSilent(false);
    const auto isActive = [this](const char* path) {
        return Do(fmt::format("tree {} 0", path))["active"].As<bool>();
    };
    const auto isAnnounced = [] {
        return game::FeatureUnlockAnim::Instance()->Owner().Find("Icon")->IsActive();
    };
    Do("tap EventButton");
    EXPECT_TRUE(isActive("EventButton/Soon"));
    EXPECT_EQ(Mode(), "cars");

    const auto isAnnouncedAtTheNextStart = [&] {
        Do("restart");
        game::FeatureUnlockAnim::SetSilent(false);
        Do(R"(until {"screen": "Main"} 10)");
        Do("run 3");
        return isAnnounced();
    };
    game::Interruptions::StartCooldown(); // as if something had just interrupted the player
    WaitForEvent();
    EXPECT_FALSE(isAnnounced());
    EXPECT_TRUE(isAnnouncedAtTheNextStart());
    Do("tap 540,300");
    Do("run 2");
    EXPECT_FALSE(isAnnouncedAtTheNextStart()) << "once for each event";
    EXPECT_FALSE(isActive("EventButton/Soon"));
    Enter();
    SleepUntil(15 * 60 + 1);
    Do("run 1.5");
    EXPECT_EQ(_driver.FindObject("Toast/Panel/Text").Get<AText>()->GetText(), "Street food ends in 15 min");
}

// "Coming soon!" may still be waiting when an event begins.
TEST_F(Events, AreAnnouncedOnceAndOnlyBeforeTheFirstVisit)
{
    game::FeatureUnlockAnim::SetSilent(false);
    game::Interruptions::StartCooldown();
    const Ref<game::AEventManager> events = game::AEventManager::Instance();
    events->SignalNextEventChanged.Dispatch(events->NextEvent());
    WaitForEvent();
    EXPECT_EQ(PendingAnnouncement(), "event_new");
    Do("tap 540,300");
    Do("run 2");
    EXPECT_EQ(PendingAnnouncement(), "");

    game::Interruptions::StartCooldown();
    events->SignalNextEventChanged.Dispatch(events->CurrentEvent());
    Enter();
    GoHome();
    EXPECT_EQ(PendingAnnouncement(), "");
}

TEST_F(Events, AreNotStillComingSoonIfThePlayerReturnsToThatBanner)
{
    game::FeatureUnlockAnim::SetSilent(false);
    const Ref<game::AEventManager> events = game::AEventManager::Instance();
    events->SignalNextEventChanged.Dispatch(events->NextEvent());
    Do(R"(until {"announcement": "event_upcoming"} 5)");
    WaitForEvent();
    EXPECT_EQ(Do("state")["announcement"].AsText(), "event_new");
    Do("tap 540,300");
    Do("run 2");
    EXPECT_EQ(PendingAnnouncement(), "") << "once is enough";
}

// "Coming soon!" is due, but can't be shown yet.
TEST_F(Events, AreAnnouncedOnceIfTheyBeginWhileAWindowIsOpen)
{
    game::FeatureUnlockAnim::SetSilent(false);
    Do("tap MainButtons/Shop");
    Do("run 1");
    const Ref<game::AEventManager> events = game::AEventManager::Instance();
    events->SignalNextEventChanged.Dispatch(events->NextEvent());
    WaitForEvent();
    Do("tap Shop/Frame/Close");
    Do("run 3");
    EXPECT_EQ(Do("state")["announcement"].AsText(), "event_new");
    Do("tap 540,300");
    Do("run 2");
    EXPECT_EQ(PendingAnnouncement(), "");
}

// Between "Event over" and "Coming soon!" there is time to play.
TEST_F(Events, TheNextAnnouncementLeavesTimeToPlay)
{
    WaitForEvent();
    Enter();
    Do("unit 5");
    SleepUntil(0.1);
    game::FeatureUnlockAnim::SetSilent(false);
    Claim();
    Do("run 20");
    EXPECT_EQ(Do("state")["announcement"].AsText(), "");
    EXPECT_EQ(PendingAnnouncement(), "event_upcoming");
}

TEST_F(Events, CloseTheMenuWhenTheyEnd)
{
    Do("unit LuckyWheel"); // the first feature in it
    WaitForEvent();
    Enter();
    SleepUntil(3);
    Do("run 1");
    Do("tap MoreFeatures/More");
    Do("run 0.2");
    EXPECT_TRUE(Do("tree FeatureButtons/Menu 0")["active"].As<bool>());
    Do(R"(until {"mode": "cars"} 30)");
    Do("run 2");
    EXPECT_FALSE(Do("tree FeatureButtons/Menu 0")["active"].As<bool>());
}

TEST_F(Events, LeaveNoWayHomeOnTheirButtonWhenTheyEnd)
{
    WaitForEvent();
    const auto icon = [this] { return _driver.FindObject("EventButton/Icon").Get<Image>()->GetSprite(); };
    const auto event = icon();
    Enter();
    EXPECT_NE(icon(), event);
    SleepUntil(1);
    Do(R"(until {"mode": "cars"} 30)");
    EXPECT_EQ(Next(), "");
    EXPECT_EQ(icon(), event);
}

// An ad may cover the warning.
TEST_F(Events, RepeatTheirWarningIfAnAdCoveredIt)
{
    const auto isWarning = [this] {
        return _driver.FindObject("Toast/Panel").Get<CanvasGroup>()->Alpha() > 0.5f;
    };
    WaitForEvent();
    Enter();
    SleepUntil(15 * 60 + 1);
    Do("run 1.5");
    EXPECT_TRUE(isWarning());
    Do("ads play");
    Do("tap EarningsBoard/Boost");
    Do("run 0.8");
    Do("tap SpeedUp/Frame/VideoButton");
    Do("run 8");
    Do("tap LocalAd/Close");
    Do("run 1");
    EXPECT_TRUE(isWarning());
    Do("run 4");
    EXPECT_FALSE(isWarning());
}

TEST_F(Events, ShowTheirSummaryAtTheNextStart)
{
    WaitForEvent();
    Do("drag slot:1 track"); // earns at home, so that its pay comes first
    Enter();
    Do("unit 1");
    Do("unit 1");
    Do("drag slot:0 slot:1");
    Do("run 1");
    _game.Quit();
    _game.PassTime(7 * 24 * 3600);
    _game.Start();
    Do("ads none");
    game::FeatureUnlockAnim::SetSilent(false); // the next event is announced between the two windows
    Do(R"(until {"windows": ["OfflineEarnings"]} 10)");
    Do("run 1");
    const double before = Money("Diamonds");
    Do("tap OfflineEarnings/Frame/Close");
    Claim();
    EXPECT_GT(Money("Diamonds"), before);
}

TEST_F(Events, ScheduleNotificationsForTheirStartAndEnd)
{
    constexpr int Start = 7, End = 8; // notifications
    const auto secondsUntil = [this](int notification) {
        Do("background");
        const auto& scheduled = static_cast<LocalNotifications&>(Device<ILocalNotifications>()).Scheduled();
        const auto found = scheduled.find(notification);
        const double seconds =
            found == scheduled.end() ? 0 : (found->second.FireTime - Time::LocalNow()).TotalSeconds();
        Do("foreground");
        return seconds;
    };
    EXPECT_NEAR(secondsUntil(Start), SecondsLeft(), 1);
    EXPECT_EQ(secondsUntil(End), 0);
    WaitForEvent();
    EXPECT_EQ(secondsUntil(Start), 0);
    EXPECT_EQ(secondsUntil(End), 0) << "there is nothing to win yet";
    Enter();
    Discover(2);
    EXPECT_NEAR(secondsUntil(End), SecondsLeft(), 1);
}

// By then, what the event's units have earned is gone, and so is its wheel.
TEST_F(Events, AreNotMentionedByNotificationsAfterTheirEnd)
{
    constexpr int OfflineEarnings = 1, Wheel = 3, ComeBack = 10;
    const auto isScheduled = [this](int notification) {
        Do("background");
        const auto& phone = static_cast<LocalNotifications&>(Device<ILocalNotifications>());
        const bool result = phone.Scheduled().contains(notification);
        Do("foreground");
        return result;
    };
    Do("unit LuckyWheel");
    Do("run 1");
    WaitForEvent();
    Enter();
    Do("unit 1");
    Do("drag slot:0 track");
    Do("run 1");
    game::LuckyWheel::AdsPerDay()->SetCurrentValue(0);
    EXPECT_TRUE(isScheduled(OfflineEarnings));
    EXPECT_TRUE(isScheduled(Wheel));
    EXPECT_TRUE(isScheduled(ComeBack));
    SleepUntil(3600);
    Do("run 1");
    game::LuckyWheel::AdsPerDay()->SetCurrentValue(0);
    EXPECT_FALSE(isScheduled(OfflineEarnings));
    EXPECT_FALSE(isScheduled(Wheel));
    EXPECT_FALSE(isScheduled(ComeBack));
    SleepUntil(0);
    Do("run 0.1");
    EXPECT_NE(Do("state")["mode"].AsText(), "cars") << "the player hasn't left it yet";
    EXPECT_FALSE(isScheduled(OfflineEarnings));
    EXPECT_FALSE(isScheduled(ComeBack));
}

// An event that is over leaves no timers behind for its next turn.
TEST_F(Events, HaveTheirOwnTimers)
{
    const auto timers = [this] { return Do("state")["timers"].Write(); };
    WaitForEvent();
    Enter();
    Discover(5); // brings boost boxes
    EXPECT_THAT(timers(), HasSubstr("\"foodboost_box_cooldown\""));
    EXPECT_THAT(timers(), HasSubstr("\"boost_box_cooldown\""));
    velk::TimerManager::Service()->CreateTimer("foodTrack", 600); // an upgrade that is being built
    SleepUntil(0.1);
    Claim();
    EXPECT_THAT(timers(), Not(HasSubstr("\"food")));
    EXPECT_THAT(timers(), HasSubstr("\"boost_box_cooldown\""));
}

TEST_F(Events, OtherButtonsCanEnterAndLeaveThemToo)
{
    WaitForEvent();
    for (const char* name : {"EventSign", "ModeButton"})
    {
        SCOPED_TRACE(name);
        SceneObject& button =
            Instantiate(*FindTemplate(name), &game::GameMode::Current()->MainCanvas()->Owner());
        Do("run 0.1");
        const auto tap = [&](const char* mode) {
            Do(fmt::format("tap {}", name));
            Do(fmt::format(R"(until {{"mode": "{}"}} 10)", mode));
            Do("run 2");
        };
        Do("ads none");
        tap("event");
        tap("cars");
        Destroy(&button);
        Do("run 0.1");
    }
}

TEST_F(Events, TheServerSetsTheirDurationAndOrder)
{
    Do("remote event_duration_days 0.5");
    Do("remote event_interval_min_days -3"); // makes no sense
    Do(R"(remote event_priority_order ["zoo", "gems"])");
    RestartGame();
    EXPECT_EQ(Next(), "food") << "this one was chosen before";
    WaitForEvent();
    EXPECT_NEAR(SecondsLeft(), 12 * 3600, 3600);
    SleepUntil(0.1);
    Do("run 5");
    EXPECT_EQ(Next(), "zoo");
    EXPECT_EQ(Windows(), "[]") << "players who never took part have nothing to read";
    EXPECT_GT(SecondsLeft(), 11 * 3600);

    Do("remote event_duration_days 0"); // would be over before it has begun
    RestartGame();
    WaitForEvent();
    EXPECT_GT(SecondsLeft(), 2 * 86400);
    EXPECT_FALSE(log::TakeLines().empty()) << "the log must name what was refused";
}

TEST_F(Events, AcceptOnlyOneAnswerToTheirSummary)
{
    int answers = 0;
    game::MergerGame::EventAggregator()->Register<game::EventLiveOpsFinished>([&] { ++answers; });
    WaitForEvent();
    Enter();
    Discover(2);
    SleepUntil(0.1);
    Do(R"(until {"windows": ["EventOver"]} 30)");
    Do("run 1");
    Do("back");
    EXPECT_EQ(answers, 1);
    for (const char* button : {"ClaimRewardsButton", "ClaimRewardsButton", "CrossPromoButton"})
        _driver.FindObject(button).Get<Button>()->OnClick.Dispatch();
    Do("run 1");
    EXPECT_EQ(answers, 1);
}

TEST_F(Events, ShowTheirSummaryEvenIfUpgradesHaveLostLevelsOrAreGone)
{
    WaitForEvent();
    Enter();
    Discover(2);
    game::Economy& economy = game::GameMode::Current()->Economy();
    economy.SetShopUpgradeLevel(game::UpgradeType::Track, 999);
    std::erase(economy.GetMainEconomyDefinition().ShopUpgradeDefinitions,
               economy.GetShopUpgradeDefinition(game::UpgradeType::Discount));
    SleepUntil(0.1);
    Claim();
}

// An update may have fewer units than the board was saved with.
TEST_F(Events, CountTheLastUnitsInTheirSummaryAsTheBoardShowedThem)
{
    WaitForEvent();
    Enter();
    game::GameModeSaveData& saves = game::GameMode::Current()->SaveData();
    saves.Slots().Slots()[0]->SetContent(Make<game::UnitSO>(99));
    saves.Slots().Slots()[1]->SetContent(Make<game::UnitSO>(98));
    saves.Economy().CurrentLastUnitLevelDiscovered = 99;
    RestartGame();
    SleepUntil(0.1);
    Do(R"(until {"windows": ["EventOver"]} 30)");
    EXPECT_EQ(Do("text MaxLvlCarCountDisplay")["text"].AsText(), "x2");
    Claim();
}

TEST_F(Events, PayTheLastAbsenceWithoutAnOffer)
{
    WaitForEvent();
    Enter();
    Discover(4);
    Do("drag slot:1 track");
    Do("run 1");
    Do("sleep 7200");
    Do(R"(until {"windows": ["OfflineEarnings"]} 5)");
    Do("run 2");
    Do("tap OfflineEarnings/Frame/ClaimButton");
    Do("run 2");
    SleepUntil(1000);
    Do("run 1");
    Do(R"(until {"windows": ["OfflineEarnings"]} 5)");
    Do("run 2");
    Do("tap OfflineEarnings/Frame/ClaimButton");
    Do("run 2");
    const double before = Money("EventCoins");
    SleepUntil(-7200);
    EXPECT_EQ(Windows(), "[]");
    // Only the time until its end is paid.
    const double perSecond = Do("state")["track"]["perSecond"].As<double>();
    const double counted =
        game::GameMode::Current()->Economy().GetOfflineEarningsSimulatedSecondsLegacy(1000) *
        double(game::OfflineEarnings::Settings().BaseMultiplier);
    EXPECT_NEAR(Money("EventCoins"), before + counted * perSecond, 10 * perSecond);
    Claim();
}

TEST_F(Events, CloseAnUnansweredOfferWhenTheyEnd)
{
    WaitForEvent();
    Enter();
    Discover(4);
    Do("drag slot:1 track");
    Do("run 1");
    Do("sleep 7200");
    Do(R"(until {"windows": ["OfflineEarnings"]} 5)");
    Do("run 2");
    SleepUntil(-7200);
    Do("run 0.5");
    EXPECT_EQ(Windows(), "[]");
    Claim();
}

TEST_F(Events, ContinueIfTheDiskFails)
{
    WaitForEvent();
    Enter();
    Discover(2);
    const std::string board = _device.Path() + "/foodslotdata.dat";
    Do("run 2");
    files::Delete(board);
    files::MakeFolder(board + "/in the way");
    const double diamonds = Diamonds();
    SleepUntil(0.1);
    Claim();
    EXPECT_EQ(Diamonds(), diamonds + 30);
    EXPECT_NE(Next(), "");
    files::Delete(board + "/in the way");
    files::Delete(board);
    Do("run 2");
    Do("log"); // clears the errors of the disk
}

// No matter how far the last turn had come.
TEST_F(Events, StartFromScratchIfTheirRecordIsLost)
{
    WaitForEvent();
    Enter();
    Discover(4);
    RestartGame();
    files::Write(_device.Path() + "/eventdata.dat", "damaged");
    RestartGame(true);
    Do("log");
    Do("sleep 600000");
    Do("run 2");
    WaitForEvent();
    ASSERT_EQ(Running(), "food");
    Enter();
    EXPECT_EQ(Do("state")["highestUnit"].As<int>(), 1);
}

TEST_F(Events, EndOnlyAfterARunningVideo)
{
    Do(R"(remote shop_free_gems {"amount":3,"interval_hrs":8,"multiplier":2})");
    RestartGame();
    WaitForEvent();
    Enter();
    Do("ads play");
    LocalSettings::Set("ads", "rewardAfterClose", true);
    SleepUntil(8);
    Do("run 1");
    for (const char* button :
         {"MainButtons/Shop", "FreeGems/ClaimButton", "MultiplyReward/Frame/VideoButton"})
    {
        Do(std::string("tap ") + button);
        Do("run 1");
    }
    const double before = Diamonds();
    Do("run 30"); // longer than the game waits for open windows
    Do("tap LocalAd/Close");
    Do("run 1");
    EXPECT_EQ(Diamonds(), before + 6);
    Do(R"(until {"mode": "cars"} 20)");
}

// The shop covers the clock of the event, and stays open for some seconds.
TEST_F(Events, SellNothingOnceTheyAreOver)
{
    WaitForEvent();
    Do("offer 1000000");
    Enter();
    Discover(6);
    Do("give Diamonds 100");
    Do("ads play");
    SleepUntil(2);
    Do("tap MainButtons/Shop");
    Do("run 3");
    ASSERT_EQ(Running(), "");
    const double before = Diamonds();
    Do("tap Content/4/PurchaseButton");
    EXPECT_EQ(Do("text HintMessage")["text"].AsText(), "Event over");
    game::ABaseEarningArea::Current()->OpenSpeedUpWindow();
    Do("run 1");
    Do("tap SpeedUp/Frame/PurchaseWithDiamondsButton");
    EXPECT_EQ(Diamonds(), before);
    Do("tap SpeedUp/Frame/VideoButton");
    Do("run 1");
    EXPECT_FALSE(velk::VideoButton::IsAnyVideoRunning());
    game::SpecialOffersManager::Instance()->ShowActiveOffer();
    Do("run 1");
    Do("tap AcceptButton");
    Do(R"(until {"mode": "cars"} 20)");
    EXPECT_EQ(Diamonds(), before);
    EXPECT_FALSE(Do("state")["offer"]["id"].Or(std::string()).empty()) << "it can still be taken";
}

} // namespace played
