#include <fmt/format.h>
#include <gmock/gmock.h>

#include "engine/base/Files.h"
#include "engine/core/TestWorld.h"
#include "framework/core/AGame.h"
#include "framework/data/storage/Crypt.h"
#include "framework/data/timers/ConsumeTimersListener.h"
#include "framework/data/timers/LocalTimerManager.h"
#include "framework/data/timers/TimerController.h"
#include "framework/data/timers/TimerListener.h"
#include "framework/data/timers/TimerManager.h"
#include "framework/data/timers/TimerUtils.h"

using namespace velk;
using namespace std::chrono_literals;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace
{

const char* NameOf(TimerState state)
{
    constexpr const char* Names[] = {"undefined", "idle", "running", "expired"};
    return Names[int(state)];
}

struct TimerTest : TestWorld
{
    TimerTest() { OpenService(); }

    void OpenService()
    {
        Service = &SceneObject::New("timers").Add<LocalTimerManager>();
        SceneObject::New("holder").Add<TimerManager>().tm = Service;
        Service->OnRefreshSignal().Add([this](TimerRefreshEvent event, Ref<TimerInfoSO> timer) {
            constexpr const char* Names[] = {"refresh", "added", "updated", "expired", "disposed"};
            Events.push_back(Names[int(event)] + (timer ? " " + timer->ID : ""));
        });
    }

    void LeaveFor(double seconds)
    {
        Runtime::SetPaused(true);
        Frame();
        Runtime::SetPaused(false);
        Reopen(seconds);
    }

    // The game was closed for a while.
    void Reopen(double seconds)
    {
        Destroy(&Service->Owner());
        Frame();
        Clock().Advance(seconds);
        OpenService();
        Events.clear();
    }

    std::string Ids()
    {
        std::string ids;
        for (const Ref<TimerInfoSO>& timer : Service->GetTimersWithPrefix(""))
            ids += timer->ID;
        return ids;
    }

    Ref<LocalTimerManager> Service;
    std::vector<std::string> Events;
};

} // namespace

TEST_F(TimerTest, FailedSavesAreRetriedLater)
{
    files::Delete(DataFolder() + "/casy.dat");
    files::MakeFolder(DataFolder() + "/casy.dat/in the way");
    Service->CreateTimer("turbo", 500);
    Run(500ms);
    EXPECT_FALSE(TakeErrors().empty());
    files::Delete(DataFolder() + "/casy.dat/in the way");
    files::Delete(DataFolder() + "/casy.dat");
    Run(3s);
    TakeErrors();
    Reopen(0);
    EXPECT_EQ(Ids(), "turbo");
}

TEST_F(TimerTest, WrongDeviceDatesDoNotAffectGameTime)
{
    constexpr double Hour = 3600;
    constexpr int Day = 24, Year = 365 * Day;
    const struct
    {
        const char* Story;
        std::vector<int> Settings; // hours by which the phone's clock is changed, with a night after each
    } stories[] = {
        {"the battery was empty: 1970, and right again", {-56 * Year, 56 * Year}},
        {"2010, then set by hand, with the wrong day", {-16 * Year, 16 * Year - 3 * Day}},
        {"returns to the same date each day", {0, -Day, -Day, -Day}},
        {"again and again", {-56 * Year, 56 * Year, -56 * Year, 56 * Year}},
        {"ahead since the game was installed", {-4 * Year}},
    };
    for (const auto& [story, settings] : stories)
        for (const bool whileClosed : {false, true})
        {
            SCOPED_TRACE(fmt::format("{}, {}", story, whileClosed ? "closed" : "open"));
            LeaveFor(30 * Day * Hour); // as if the game had been played for long
            const DateTime start = Service->GetCurrentDateTime();
            int hours = 0;
            for (const int setting : settings)
            {
                Clock().Utc += setting * TimeSpan::TicksPerHour;
                if (!whileClosed)
                    Run(1s);
                LeaveFor(8 * Hour);
                EXPECT_NEAR((Service->GetCurrentDateTime() - start).TotalSeconds() / Hour, hours += 8, 0.01);
            }
        }
}

