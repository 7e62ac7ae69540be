#include <cstdlib>
#include <filesystem>
#include <set>

#include <fmt/format.h>
#include <gmock/gmock.h>

#include "devtools/Driver.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/Preferences.h"
#include "engine/base/TemporaryFolder.h"
#include "engine/core/Scene.h"
#include "engine/services/Device.h"
#include "engine/services/LocalAnswers.h"
#include "engine/services/LocalRemoteBackend.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Screen.h"
#include "framework/data/rewards/RewardPool.h"
#include "game/model/economy/Economy.h"
#include "game/shell/mode/GameMode.h"
#include "game/track/OfflineEarnings.h"
#include "services/ads/local/LocalAdNetwork.h"

namespace devtools
{
namespace
{

using namespace engine;
using testing::HasSubstr;

// The real game on one device, from its first scene on.
class GameStart : public testing::Test
{
protected:
    explicit GameStart(bool asksConsent = false) : _game(Driven(_device.Path(), asksConsent)), _driver(_game)
    {
        log::TakeLines(); // what other tests left
        AddAllCommands(_driver);
        _game.Start();
    }

    static Arguments Driven(const std::string& folder, bool asksConsent)
    {
        Arguments arguments;
        arguments.Drive = true;
        arguments.AskConsent = asksConsent;
        arguments.DataFolder = folder;
        return arguments;
    }

    Json Do(const std::string& line)
    {
        Json answer = Json::Parse(_driver.Answer(line));
        EXPECT_EQ(answer["error"].Or(std::string()), "") << line;
        return answer;
    }
    // How long the player waited, or -1 if the main screen never came.
    double SecondsToMainScreen()
    {
        const Json answer = Do(R"(until {"screen": "Main"} 40)");
        return answer["met"].As<bool>() ? answer["seconds"].As<double>() : -1;
    }
    double Money(const char* currency) { return Do("state")["currencies"][currency].As<double>(); }
    void ExpectNoErrors()
    {
        const Json log = Do("log");
        EXPECT_EQ(log["lines"].Size(), 0u) << log.Write();
    }

