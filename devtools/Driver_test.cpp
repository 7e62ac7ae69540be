#include <csignal>
#include <cstdio>
#include <filesystem>

#include <fcntl.h>
#include <fmt/format.h>
#include <gmock/gmock.h>
#include <sys/wait.h>

#include "devtools/Driver.h"
#include "engine/base/Errors.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/TemporaryFolder.h"
#include "engine/core/Runtime.h"
#include "engine/ui/Button.h"
#include "engine/ui/UiWorld.h"

namespace devtools
{
namespace
{

using namespace engine;
using ::testing::HasSubstr;
using ::testing::StartsWith;

Arguments Driven()
{
    Arguments arguments;
    arguments.Drive = true;
    return arguments;
}

// A game with nothing in it but what the test adds.
class DriverTest : public testing::Test
{
protected:
    DriverTest() : _game(Driven()), _driver(_game)
    {
        AddAllCommands(_driver);
        _driver.AddState("coins", [this] {
            return Json::Object({{"amount", _coins}, {"list", Json::Array({1, 2.5})}});
        });
        _game.StartEmpty();
        log::TakeLines();
    }

    Json Answer(const std::string& line) { return Json::Parse(_driver.Answer(line)); }
    void Expect(const std::string& line) { EXPECT_EQ(Answer(line)["error"].Or(std::string()), "") << line; }

    SceneObject& AddButton(SceneObject& canvas, const char* name, glm::vec2 position)
    {
        SceneObject& object = SceneObject::New(name, &canvas, true);
        object.SetAnchoredPosition(position);
        object.Add<Image>();
        object.Add<Button>().OnClick.Add({[this] { ++_coins; }});
        return object;
    }
    SceneObject& AddCanvas()
    {
        SceneObject::New("Camera").Add<Camera>();
        SceneObject& canvas = SceneObject::New("Canvas", nullptr, true);
        canvas.Add<Canvas>();
        canvas.Add<GraphicRaycaster>();
        return canvas;
    }

