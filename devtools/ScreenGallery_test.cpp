#include <gmock/gmock.h>

#include "devtools/Driver.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/core/Runtime.h"
#include "framework/view/screen/ScreenManager.h"
#include "framework/view/window/WindowManager.h"

namespace devtools
{
namespace
{

using namespace engine;
using namespace velk;
using ::testing::AnyOf;
using ::testing::Each;
using ::testing::HasSubstr;
using ::testing::IsEmpty;

constexpr double FastFrameDuration = 0.05; // seconds

// Called from inside hooks, events and answers.
std::function<void()> Mischief;

// A view that calls `Mischief` whenever its window is shown or hidden.
struct RashView : AViewBehaviour
{
    static void Describe(TypeBuilder<RashView>& type) { type.Base<AViewBehaviour>(); }
    void OnShow() override { Mischief(); }
    void OnHide() override { Mischief(); }
};

class ScreenGalleryTest : public testing::Test
{
protected:
    ScreenGalleryTest() : _game(Driven()), _driver(_game)
    {
        log::TakeLines();
        AddAllCommands(_driver);
        _game.Start();
        _driver.Run(5);
    }
    ~ScreenGalleryTest() override { log::SetPrinting(true); } // a test may have switched it off

    static Arguments Driven()
    {
        Arguments arguments;
        arguments.Drive = true;
        arguments.Scene = "ScreenGallery";
        return arguments;
    }

    static ScreenManager& Screens() { return *AGame::Service<ScreenManager>(); }
    static WindowManager& Windows() { return *AGame::Service<WindowManager>(); }

    // Returns false if the player can't reach it now.
    bool Tap(const std::string& target)
    {
        return _driver.Answer("tap " + target).starts_with("{\"ok\":true");
    }
    void Back() { _driver.Answer("back"); }

    void RunFast(double seconds)
    {
        for (; seconds > 0; seconds -= FastFrameDuration)
        {
            _game.PassTime(FastFrameDuration);
            Runtime::Frame();
        }
    }

    static std::vector<std::string> Errors()
    {
        std::vector<std::string> errors;
        for (const LogLine& line : log::TakeLines())
            if (line.Level == LogLevel::Error)
                errors.push_back(line.Text);
        return errors;
    }

    GameRun _game;
    Driver _driver;
};

} // namespace

TEST_F(ScreenGalleryTest, BackKeyClosesWindowsAndReturnsFocusToTheScreen)
{
    EXPECT_EQ(Screens().CurrentScreenID(), "GalleryGarage");
    EXPECT_TRUE(Tap("Ask"));
    _driver.Run(1);
    EXPECT_FALSE(Screens().ActiveSceneController()->HasFocus());
    EXPECT_TRUE(Tap("Why"));
    _driver.Run(1);
    EXPECT_FALSE(Tap("Yes")) << "the note covers it";
    Back();
    _driver.Run(1);
    EXPECT_TRUE(Tap("Yes"));
    Back(); // while it closes: the answer stays
    _driver.Run(1);
    EXPECT_THAT(_driver.Answer("text Answer"), HasSubstr("Off we go!"));
    EXPECT_TRUE(Screens().ActiveSceneController()->HasFocus());

    EXPECT_TRUE(Tap("Road"));
    _driver.Run(2);
    EXPECT_EQ(Screens().CurrentScreenID(), "GalleryRoad");
    EXPECT_TRUE(Tap("GalleryRoad/Canvas/Garage") || Tap("Garage"));
    EXPECT_THAT(Errors(), IsEmpty());
}

// An hour in which both the player and the game may do anything at any time.
TEST_F(ScreenGalleryTest, RandomEventsNeverBlockTheGameOrLoseAResult)
{
    log::SetPrinting(false);
    LibraryRandom chance(3);
    auto oneOf = [&](const auto& list) { return list[size_t(chance.Next(int(std::size(list))))]; };
    const std::string buttons[] = {"Ask", "Road", "Note", "Garage", "Yes", "No", "Why", "OkButton", "Close"};
    const std::string screens[] = {"GalleryGarage", "GalleryRoad", "Nowhere"};
    const std::string windows[] = {"GalleryQuestion", "GalleryNote"};
    std::vector<int> answers; // of each window opened from here
    int taps = 0, changes = 0, mischiefs = 0;

    auto open = [&] {
        const size_t index = answers.size();
        answers.push_back(0);
        auto count = [&answers, index](const WindowReturnData&) {
            ++answers[index];
            Mischief();
        };
        const auto& others = Windows().OpenedWindows();
        WindowDetail* parent = others.empty() || chance.Next(2) ? nullptr : oneOf(others).Get();
        Windows().OpenWindow(oneOf(windows), parent, {}, count);
    };
    auto close = [&] {
        const auto& others = Windows().OpenedWindows();
        if (others.empty())
            return;
        const Ref<WindowDetail> window = oneOf(others);
        chance.Next(2) ? Windows().CloseWindow(*window, chance.Next(9))
                       : Windows().CloseWindowImmediately(*window);
    };
    Mischief = [&] {
        const int deed = chance.Next(24);
        if (deed > 4)
            return;
        ++mischiefs;
        if (deed == 0)
            throw Error("mischief");
        deed == 1 ? open() : deed == 4 ? Windows().CloseAllWindowsImmediately() : close();
    };
    Windows().OnWindowEventSignal().Add([](WindowEventType type, WindowDetail* window) {
        if (type == WindowEventType::Opening && window->WindowController())
            window->WindowController()->Owner().GetOrAdd<RashView>();
        Mischief();
    });

    const double end = Time::UnscaledNow() + 3600;
    while (Time::UnscaledNow() < end)
    {
        switch (chance.Next(16))
        {
        case 0:
            changes += Screens().ChangeScreen(oneOf(screens));
            break;
        case 1:
        case 2:
            open();
            break;
        case 3:
        case 4:
            close();
            break;
        case 5:
            chance.Next(2) ? Windows().CloseAllWindows() : Windows().CloseAllWindowsImmediately();
            break;
        case 6:
            Time::SetTimeScale(Time::TimeScale() > 0 ? 0 : 1);
            break;
        case 7:
            if (chance.Next(100) == 0)
                Runtime::LowMemory();
            break;
        case 8:
        case 9:
        case 10:
            Back();
            break;
        default:
            taps += Tap(oneOf(buttons));
        }
        RunFast(chance.Next(3) ? chance.Next(10) * FastFrameDuration : 2);
    }
    EXPECT_GT(taps, 100);
    EXPECT_GT(changes, 20);
    EXPECT_GT(mischiefs, 100);
    Mischief = [] {};

    Time::SetTimeScale(1);
    RunFast(3);
    Windows().CloseAllWindows();
    RunFast(3);
    EXPECT_THAT(Windows().OpenedWindows(), IsEmpty());
    EXPECT_THAT(answers, Each(1));
    for (const char* screen : {"GalleryRoad", "GalleryGarage"})
    {
        EXPECT_TRUE(Screens().ChangeScreen(screen));
        RunFast(3);
        EXPECT_EQ(Screens().CurrentScreenID(), screen);
        EXPECT_TRUE(Screens().ActiveSceneController()->HasFocus());
    }
    EXPECT_TRUE(Tap("Ask"));
    EXPECT_THAT(Errors(), Each(AnyOf(HasSubstr("Nowhere"), HasSubstr("mischief"))));
}

} // namespace devtools
