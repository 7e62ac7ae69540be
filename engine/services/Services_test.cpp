#include <fstream>

#include <gmock/gmock.h>

#include "engine/base/Files.h"
#include "engine/core/TestWorld.h"
#include "engine/services/CurlHttp.h"
#include "engine/services/Device.h"
#include "engine/services/ILocalNotifications.h"
#include "engine/services/LocalAnswers.h"
#include "engine/services/LocalRemoteBackend.h"
#include "engine/services/LocalServices.h"
#include "engine/services/LocalWatchdog.h"
#include "engine/ui/Screen.h"

using namespace engine;
using testing::ElementsAre;
using testing::HasSubstr;

namespace
{

using ServicesTest = TestWorld;

} // namespace

TEST_F(ServicesTest, AnswersNeverArriveInsideTheCallOrTooEarly)
{
    std::vector<bool> answers;
    LocalSettings::Set("gamingCore", "delay", 0.5);
    LocalSettings::Set("gamingCore", "failNext", 1);
    for (int i = 0; i < 2; ++i)
        Device<IGamingCore>().Start({}, [&](bool ok) { answers.push_back(ok); });
    Frame(0);
    Frame(0.4);
    EXPECT_TRUE(answers.empty());
    Frame(0.2);
    EXPECT_THAT(answers, ElementsAre(false, true));
}

TEST_F(ServicesTest, RemoteValuesAreReadableOnlyOnceActivated)
{
    auto& backend = Device<IRemoteBackend>();
    std::ofstream(DataFolder() + "/given.json") << R"({ "angle": 90, "offers": {"a": [1]}, "name": "x" })";
    LocalSettings::Set("remote", "file", DataFolder() + "/given.json");
    LocalRemoteBackend::SetForNextStart("angle", 45);

    bool fetched = false;
    backend.Fetch({}, [&](bool ok) { fetched = ok; });
    Frame();
    EXPECT_TRUE(fetched);
    EXPECT_EQ(backend.Text("angle"), "");
    backend.Activate([](bool) {});
    Frame();
    EXPECT_EQ(backend.Text("angle"), "45");
    EXPECT_EQ(backend.Text("name"), "x");
    EXPECT_EQ(backend.Text("offers"), R"({"a":[1]})");
    EXPECT_THAT(backend.Keys(), testing::IsSupersetOf({"angle", "name", "offers"}));
}

TEST_F(ServicesTest, OpensOnlyWebAndStoreLinksAndPausesTheGame)
{
    auto& links = Device<ILinks>();
    links.Open("file:///etc/passwd");
    links.Open("https://example.com; rm -rf /"); // isn't passed to a shell
    EXPECT_EQ(dynamic_cast<LocalLinks&>(links).Opened.size(), 1u);
    EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("file:///etc/passwd")));
    EXPECT_TRUE(Runtime::IsPaused());
    Frame(0.5);
    EXPECT_TRUE(Runtime::IsPaused());
    Frame(0.6);
    EXPECT_FALSE(Runtime::IsPaused());
}

TEST_F(ServicesTest, NotificationsArriveOnTimeAndSurviveARestart)
{
    LocalNotification boxes;
    boxes.Title = "Your boxes are full";
    boxes.FireTime = DateTime(Time::LocalNow().Ticks() + TimeSpan::TicksPerMinute, DateTimeKind::Local);
    boxes.RepeatInterval = TimeSpan(TimeSpan::TicksPerHour);
    LocalNotification late = boxes;
    late.Title = "late";
    late.RepeatInterval.reset();

    std::vector<std::string> received;
    auto start = [&] {
        auto& service = Device<ILocalNotifications>();
        EXPECT_TRUE(service.Start());
        service.OnReceived.Add(
            [&](const ReceivedNotification& notification) { received.push_back(notification.Title); });
        return &service;
    };
    ILocalNotifications* service = start();
    service->Send(1, late);
    service->Send(1, boxes); // replaces it
    Frame(59);
    EXPECT_TRUE(received.empty());
    Frame(2);
    EXPECT_THAT(received, ElementsAre("Your boxes are full"));

    UseDevice<ILocalNotifications>(nullptr); // as after a restart: a new one reads the schedule
    start();
    Frame(3600);
    EXPECT_EQ(received.size(), 3u); // the old service still receives them too
}

TEST_F(ServicesTest, AnalyticsGoToAFileLineByLine)
{
    Device<IAnalyticsSink>().Event("level_up", {{"level", int64_t(7)}, {"gain", 1.5}, {"way", "merge"}});
    EXPECT_EQ(files::Read(DataFolder() + "/analytics.jsonl"),
              R"({"event":"level_up","parameters":{"level":7,"gain":1.5,"way":"merge"}})"
              "\n");
    const std::string id = Device<IDeviceId>().Id();
    EXPECT_EQ(id.size(), 36u);
    EXPECT_EQ(Device<IDeviceId>().Id(), id);
}

TEST_F(ServicesTest, TheWatchdogThreadReportsAStall)
{
    LocalSettings::Set("watchdog", "seconds", 0.02);
    auto& watchdog = Device<IWatchdog>();
    watchdog.Create();
    watchdog.Start();
    EXPECT_EQ(watchdog.GetReport(), "");
    for (int i = 0; i < 50 && watchdog.GetReport().empty(); ++i) // on a busy machine its thread may run late
        watchdog.StallMainThreadForTest();
    EXPECT_NE(watchdog.GetReport(), "");
    watchdog.ReportSent();
    watchdog.Stop();
    EXPECT_EQ(watchdog.GetReport(), "");
}

TEST_F(ServicesTest, ThreadedWebRequestsReportErrorsUnlessCancelled)
{
    auto http = std::make_shared<CurlHttp>();
    UseDevice<IHttp>(http);
    std::vector<HttpResponse> answers;
    auto keep = [&](const HttpResponse& answer) { answers.push_back(answer); };
    Device<IHttp>().Cancel(Device<IHttp>().Get("http://127.0.0.1:1/", 100, 5, keep));
    Device<IHttp>().Get("file:///etc/passwd", 100, 5, keep);
    Device<IHttp>().Get("http://127.0.0.1:1/", 100, 5, keep);
    for (int i = 0; i < 500 && answers.size() < 2; ++i)
    {
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
        Frame();
    }
    ASSERT_EQ(answers.size(), 2u);
    for (const HttpResponse& answer : answers)
    {
        EXPECT_EQ(answer.Status, 0);
        EXPECT_NE(answer.Error, "");
        EXPECT_EQ(answer.Body, "");
    }
}

TEST_F(ServicesTest, ScreenSizeAndSafeAreaComeFromTheDevice)
{
    LocalSettings::Set("screen", "size", Json::Array({1080, 2400}));
    LocalSettings::Set("screen", "cutout", Json::Array({0, 48, 0, 100}));
    EXPECT_EQ(Screen::Size(), glm::vec2(1080, 2400));
    EXPECT_EQ(Screen::SafeArea(), Rect::Between({0, 48}, {1080, 2300}));
    Screen::FitToWindow({540, 960});
    EXPECT_EQ(Screen::SafeArea(), Rect::Between({0, 48}, {1080, 1820})) << "the notch stays where it is";
}