    int _coins = 0;
    GameRun _game;
    Driver _driver;
};

TEST_F(DriverTest, InvalidCommandsReportWhyAndChangeNothing)
{
    const std::pair<const char*, const char*> cases[] = {
        {"dance", "there is no command \"dance\""},
        {"rum 3", "did you mean \"run\"?"},
        {"run", "SECONDS is missing; usage: run SECONDS"},
        {"run -1", "SECONDS must be 0 or more"},
        {"run 1e999", "SECONDS must be 0 or more"},
        {"run 3 4", "unexpected \"4\""},
        {"sleep soon", "SECONDS must be 0 or more"},
        {"until {\"coins\": 5}", "SECONDS must be 0 or more"},
        {"until {\"coins\" 5} 3", "isn't valid JSON"},
        {"until {\"gems\": 5} 3", "the state has no \"gems\""},
        {"restart now", "the only option is \"kill\""},
        {"remote baner_min_lvl 9", "there is no remote value \"baner_min_lvl\"; did you mean"},
        {"give Coins 5", "the game is still loading"},
        {"unit Quests", "the game is still loading"},
        {"tutorial none", "the game is still loading"},
        {"offer 600", "the game is still loading"},
        {"mode event", "the game is still loading"},
        {"tap Shop", "there is no object \"Shop\""},
        {"drag 5,5 Shop", "there is no object \"Shop\""},
        {"tree Shop", "there is no object \"Shop\""},
    };
    const double start = Runtime::Clock().Monotonic();
    for (const auto& [line, error] : cases)
    {
        const Json answer = Answer(line);
        EXPECT_FALSE(answer["ok"].Or(true)) << line;
        EXPECT_THAT(answer["error"].Or(std::string()), HasSubstr(error)) << line;
    }
    EXPECT_EQ(Runtime::Clock().Monotonic(), start);
}

TEST_F(DriverTest, TapsReachOnlyUncoveredObjects)
{
    SceneObject& canvas = AddCanvas();
    AddButton(canvas, "Buy", {0, 300});
    AddButton(canvas, "Sell", {0, -300});
    Expect("run 0.1");
    Expect("tap Buy");
    Expect("tap Canvas/Sell");
    EXPECT_EQ(_coins, 2);

    SceneObject& curtain = SceneObject::New("Curtain", &canvas, true);
    curtain.SetAnchors({0, 0}, {1, 1});
    curtain.SetSizeDelta({0, 0});
    curtain.Add<Image>();
    Expect("run 0.1");
    EXPECT_THAT(Answer("tap Buy")["error"].AsText(),
                StartsWith("\"Canvas/Buy\" is covered by \"Canvas/Curtain\""));
    EXPECT_EQ(_coins, 2);

    EXPECT_EQ(Answer("tree Buy")["rect"], Json::Array({490, 1210, 100, 100}));
    EXPECT_EQ(Answer("tree Canvas")["children"].Size(), 3u);
}

TEST_F(DriverTest, UntilStopsAsSoonAsTheStateMatches)
{
    SceneObject::New("Timer"); // something to run
    Runtime::OnStep(FrameStep::Tweens, [this] { ++_coins; });
    Json answer = Answer(R"(until {"coins": {"amount": 30, "list": [1.0, 2.5]}} 5)");
    EXPECT_TRUE(answer["met"].As<bool>());
    EXPECT_NEAR(answer["seconds"].As<double>(), 0.5, 0.001);
    answer = Answer(R"(until {"coins": {"list": [1]}} 1)");
    EXPECT_FALSE(answer["met"].As<bool>());
    EXPECT_EQ(_coins, 90);
}

TEST_F(DriverTest, SleepPassesTimeWithTheGamePaused)
{
    int pauses = 0;
    Runtime::OnPause().Add({[&](bool paused) { pauses += paused; }});
    const DateTime before = Time::UtcNow();
    const double played = Time::UnscaledNow();
    Expect("sleep 7200");
    EXPECT_EQ(pauses, 1);
    EXPECT_NEAR((Time::UtcNow() - before).TotalSeconds(), 7200, 4);
    EXPECT_LT(Time::UnscaledNow() - played, 1);
}

TEST_F(DriverTest, RestartQuitsProperlyUnlessKilled)
{
    int quits = 0;
    Runtime::OnQuit().Add({[&] { ++quits; }});
    const DateTime before = Time::UtcNow();
    Expect("restart kill");
    EXPECT_EQ(quits, 0);
    Runtime::OnQuit().Add({[&] { ++quits; }});
    Expect("restart");
    EXPECT_EQ(quits, 1);
    EXPECT_GE(Time::UtcNow(), before);

    Runtime::RequestQuit();
    Expect("run 0.01");
    for (const char* line :
         {"run 1", "tap 5,5", "lift", "back", "tree", "text Shop", "shot x.png", "ads watch", "store back",
          "unit 4", "give Coins 5", "tutorial none", "offer 600", "mode cars"})
        EXPECT_THAT(Answer(line)["error"].Or(std::string()), StartsWith("the game has quit")) << line;
    Expect("restart");
    Expect("run 1");
}

TEST_F(DriverTest, HelpListsCommandsWithTheirArguments)
{
    EXPECT_THAT(Answer("help")["commands"].Items(),
                testing::IsSupersetOf({Json("run SECONDS"), Json("until JSON SECONDS")}));
}

// What the program prints on standard output.
std::string Play(const std::string& arguments, const std::string& commands)
{
    const char* program = std::getenv("MERGER_PROGRAM");
    const std::string line = "printf '" + commands + "' | " + (program ? program : "build/merger") + " " +
                             arguments + " 2>/dev/null";
    FILE* pipe = popen(line.c_str(), "r");
    std::string output;
    char buffer[4096];
    while (const size_t count = fread(buffer, 1, sizeof buffer, pipe))
        output.append(buffer, count);
    return output + "exit " + std::to_string(WEXITSTATUS(pclose(pipe)));
}

TEST(Program, EqualRunsGiveEqualAnswers)
{
    const std::string commands =
        R"(run 2\nstate\ntap 540,900\nsleep 3600\nrun 1\ntree\nrestart\nrun 1\nstate\nlog\nquit\n)";
    const std::string first = Play("--drive --seed 4", commands);
    EXPECT_EQ(std::ranges::count(first, '\n'), 11);
    EXPECT_THAT(first, testing::EndsWith("exit 0"));
    EXPECT_EQ(Play("--drive --seed 4", commands), first);
}

TEST(Program, LogsUnknownNamesInTheRemoteFile)
{
    const TemporaryFolder folder;
    files::Write(folder / "remote.json", R"({ "banner_min_lvl": 9, "baner_min_lvl": 9 })");
    EXPECT_THAT(Play("--drive --remote " + folder.Path() + "/remote.json", R"(log\nquit\n)"),
                HasSubstr(R"(there is no remote value \"baner_min_lvl\")"));
}

// The program while it waits for its next command.
class RunningProgram
{
public:
    explicit RunningProgram(const std::string& arguments)
    {
        const char* program = std::getenv("MERGER_PROGRAM");
        const std::string line =
            std::string("exec ") + (program ? program : "build/merger") + " " + arguments;
        int commands[2], answers[2];
        if (pipe2(commands, O_CLOEXEC) || pipe2(answers, O_CLOEXEC))
            throw Error("no pipe");
        _process = fork();
        if (_process == 0)
        {
            dup2(commands[0], STDIN_FILENO);
            dup2(answers[1], STDOUT_FILENO);
            execl("/bin/sh", "sh", "-c", line.c_str(), nullptr);
            _exit(127);
        }
        close(commands[0]);
        close(answers[1]);
        _commands = commands[1];
        char answer = 0; // once it answers, it has started
        if (write(_commands, "run 0.1\n", 8) != 8 || read(answers[0], &answer, 1) != 1)
            ADD_FAILURE() << "the program doesn't answer";
        close(answers[0]);
    }
    ~RunningProgram() { End(); }

