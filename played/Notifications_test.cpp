#include "engine/base/Files.h"
#include "engine/core/Time.h"
#include "engine/services/Device.h"
#include "engine/services/LocalAnswers.h"
#include "engine/services/LocalNotifications.h"
#include "framework/data/regeneration/RegeneratingCurrency.h"
#include "framework/data/timers/TimerManager.h"
#include "game/meta/quests/Quest.h"
#include "game/meta/quests/QuestBoard.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/wheel/LuckyWheel.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

using testing::HasSubstr;

// What the phone shows while the game is closed.
class Notifications : public PlayedGame
{
protected:
    static const std::map<int, LocalNotification>& Scheduled()
    {
        return static_cast<LocalNotifications&>(Device<ILocalNotifications>()).Scheduled();
    }
    static constexpr int OfflineEarnings = 1, Wheel = 3, Quest = 6;
};

} // namespace

TEST_F(Notifications, ReportOfflineEarningsAndDisappearOnReturn)
{
    Do("background");
    EXPECT_FALSE(Scheduled().contains(OfflineEarnings)) << "nothing drives";
    Do("foreground");
    Do("unit 1");
    Do("drag slot:0 track");
    Do("run 1");
    Do("background");
    ASSERT_TRUE(Scheduled().contains(OfflineEarnings));
    const LocalNotification& night = Scheduled().at(OfflineEarnings);
    EXPECT_EQ((night.FireTime.Ticks() - Time::LocalNow().Ticks()) / TimeSpan::TicksPerSecond, 8 * 3600);
    EXPECT_THAT(night.Text, testing::MatchesRegex("Your team has earned [0-9,]+ coins while you were away!"));
    Do("foreground");
    EXPECT_FALSE(Scheduled().contains(OfflineEarnings));
}

// The player may allow them later, without a restart.
TEST_F(Notifications, DisappearOnReturnEvenIfTheyWereRefusedAtTheStart)
{
    Do("restart");
    LocalSettings::Set("notifications", "refused", true);
    Do(R"(until {"screen": "Main"} 10)");
    Do("background");
    EXPECT_GT(Scheduled().size(), 0u);
    Do("foreground");
    EXPECT_EQ(Scheduled().size(), 0u);
}

TEST_F(Notifications, AreAtLeastAnHourApart)
{
    Do("unit 11"); // opens the quests and the wheel
    Do("run 5");
    DismissReport();
    for (const Ref<game::Quest>& quest :
         std::vector(game::GameMode::Current()->QuestsManager()->ActiveQuests))
        quest->Cancel(game::QuestCancelSourceType::User); // there is room for new ones
    Do("background");
    const auto quest = Scheduled().find(Quest);
    ASSERT_NE(quest, Scheduled().end());
    const DateTime refill = quest->second.FireTime;
    Do("foreground");
    // A spin that is used now comes back when the quests do.
    Do("sleep " + std::to_string((refill - Time::LocalNow()).TotalSeconds() - 3600));
    Do("run 1");
    game::LuckyWheel::AdsPerDay()->SetCurrentValue(0);
    Do("background");
    EXPECT_TRUE(Scheduled().contains(Quest));
    EXPECT_FALSE(Scheduled().contains(Wheel));
}

TEST_F(Notifications, SurviveLeavingWhileTheGameLoads)
{
    const auto saved = [this] {
        return engine::files::Read(_device.Path() + "/notifications.json").value_or("");
    };
    Do("background");
    const std::string before = saved();
    EXPECT_THAT(before, HasSubstr("Nibs misses you!"));
    Do("restart kill");
    for (const char* leftAfter : {"run 0.1", "run 0.2"})
    {
        Do(leftAfter);
        Do("background");
        EXPECT_EQ(saved(), before) << leftAfter;
        Do("foreground");
    }
    Do(R"(until {"screen": "Main"} 10)");
    Do("run 1");
    EXPECT_EQ(Scheduled().size(), 0u);
}

TEST_F(Notifications, AreScheduledEvenDuringAModeChange)
{
    constexpr int ComeBack = 10;
    Do("mode event food");
    Do("run 0.5");
    Do("background");
    EXPECT_TRUE(Scheduled().contains(ComeBack));
    Do("foreground");
    Do("run 3");
    EXPECT_EQ(Scheduled().size(), 0u);
}