    TemporaryFolder _device;
    GameRun _game;
    Driver _driver;
};

} // namespace

TEST_F(GameStart, NewPlayersReachTheMainScreenWithinASecond)
{
    const double seconds = SecondsToMainScreen();
    EXPECT_GT(seconds, 0);
    EXPECT_LT(seconds, 1);
    EXPECT_EQ(Do("state")["mode"].AsText(), "cars");
    ExpectNoErrors();
}

TEST_F(GameStart, StartsEvenIfAServiceFailsOrNeverAnswers)
{
    const std::tuple<const char*, const char*, Json, double> cases[] = {
        {"backend", "failNext", 1, 1},
        {"backend", "delay", 1e9, 12},
        {"remote", "failNext", 1, 1},
        {"remote", "delay", 1e9, 12},
        {"remote", "delay", 3, 5},
        {"ads", "silent", true, 12},
        {"gamingCore", "failNext", 1, 1},
        {"gamingCore", "delay", 1e9, 1},
        {"notifications", "refused", true, 1}};
    EXPECT_GT(SecondsToMainScreen(), 0);
    const int factor = game::OfflineEarnings::Settings().DiamondMultiplier;
    constexpr double HalfADay = 12 * 3600; // fetched values are used for this long
    for (const auto& [service, name, value, maxSeconds] : cases)
    {
        _game.PassTime(HalfADay);
        Do("restart");
        LocalSettings::Set(service, name, value);
        const double seconds = SecondsToMainScreen();
        EXPECT_GT(seconds, 0) << service << " " << name;
        EXPECT_LT(seconds, maxSeconds) << service << " " << name;
        EXPECT_EQ(Money("Coins"), 1000);
        EXPECT_EQ(game::OfflineEarnings::Settings().DiamondMultiplier, factor) << "the same economy";
    }

    // All waits run at the same time.
    _game.PassTime(HalfADay);
    Do("restart");
    LocalSettings::Set("remote", "delay", 1e9);
    LocalSettings::Set("ads", "silent", true);
    EXPECT_LT(SecondsToMainScreen(), 12);

    for (const double maxSeconds : {12, 1}) // the second time the fetched values are still valid
    {
        Do("restart");
        LocalSettings::Set("remote", "delay", 3);
        EXPECT_LT(SecondsToMainScreen(), maxSeconds);
    }
}

TEST_F(GameStart, RunsWithoutAWritableDisk)
{
    // A file in place of the folder also stops users who may write to a read-only folder.
    std::filesystem::remove_all(_device.Path());
    files::Write(_device.Path(), "");
    log::TakeLines();
    const char* home = std::getenv("XDG_DATA_HOME");
    const std::string before = home ? home : "";
    setenv("XDG_DATA_HOME", _device.Path().c_str(), 1);
    EXPECT_NO_THROW(Arguments().CheckFiles());
    before.empty() ? unsetenv("XDG_DATA_HOME") : setenv("XDG_DATA_HOME", before.c_str(), 1);
    const auto warnings = log::TakeLines();
    ASSERT_EQ(warnings.size(), 1u);
    EXPECT_THAT(warnings[0].Text, HasSubstr("can't save to"));

    Do("restart kill");
    EXPECT_GT(SecondsToMainScreen(), 0);
    Do("tutorial none");
    Do("unit 1");
    Do("unit 1");
    Do("run 5");
    EXPECT_EQ(Do("state")["slots"][0]["level"].As<int>(), 1);
    for (int times = 0; times < 3; ++times)
    {
        Do("sleep 600");
        Do("run 5");
    }
    const Json log = Do("log");
    std::set<std::string> reported;
    for (const Json& line : log["lines"].Items())
        EXPECT_TRUE(reported.insert(line.Write()).second) << "reported again: " << line.Write();
}

TEST_F(GameStart, RemoteValuesSetStartCoinsCratesAndPrizes)
{
    Do("remote start_coins 5000");
    Do(R"(remote box_levels {"free": [[{"lvl": 3, "w": 1}]], "golden": [[]]})");
    Do(R"(remote shop_upgrade_levels {"track": [{"Value": 0.5}]})");
    Do(R"(remote lucky_wheel_rewards [{"w": 1, "r": {"type": "diamonds", "amt": 9}}])");
    Do("restart"); // before the first wallet was made
    SecondsToMainScreen();
    EXPECT_EQ(Money("Coins"), 5000);
    game::Economy& economy = game::GameMode::Current()->Economy();
    EXPECT_EQ(economy.GetFreeUnitBoxLevel(), 3);
    EXPECT_EQ(economy.GetGoldenBoxLevel(), 1) << "a list without a level is rejected";
    EXPECT_EQ(economy.GetShopUpgradeMaxLevel(game::UpgradeType::Track), 1);
    EXPECT_GT(economy.GetShopUpgradeMaxLevel(game::UpgradeType::Speed), 1);
    EXPECT_EQ(Assets::Load<velk::WeightedRewardPool>("lucky_wheel")->GetNextReward()->Amount(), 9);
    EXPECT_EQ(Do("log")["lines"].Size(), 1u) << "the log names that list";
}

// A phone stops a game that isn't on the screen.
TEST_F(GameStart, LeavingWhileItLoadsDoesNotLoseTheRemoteValues)
{
    Do("remote start_coins 5000");
    Do("restart");
    LocalSettings::Set("remote", "delay", 3);
    Do("run 1");
    Do("sleep 60");
    SecondsToMainScreen();
    EXPECT_EQ(Money("Coins"), 5000);
}

TEST_F(GameStart, OldGoldBarsAreConvertedToTools)
{
    SecondsToMainScreen();
    Do("give PrestigeGoldBars 410");
    Do("restart");
    SecondsToMainScreen();
    EXPECT_EQ(Money("PrestigeGoldBars"), 0);
    EXPECT_EQ(Money("TownTools"), 20);
}

TEST_F(GameStart, DamagedSavesAreReplacedByDefaults)
{
    SecondsToMainScreen();
    Do("give Coins 500");
    Do("quit");
    const std::vector<std::string> files = files::List(_device.Path());
    EXPECT_GE(files.size(), 6u);
    for (const std::string& damage :
         {std::string(), std::string("{\"Slots\": [null, 3"), std::string(5000, '\xff')})
    {
        for (const std::string& file : files)
            if (file.ends_with(".dat"))
                files::Write(_device.Path() + "/" + file, damage);
        Do("restart");
        EXPECT_GT(SecondsToMainScreen(), 0);
        EXPECT_EQ(Money("Coins"), 1000);
        log::TakeLines(); // they name the files
    }
}

TEST_F(GameStart, EachModeKeepsItsOwnMoneyAcrossRestarts)
{
    SecondsToMainScreen();
    Do("give Coins 500");
    Do("mode event");
    EXPECT_TRUE(Do(R"(until {"mode": "event"} 5)")["met"].As<bool>());
    Do("give EventCoins 70");
    Do("run 2");
    Do("restart kill");
    SecondsToMainScreen();
    EXPECT_EQ(Do("state")["mode"].AsText(), "cars");
    EXPECT_EQ(Money("Coins"), 1500);
    EXPECT_EQ(Money("EventCoins"), 1070);
    ExpectNoErrors();
}

TEST_F(GameStart, LoadsTheLastSavedStateIfKilledInAnyFrame)
{
    SecondsToMainScreen();
    Do("give Diamonds 5");
    Do("run 0.1");
    for (int frames = 0; frames < 40; ++frames)
    {
        Do("restart kill");
        Do(fmt::format("run {}", frames / 60.));
    }
    Do("restart kill");
    EXPECT_GT(SecondsToMainScreen(), 0);
    EXPECT_EQ(Money("Diamonds"), 25);
    ExpectNoErrors();
}

TEST_F(GameStart, ModeChangesAreQueued)
{
    SecondsToMainScreen();
    Do("mode event");
    Do("mode cars");
    Do("mode event");
    EXPECT_TRUE(Do(R"(until {"mode": "event"} 5)")["met"].As<bool>());
    EXPECT_TRUE(Do(R"(until {"mode": "cars"} 5)")["met"].As<bool>());
    EXPECT_TRUE(Do(R"(until {"mode": "event"} 5)")["met"].As<bool>());
    ExpectNoErrors();
}

TEST_F(GameStart, FirstStartOfAVersionIgnoresCachedRemoteValues)
{
    struct Backend : LocalRemoteBackend
    {
        void Fetch(std::optional<double> cacheAge, Action<bool> done) override
        {
            Age = cacheAge;
            LocalRemoteBackend::Fetch(cacheAge, done);
        }
        std::optional<double> Age = -1;
    };
    for (const std::optional<double> age : {std::optional(0.), std::optional<double>()})
    {
        auto backend = std::make_shared<Backend>();
        UseDevice<IRemoteBackend>(backend);
        SecondsToMainScreen();
        Do("run 1");
        EXPECT_EQ(backend->Age, age);
        Do("restart");
    }
}

TEST_F(GameStart, StartsOnADeviceLowOnMemory)
{
    SecondsToMainScreen();
    Do("lowmemory");
    Do("restart");
    EXPECT_GT(SecondsToMainScreen(), 0);
    ExpectNoErrors();
}

// The first start as a player sees it: two questions, asked once.
class FirstStart : public GameStart
{
protected:
    FirstStart() : GameStart(true) {}
    int Stored(const char* name) { return Preferences::Shared().Int(name, -1); }
};

TEST_F(FirstStart, AsksForConsentBeforeAnythingElseStarts)
{
    Do("run 30");
    EXPECT_TRUE(Scenes::FindObject("ConsentPrivacy"));
    EXPECT_FALSE(Scenes::FindObject("Ads")) << "no network before there is an answer";
    Do("tap ConsentPrivacy/Frame/Accept");
    Do("run 0.2");
    Do("tap 330,680"); // "No thanks", before anyone can have read the question
    Do("run 0.5");
    const SceneObject& refusal = _driver.FindObject("ConsentPersonalizedAds/Frame/Reject");
    EXPECT_TRUE(ScreenRectOf(refusal, Canvas::Of(refusal)->WorldCamera())
                    .Contains(glm::vec2(330, 680) * (Screen::Width() / 1080)));
    EXPECT_EQ(Stored("PP&ToSConsent"), 1);
    EXPECT_EQ(Stored("PAConsentDisplayed"), 1);
    EXPECT_EQ(Stored("PAConsent"), -1);
    EXPECT_FALSE(Scenes::FindObject("ConsentPrivacy"));
    Do("tap ConsentPersonalizedAds/Frame/Accept");
    EXPECT_GT(SecondsToMainScreen(), 0);
    EXPECT_TRUE(static_cast<velk::LocalAdNetwork&>(Device<IAdNetwork>()).HasConsent);

    Do("restart kill");
    const double seconds = SecondsToMainScreen();
    EXPECT_GT(seconds, 0);
    EXPECT_LT(seconds, 1) << "the questions aren't asked again";
    EXPECT_TRUE(static_cast<velk::LocalAdNetwork&>(Device<IAdNetwork>()).HasConsent);
    ExpectNoErrors();
}

TEST_F(FirstStart, RefusedConsentIsRememberedAndRespected)
{
    Do("run 1");
    Do("restart kill"); // without an answer the first question comes back
    Do("run 1");
    Do("tap ConsentPrivacy/Frame/Accept");
    Do("run 1");
    Do("tap ConsentPersonalizedAds/Frame/Reject");
    for (const char* start : {"first", "second"})
    {
        EXPECT_GT(SecondsToMainScreen(), 0) << start;
        EXPECT_EQ(Stored("PAConsent"), 0) << start;
        EXPECT_FALSE(static_cast<velk::LocalAdNetwork&>(Device<IAdNetwork>()).HasConsent) << start;
        Do("restart");
    }
}

} // namespace devtools