TEST_F(TimerTest, TimersEndOnTimeAfterADateAYearAhead)
{
    constexpr int64_t Year = 365 * TimeSpan::TicksPerDay;
    constexpr float Hour = 3600, Day = 24 * Hour;
    Clock().Utc += Year;
    Run(1s);
    Service->CreateTimer("spin", Hour);
    Service->CreateTimer("upgrade", 40 * Day);
    Clock().Utc -= Year;
    Run(1s);
    LeaveFor(double(Hour));
    EXPECT_FALSE(Service->IsTimerRunning("spin"));
    LeaveFor(double(40 * Day)); // too short to count as a corrected date
    EXPECT_FALSE(Service->IsTimerRunning("upgrade"));
}

TEST_F(TimerTest, TimersEndInOrderAndAreAnnouncedOnce)
{
    Service->CreateTimer("b", 2);
    Service->CreateTimer("a", 2);
    Service->CreateTimer("c", 1);
    Service->AddExpiredTimerListener("a", [&](TimerInfoSO& timer) { Events.push_back("call " + timer.ID); });
    Service->AddExpiredTimerListener("b", [] { throw Error("one bad listener"); });
    EXPECT_EQ(Ids(), "cba");
    Events.clear();

    Run(3s);
    EXPECT_THAT(Events, ElementsAre("expired c", "refresh", "expired b", "expired a", "call a", "refresh"));
    EXPECT_TRUE(Service->IsTimerExpired("a"));
    EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("one bad listener")));
}

TEST_F(TimerTest, TimersContinueWhileTheGameIsClosed)
{
    Service->CreateTimer("offer", 100, "gold");
    Service->CreateTimer("event", 1000);
    Service->CreateTimer("gone", 5);
    Service->RemoveTimer("gone");
    Reopen(400);
    EXPECT_FALSE(Service->IsTimerRunning("offer"));
    EXPECT_THAT(Events, ElementsAre("expired offer", "refresh"));
    EXPECT_EQ(Service->GetExpiredTimerInfo("offer")->Param, "gold");
    EXPECT_NEAR(Service->GetTimerExpirationDuration(*Service->GetTimerInfo("event")), 600, 0.1);
    EXPECT_EQ(Service->GetTimerExpirationDurationFormat("event"), "9m59s");
    EXPECT_EQ(Service->GetTimerExpirationDurationFormat("gone"), "n/a");
    EXPECT_FALSE(Service->IsTimerDefined("gone"));
}

TEST_F(TimerTest, RunningTimersCanBeChanged)
{
    Ref<TimerInfoSO> timer = Service->CreateTimer("a", 100);
    auto left = [&] { return Service->GetTimerExpirationDuration(*timer); };
    Service->CreateTimer("b", 50);
    EXPECT_TRUE(Service->IncreaseTimerIfRunning("a", 10.5f));
    EXPECT_NEAR(left(), 110.5, 1e-4);
    EXPECT_TRUE(Service->SkipAmountOfSecondsIfRunning("a", 100));
    EXPECT_NEAR(left(), 10.5, 1e-4);
    EXPECT_EQ(timer->Duration, 110.5f);
    EXPECT_EQ(Ids(), "ab");
    EXPECT_TRUE(Service->ChangeTimerDurationIfRunning("a", 60));
    EXPECT_EQ(Ids(), "ba");
    EXPECT_EQ(Service->CreateTimer("a", 20), timer); // the same object gets the new end
    EXPECT_NEAR(left(), 20, 1e-4);
    EXPECT_TRUE(Service->DecreaseTimerIfRunning("a", 1e30f)); // absurd values stay within the calendar
    EXPECT_TRUE(Service->SetExpiredIfRunning("b"));
    Frame();
    EXPECT_TRUE(timer->IsExpired);
    EXPECT_FALSE(Service->IncreaseTimerIfRunning("b", 1));
    EXPECT_NE(Service->CreateTimer("a", 20), timer); // an expired one stays as it was
    EXPECT_FALSE(Service->RefreshTimerInfo(timer));
}