    std::filesystem::path FileOf(int descriptor) const
    {
        return std::filesystem::read_symlink(fmt::format("/proc/{}/fd/{}", _process, descriptor));
    }
    int EndBy(int signal)
    {
        kill(_process, signal);
        int status = 0;
        waitpid(std::exchange(_process, 0), &status, 0);
        return status;
    }
    void End()
    {
        close(std::exchange(_commands, -1));
        if (_process)
            waitpid(std::exchange(_process, 0), nullptr, 0);
    }

private:
    pid_t _process = 0;
    int _commands = -1;
};

TEST(Program, ASecondInstanceCannotUseTheSameSaves)
{
    const TemporaryFolder saves;
    const std::string arguments = "--drive --data " + saves.Path();
    RunningProgram first(arguments);
    EXPECT_EQ(Play(arguments, "quit"), "exit 2");
    first.End();
    EXPECT_THAT(Play(arguments, "quit"), testing::EndsWith("exit 0"));
}

TEST(Program, LogsNeverEndUpInASaveIfStderrIsClosed)
{
    const TemporaryFolder saves;
    EXPECT_EQ(RunningProgram("--drive --data " + saves.Path() + " 2>&-").FileOf(STDERR_FILENO), "/dev/null");
}

TEST(Program, SavesAndQuitsOnSignals)
{
    for (const int signal : {SIGINT, SIGTERM, SIGHUP})
    {
        const TemporaryFolder saves;
        EXPECT_EQ(RunningProgram("--drive --data " + saves.Path()).EndBy(signal), 0) << signal;
        EXPECT_TRUE(files::Exists(saves / "appdata.dat"));
    }
}

TEST(Program, WrongArgumentsAreRefused)
{
    for (const char* wrong : {"--seed x", "--size 540", "--size 5x9", "--utc soon", "--data", "--fast",
                              "--remote nowhere.json", "--data /proc/saves", "--scene Nope"})
        EXPECT_EQ(Play(std::string("--drive ") + wrong, "quit"), "exit 2") << wrong;
}

} // namespace
} // namespace devtools
