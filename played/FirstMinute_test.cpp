#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Material.h"
#include "engine/ui/Screen.h"
#include "framework/view/window/CachedRenderTextures.h"
#include "game/model/events/TutorialEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "played/PlayedGame.h"

namespace played
{
namespace
{

struct FirstMinuteTest : PlayedGame
{
    FirstMinuteTest() : PlayedGame(true) {}

    std::string Step()
    {
        const std::string tutorial = Tutorial();
        return tutorial.substr(tutorial.find('/') + 1);
    }
    void WaitFor(const std::string& step)
    {
        Do(R"(until {"tutorial": {"step": ")" + step + R"("}} 20)");
        Do("run 1");
    }
    // How dark the screen is around the tutor's words. 0 without a tutorial.
    static float Darkness()
    {
        const SceneObject* tutorial = Scenes::FindObject("Tutorial");
        if (!tutorial)
            return 0;
        const SceneObject* spotlight = tutorial->Find("Spotlight");
        const float focus = spotlight->Get<Image>()->OwnMaterial().Float(draw::PropertyIdOf("_Focus"));
        return tutorial->Find("Darkener")->Get<CanvasGroup>()->Alpha() + (spotlight->IsActive() ? focus : 0);
    }
    // Touches places that the tutorial doesn't ask for.
    void TouchEverywhereElse()
    {
        for (const char* button : {"MainButtons/Shop", "MainButtons/Tune", "PlayerHud/Settings"})
            Do("tap " + MiddleOf(button));
    }
    void SeeTheNewCar()
    {
        Do(R"(until {"windows": ["NewUnitDiscovered"]} 10)");
        Do("run 4");
        Do("tap NewUnitDiscovered/Hero/Continue");
        Do("run 2");
        DismissReport();
    }
    // Does one step as the tutorial asks.
    void Follow(const std::string& step)
    {
        WaitFor(step);
        FollowTutorial();
        if (step == "Merge")
            SeeTheNewCar();
        Do("run 0.5");
    }
};

const std::vector<std::string> Steps = {"Hello", "Buy a car",     "Buy its twin",
                                        "Merge", "Onto the road", "Goodbye"};

} // namespace

TEST_F(FirstMinuteTest, TheTutorialLeadsToTheFirstCarOnTheRoad)
{
    for (const std::string& step : Steps)
        Follow(step);
    Do("run 2");
    EXPECT_EQ(Step(), "");
    EXPECT_THAT(Board(), testing::HasSubstr("2* "));

    RestartGame();
    Do("run 2");
    EXPECT_EQ(Step(), "") << "once is enough";
}

TEST_F(FirstMinuteTest, EndsEvenIfAListenerFails)
{
    game::MergerGame::EventAggregator()->Register<game::EventIntroTutorialCompleted>(
        [](game::EventIntroTutorialCompleted&) { throw Error("a listener's mistake"); });
    for (const std::string& step : Steps)
        Follow(step);
    Do("run 2");
    EXPECT_EQ(Step(), "");
    EXPECT_EQ(Do("log")["lines"].Size(), 1u);
}

TEST_F(FirstMinuteTest, EitherCarCanBeDraggedOntoTheOther)
{
    for (const std::string step : {"Hello", "Buy a car", "Buy its twin"})
        Follow(step);
    WaitFor("Merge");
    const std::string source = MiddleOf("Tutorial/DragHelper"), target = MiddleOf("Tutorial/HandTarget");
    for (const std::string& end : {std::string("1000,1300"), source}) // the first one misses
    {
        Do("press " + target);
        Do("run 0.1");
        Do("move " + end);
        Do("run 0.1");
        Do("lift");
        Do("run 0.1");
    }
    SeeTheNewCar();
    EXPECT_EQ(Board(), "2 - - - ");
}

TEST_F(FirstMinuteTest, TheScreenStaysDarkBetweenTwoSteps)
{
    WaitFor("Hello");
    float darkness = 1;
    _game.AfterFrame = [&] { darkness = std::min(darkness, Darkness()); };
    for (const std::string step : {"Hello", "Buy a car", "Buy its twin"})
        Follow(step);
    WaitFor("Merge");
    _game.AfterFrame = {};
    EXPECT_GT(darkness, 0.8f);

    Do("run 1");
    const float before = Darkness();
    velk::CachedRenderTextures::SignalWillRenderBlurredBackground().Dispatch();
    velk::CachedRenderTextures::SignalBlurredBackgroundRenderingFinished().Dispatch();
    EXPECT_EQ(Darkness(), before) << "only the picture behind a window is bright";

    FollowTutorial();
    Do(R"(until {"windows": ["NewUnitDiscovered"]} 3)");
    Do("run 0.2");
    EXPECT_EQ(Darkness(), 0) << "over the new car";
}

TEST_F(FirstMinuteTest, SkippingAllowsPlayingDuringTheFade)
{
    WaitFor("Hello");
    Do("tap Tutorial/Skip");
    EXPECT_GT(Darkness(), 0);
    Do("tap Buy");
    Do("run 1");
    EXPECT_EQ(Board(), "1 - - - ");
    EXPECT_EQ(Scenes::FindObject("Tutorial"), nullptr);
}

TEST_F(FirstMinuteTest, TheTutorIsNotHiddenByANotchOrBanner)
{
    DeviceProfile phone = Screen::Profile();
    phone.Top = phone.Bottom = phone.Size.y / 20;
    Screen::SetProfile(phone);
    const auto edgeOf = [this](const char* object, bool upper = false) {
        const Json rect = Do(std::string("tree ") + object + " 0")["rect"];
        return rect[1].As<double>() + (upper ? rect[3].As<double>() : 0);
    };
    WaitFor("Hello");
    EXPECT_LT(edgeOf("Tutorial/Skip", true), edgeOf("PlayerHud/Settings"));
    for (const std::string step : {"Hello", "Buy a car", "Buy its twin"})
        Follow(step);
    WaitFor("Merge"); // the tutor is lowest in this step
    EXPECT_GE(edgeOf("Tutorial/Tutor") + 1, edgeOf("MainCanvas/Safe")) << "where the banner ends";
}

TEST_F(FirstMinuteTest, OnlyTheTargetOfEachStepCanBeTouched)
{
    for (const std::string step : {"Buy a car", "Buy its twin", "Merge"})
    {
        if (step == "Buy a car")
            Follow("Hello");
        WaitFor(step);
        const std::string board = Board();
        TouchEverywhereElse();
        EXPECT_EQ(Step(), step);
        EXPECT_EQ(Board(), board);
        Follow(step);
    }
}

TEST_F(FirstMinuteTest, ResumesAtTheSameStepAfterARestart)
{
    for (const std::string& step : Steps)
    {
        WaitFor(step);
        Do("sleep 600"); // no car sets out by itself
        Do("run 1");
        EXPECT_EQ(Step(), step);
        EXPECT_EQ(Do("state")["track"]["count"].As<int>(), step == "Goodbye" ? 1 : 0);
        const std::string board = Board();
        _game.Kill();
        _game.PassTime(600); // no crates fall, which would count as the cars that the tutorial asks for
        _game.Start();
        WaitFor(step == "Buy a car" ? "Hello" : step);
        EXPECT_EQ(Board(), board);
        if (step == "Buy a car") // nothing has been done yet, so the greeting comes again
            Follow("Hello");
        Follow(step);
    }
    Do("run 2");
    EXPECT_EQ(Step(), "");
}

TEST_F(FirstMinuteTest, QuittingDuringTheCelebrationKeepsTheNewCar)
{
    for (const std::string step : {"Hello", "Buy a car", "Buy its twin"})
        Follow(step);
    WaitFor("Merge");
    FollowTutorial();
    WaitFor("It was seen");
    RestartGame(); // must leave no line in the log
    EXPECT_THAT(Board(), testing::HasSubstr("2 "));
}

TEST_F(FirstMinuteTest, SkippingIsRemembered)
{
    Do("tap Tutorial/Skip");
    Do("run 0.5");
    EXPECT_EQ(Step(), "");
    Do("tap Buy");
    Do("run 1");
    EXPECT_EQ(Board(), "1 - - - ");
    RestartGame(true);
    Do("run 2");
    EXPECT_EQ(Step(), "") << "no means no";
}

} // namespace played