TEST_F(TimerTest, RestartingATimerInItsListenerDoesNotHang)
{
    int count = 0;
    Service->AddExpiredTimerListener("a", [&] {
        ++count;
        Service->CreateTimer("a", 0);
    });
    Service->CreateTimer("a", 0);
    Service->RefreshAll();
    Service->RefreshAll();
    EXPECT_EQ(count, 2);
}

TEST_F(TimerTest, WithoutAnUpdateIntervalTimersEndWhenQueried)
{
    Service->UpdateInterval = -1;
    Service->CreateTimer("a", 1);
    Run(2s);
    EXPECT_TRUE(Service->IsTimerDefined("a"));
    EXPECT_FALSE(Service->SaveObject().RunningTimers.empty());
    EXPECT_FALSE(Service->IsTimerRunning("a"));
}

TEST_F(TimerTest, ADamagedFileLeavesAWorkingService)
{
    Service->CreateTimer("a", 50);
    Service->CreateTimer("b", 20);
    Frame();
    Ref<JSDataStorage<TimeManagerSO>> store = Make<JSDataStorage<TimeManagerSO>>("casy", "ember", true);
    auto& timers = store->Data().RunningTimers;
    std::swap(timers[0], timers[1]);
    timers.push_back(nullptr);
    timers.push_back(Make<TimerInfoSO>());
    timers.back()->ID = "a";
    timers.push_back(Make<TimerInfoSO>());
    timers.back()->ID = "c";
    timers.back()->ExpireTicks = std::numeric_limits<int64_t>::min();
    timers.push_back(Make<TimerInfoSO>());
    timers.back()->ID = "d";
    timers.back()->Duration = 60;
    timers.back()->ExpireTicks = std::numeric_limits<int64_t>::max();
    store->Save();
    Reopen(0);
    EXPECT_EQ(Ids(), "cbad");
    EXPECT_FALSE(Service->IsTimerRunning("c"));
    EXPECT_NEAR(Service->GetTimerExpirationDuration(*Service->GetTimerInfo("d")), 60, 1);
}

TEST_F(TimerTest, ClockCorrectionsOfOlderSavesAreKept)
{
    constexpr int64_t Year = 365 * TimeSpan::TicksPerDay;
    Destroy(&Service->Owner());
    Frame();
    const int64_t device = Clock().Utc;
    files::Write(DataFolder() + "/casy.dat",
                 Crypt("ember").Encrypt(fmt::format(
                     R"({{"Clock":{{"device":{},"ahead":5,"wrongBy":{},"absences":7}}}})", device, Year)));
    OpenService();
    EXPECT_EQ(Service->GetCurrentTicks(), device + Year + 5);
}

// ---- Controllers and listeners -------------------------------------------------------------------

TEST_F(TimerTest, ControllersFollowTheirTimerThroughRestarts)
{
    auto& controller = SceneObject::New("speed up").Add<TimerController>();
    std::vector<std::string> states;
    int ticks = 0;
    controller.SignalOnTimerStateChange().Add([&](TimerState state) { states.push_back(NameOf(state)); });
    controller.SignalOnTimeChange().Add([&] { ++ticks; });
    auto take = [&] { return std::exchange(states, {}); };

    controller.SetTimerID("a");
    Frame();
    take();
    EXPECT_EQ(controller.GetRemainingTimeInSeconds(), -1);
    Service->CreateTimer("other", 1);
    Service->CreateTimer("a", 2);
    EXPECT_THAT(take(), ElementsAre("running"));
    Run(1100ms);
    EXPECT_EQ(ticks, 5); // at once, then every quarter of a second
    EXPECT_NEAR(controller.GetRemainingTimeInSeconds(), 0.9, 0.02);
    controller.ExpireTimer();
    EXPECT_THAT(take(), IsEmpty());
    Frame();
    EXPECT_THAT(take(), ElementsAre("expired"));
    controller.StartTimer(5, "again");
    EXPECT_THAT(take(), ElementsAre("running"));
    EXPECT_EQ(controller.TimerParam(), "again");
    controller.RemoveExpiredTimer();
    EXPECT_THAT(take(), ElementsAre("idle"));

    controller.Owner().SetActive(false);
    EXPECT_EQ(controller.State(), TimerState::Undefined);
    Service->CreateTimer("a", 2);
    EXPECT_THAT(take(), IsEmpty());
    controller.Owner().SetActive(true);
    EXPECT_THAT(take(), ElementsAre("running"));
    ticks = 0;
    Run(300ms);
    EXPECT_EQ(ticks, 1);
}