// A tap on one opens the main game, so it names the event it is about. The quests of the main game aren't
// mentioned during an event.
TEST_F(Notifications, NameTheEventTheyAreAbout)
{
    constexpr int ComeBack = 10;
    Do("unit 11"); // opens the quests and the wheel
    Do("run 5");
    DismissReport();
    Do("mode event food");
    Do("run 3");
    game::LuckyWheel::AdsPerDay()->SetCurrentValue(0); // the main game has its own spins
    Do("background");
    for (const int reminder : {ComeBack, Wheel})
    {
        ASSERT_TRUE(Scheduled().contains(reminder)) << reminder;
        EXPECT_THAT(Scheduled().at(reminder).Text, testing::StartsWith("Street food: "));
    }
    EXPECT_FALSE(Scheduled().contains(Quest));
}

TEST_F(Notifications, DoNotAnnounceWhatTheServerHasSwitchedOff)
{
    constexpr int EventStart = 7;
    Do("unit 11"); // opens the wheel and the events
    Do("run 5");
    DismissReport();
    game::LuckyWheel::AdsPerDay()->SetCurrentValue(0);
    Do("background");
    EXPECT_TRUE(Scheduled().contains(Wheel));
    EXPECT_TRUE(Scheduled().contains(EventStart));
    Do("foreground");
    Do(R"(remote unlock_lvls {"Quests": [4], "LuckyWheel": [-1], "Events": [-1]})");
    RestartGame();
    Do("run 1");
    Do("background");
    EXPECT_FALSE(Scheduled().contains(Wheel));
    EXPECT_FALSE(Scheduled().contains(EventStart));
}

TEST_F(Notifications, AnnounceTheNextPossibleSpecialOffer)
{
    constexpr int SpecialOffer = 5;
    Do("unit 8");
    Do("run 5");
    DismissReport();
    Do("background");
    EXPECT_FALSE(Scheduled().contains(SpecialOffer));
    Do("foreground");
    Do("offer 600");
    Do("tap Offer/SpecialOffer");
    Do("run 1");
    Do("tap AcceptButton");
    Do("run 3");
    Do("background");
    ASSERT_TRUE(Scheduled().contains(SpecialOffer));
    const double seconds = (Scheduled().at(SpecialOffer).FireTime - Time::LocalNow()).TotalSeconds();
    EXPECT_NEAR(seconds, 116 * 3600, 5);
    Do("foreground");
    Do(R"(remote special_offers_v2 {"offers_v2": []})");
    RestartGame();
    Do("background");
    EXPECT_FALSE(Scheduled().contains(SpecialOffer)) << "there are no more offers";
}

TEST_F(Notifications, AnnounceFinishedConstructionAndRemindOfTheTrack)
{
    constexpr int Track = 9, Construction = 11;
    const auto secondsUntil = [this](int notification) {
        Do("background");
        const auto found = Scheduled().find(notification);
        const double seconds =
            found == Scheduled().end() ? 0 : (found->second.FireTime - Time::LocalNow()).TotalSeconds();
        Do("foreground");
        return seconds;
    };
    EXPECT_EQ(secondsUntil(Construction), 0);
    velk::TimerManager::Service()->CreateTimer("main_slot_construction", 3600);
    EXPECT_NEAR(secondsUntil(Construction), 3600, 2);
    Do("sleep 1800");
    Do("background");
    _game.PassTime(-900); // the clock is set back
    Do("foreground");
    EXPECT_NEAR(secondsUntil(Construction), 1800, 2);

    Do("remote track_reminder_seconds 36000");
    RestartGame();
    double track = 0;
    for (int i = 0; i < 40 && track == 0; ++i) // it is left out half of the time
        track = secondsUntil(Track);
    EXPECT_NEAR(track, 36000, 1);
}

TEST_F(Notifications, AnalyticsReportWhichOneOpenedTheGame)
{
    Do("unit 1");
    Do("drag slot:0 track");
    Do("run 1");
    Do("background");
    Do("notification 1");
    Do(R"(until {"screen": "Main"} 10)");
    Do("run 1");
    EXPECT_THAT(engine::files::Read(_device.Path() + "/analytics.jsonl").value_or(""),
                HasSubstr(R"({"event":"notification_clicked","parameters":{"id":"offline_earnings"}})"));
}

} // namespace played