TEST_F(TimerTest, StateListenersMayStartTheTimer)
{
    auto controller = Make<TimerControllerObject>("a");
    std::vector<std::string> states;
    controller->SignalOnTimerStateChange().Add([&](TimerState state) {
        states.push_back(NameOf(state));
        if (state == TimerState::NotRunning)
            controller->StartTimer(2);
    });
    controller->Enable();
    EXPECT_THAT(states, ElementsAre("idle", "running"));
}

TEST_F(TimerTest, DestroyedControllersStopTicking)
{
    int ticks = 0;
    Service->CreateTimer("a", 100);
    {
        auto controller = Make<TimerControllerObject>("a");
        controller->SignalOnTimeChange().Add([&] { ++ticks; });
        controller->Enable();
        Run(300ms);
        EXPECT_EQ(ticks, 2);
    }
    Run(1s);
    EXPECT_EQ(ticks, 2);
}

TEST_F(TimerTest, ListenersReceiveStateChangesButNoTicks)
{
    auto listener = Make<TimerListener>("a");
    std::vector<std::string> states;
    listener->SignalOnTimerStateChange.Add([&](TimerState state) { states.push_back(NameOf(state)); });
    EXPECT_EQ(listener->GetRemainingTimeSpan(), TimeSpan::Max());
    listener->Enable();
    Service->CreateTimer("a", 2);
    Service->IncreaseTimerIfRunning("a", 1);
    EXPECT_NEAR(listener->GetRemainingTime(), 3, 1e-4);
    Run(3200ms);
    Service->RemoveTimer("a");
    listener->Disable();
    Service->CreateTimer("a", 2);
    EXPECT_THAT(states, ElementsAre("idle", "running", "running", "expired", "idle", "undefined"));
}

TEST_F(TimerTest, ConsumersReceiveExpiredTimersUntilConsumed)
{
    static std::vector<std::string> consumed;
    consumed.clear();
    struct Consumer : AConsumeTimersListener
    {
        void OnConsume(TimerInfoSO& timer) override
        {
            consumed.push_back(timer.ID);
            timer.IsConsumed = true;
        }
    };
    struct OneConsumer : AConsumeSpecificTimerListener
    {
        void OnConsume(TimerInfoSO& timer) override { consumed.push_back("one " + timer.ID); }
    };
    Service->CreateTimer("a", 1);
    Service->CreateTimer("b", 2);
    Clock().Advance(1.5);
    SceneObject::New("one").Add<OneConsumer>().SetTimerID("a");
    SceneObject::New("all").Add<Consumer>();
    EXPECT_THAT(consumed, ElementsAre("one a"));
    Run(1s);
    EXPECT_THAT(consumed, ElementsAre("one a", "one a", "a", "b"));
}

TEST_F(TimerTest, ComputesTheTimeUntilAUtcHour)
{
    const int64_t ten = DateTime::Of(2026, 1, 1, 10).Ticks();
    Clock().Utc = ten;
    for (auto [hour, left] :
         std::vector<std::pair<int, double>>{{10, 0}, {24, 14}, {9, 23}, {0, 14}, {99, 14}})
        EXPECT_EQ(TimerUtils::GetExpirationDurationForUtcHour(hour), left * 3600) << hour;
    for (const auto& [hours, left] : std::vector<std::pair<std::vector<int>, double>>{
             {{8, 20}, 10}, {{20, 8}, 10}, {{10}, 24}, {{-3, 34}, 11}})
        EXPECT_EQ(TimerUtils::SecondsToNextHour(hours), left * 3600) << hours.front();
    EXPECT_LE(TimerUtils::SecondsToNextHour({2'000'000'000}), 24 * 3600) << "a mistake by the server";
    EXPECT_EQ(TimerUtils::DateTimeFromTimestampInSeconds(double(TimerUtils::GetTimeStampUTCForNow())).Ticks(),
              ten);
}
