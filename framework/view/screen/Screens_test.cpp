#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "engine/ui/Pointer.h"
#include "framework/view/screen/FadeTransitions.h"
#include "framework/view/screen/ScreenManager.h"
#include "framework/view/screen/SwipeTransitions.h"
#include "framework/view/screen/TransitionManager.h"
#include "framework/view/window/WindowManager.h"

using namespace velk;
using testing::ElementsAre;
using testing::IsEmpty;

namespace
{

std::vector<std::string> ScreenCalls;

struct TestScreen : BaseScreenController
{
    std::string Here() const { return Owner().GetScene()->Name(); }
    void Log(const std::string& call) { ScreenCalls.push_back(Here() + " " + call); }
    Routine InitializeScreen() override
    {
        Log("initialize");
        co_await NextFrame();
        if (Here() == "Broken")
            throw Error("no level data");
    }
    void PrepareScreen(const ScreenParameters& parameters) override
    {
        const int* level = GetParam<int>(parameters);
        Log(level ? "prepare " + std::to_string(*level) : "prepare");
    }
    void OnScreenOpened() override { Log("opened"); }
    void OnScreenReady() override { Log("ready"); }
    void OnScreenClosing() override
    {
        BaseScreenController::OnScreenClosing();
        Log("closing");
    }
    void OnScreenWillDestroy() override { Log("will be destroyed"); }
    void HandleBackKeyPress() override { Log("back"); }
    void OnScreenFocusChange(bool focus) override { Log(focus ? "focus" : "no focus"); }
    void ShowScreen() override { Log("show"); }
    void HideScreen() override { Log("hide"); }
};

// Records the steps of a change.
struct TestTransition : AScreenTransition
{
    Ref<AScreenTransition> Copy() const override { return Clone(*this); }
    Routine OnOldScreenClosing(Ref<ScreenDetail>) override
    {
        ScreenCalls.push_back("cover");
        co_return;
    }
    Routine OnNewScreenLoaded(Ref<ScreenDetail>) override { co_return; }
    bool DisposeOldScreenBeforeAnimation() const override { return true; }
    Routine Animate(bool) override
    {
        ScreenCalls.push_back("reveal");
        co_await NextFrame();
        if (IsBroken)
            throw Error("no picture");
    }
    bool IsBroken = false;
    void Cleanup() override { ScreenCalls.push_back("clean up"); }
};

struct ScreenTest : TestWorld
{
    ScreenTest() : TestWorld(true)
    {
        ScreenCalls.clear();
        TypeRegistry::Instance().Module("test").Add<TestScreen>();
        for (const char* name : {"Main", "Shop", "Broken"})
            AddContent("scenes/" + std::string(name) + ".json",
                       R"({ "/Other": {}, "/Root": { "TestScreen": {} } })");
        AddContent("scenes/Bare.json", R"({ "/Picture": {} })");
    }

    ScreenManager& Manager(ScreensPreloadTime time = ScreensPreloadTime::Disabled)
    {
        if (!_manager)
        {
            auto& object = SceneObject::New("screens");
            object.SetActive(false);
            _manager = &object.Add<ScreenManager>();
            _manager->PreloadTime = time;
            _manager->ScreenPreloadSetting = {{"Shop", ScreenPreloadType::StoreOnFirstLoad},
                                              {"Main", ScreenPreloadType::Preload}};
            object.SetActive(true);
        }
        return *_manager;
    }
    void Change(const std::string& name, ScreenParameters parameters = {})
    {
        EXPECT_TRUE(Manager().ChangeScreen(name, std::move(parameters)));
        RunUntilChanged();
    }
    void RunUntilChanged()
    {
        for (int frame = 0; frame < 100 && Manager().IsChanging(); ++frame)
            Frame();
        EXPECT_FALSE(Manager().IsChanging());
        Frame(); // the old screen's scene is unloaded
    }
    std::vector<std::string> TakeCalls() { return std::exchange(ScreenCalls, {}); }
    static std::vector<std::string> LoadedScreens()
    {
        std::vector<std::string> names;
        for (const Ref<Scene>& scene : Scenes::Loaded())
            if (scene->Name() != "Test")
                names.push_back(scene->Name());
        return names;
    }

    Ref<ScreenManager> _manager;
};

} // namespace

TEST_F(ScreenTest, ChangingScreensCallsTheirHooksInOrder)
{
    Change("Main", {"text", 7});
    EXPECT_THAT(TakeCalls(), ElementsAre("Main hide", "Main initialize", "Main show", "Main prepare 7",
                                         "Main opened", "Main focus", "Main ready"));
    std::vector<std::string> signals;
    Manager().OnScreenStartChangingSignal.Add([&](const ScreenChangingData& data) {
        signals.push_back(data.OldScreenName + ">" + data.NewScreenName);
    });
    Manager().OnScreenChangedSignal.Add([&](const std::string& name) { signals.push_back(name); });

    EXPECT_TRUE(Manager().ChangeScreen("Shop"));
    EXPECT_FALSE(Manager().ChangeScreen("Main")) << "requests don't queue";
    RunUntilChanged();
    EXPECT_THAT(TakeCalls(), ElementsAre("Main closing", "Main will be destroyed", "Shop hide",
                                         "Shop initialize", "Shop show", "Main no focus", "Shop prepare",
                                         "Main hide", "Shop opened", "Shop focus", "Shop ready"));
    EXPECT_THAT(signals, ElementsAre("Main>Shop", "Shop"));
    EXPECT_THAT(LoadedScreens(), ElementsAre("Shop"));
}

TEST_F(ScreenTest, ReloadingTheActiveScreenAlwaysKeepsOneVisible)
{
    std::string objects = R"("/Root": { "TestScreen": {} })";
    for (int i = 0; i < 5000; ++i)
        objects += ", \"/" + std::to_string(i) + "\": {}";
    AddContent("scenes/Crowded.json", "{ " + objects + " }");
    Change("Crowded");
    const Ref<BaseScreenController> old = Manager().ActiveSceneController();
    EXPECT_TRUE(Manager().ChangeScreen("Crowded"));
    int frames = 0;
    for (; Manager().IsChanging(); ++frames)
    {
        EXPECT_TRUE(Scenes::FindComponent<TestScreen>()) << "frame " << frames;
        Frame();
    }
    EXPECT_GT(frames, 2);
    Frame();
    EXPECT_FALSE(old);
    EXPECT_TRUE(Manager().ActiveSceneController()->HasFocus());
    EXPECT_THAT(LoadedScreens(), ElementsAre("Crowded"));
}

TEST_F(ScreenTest, ASceneWithoutAControllerIsAScreenToo)
{
    Change("Bare");
    EXPECT_EQ(Manager().ActiveSceneController()->ObjectName(), "ScreenController");
}

// The player stays where they are and can go elsewhere, whatever happened to the requested screen.
TEST_F(ScreenTest, AFailedChangeLeavesTheOldScreenOpen)
{
    auto& transitions = SceneObject::New("transitions").Add<TransitionManager>();
    auto transition = Make<TestTransition>();
    for (const bool unloadsFirst : {false, true})
        for (const char* broken : {"Missing", "Broken"})
        {
            SCOPED_TRACE(std::string(broken) + (unloadsFirst ? ", old screen unloaded first" : ""));
            transitions.TransitionPresets = {{"Main", broken, unloadsFirst, 0, transition}};
            Change("Main", {7});
            TakeCalls();
            std::string shown;
            Manager().OnScreenChangedSignal.AddOnce([&](const std::string& name) { shown = name; });
            Change(broken);
            EXPECT_EQ(TakeErrors().size(), 2u);
            EXPECT_EQ(shown, "Main") << "code that blocked the screen for the change must learn of its end";
            EXPECT_EQ(ScreenCalls.back(), "clean up");
            EXPECT_THAT(ScreenCalls, testing::Contains("Main ready"));
            EXPECT_TRUE(Manager().ActiveSceneController()->HasFocus());
            EXPECT_THAT(LoadedScreens(), ElementsAre("Main"));
        }
    Change("Shop");
    EXPECT_EQ(Manager().CurrentScreenID(), "Shop");
}

TEST_F(ScreenTest, ATransitionCoversTheChange)
{
    auto& transitions = SceneObject::New("transitions").Add<TransitionManager>();
    auto transition = Make<TestTransition>();
    transitions.DefaultTransition.Transition = transition;
    transitions.UseDefaultTransition = true;
    Change("Shop");
    TakeCalls();
    transition->IsBroken = true;
    Change("Bare");
    EXPECT_EQ(TakeErrors().size(), 1u);
    EXPECT_THAT(TakeCalls(), ElementsAre("Shop closing", "Shop will be destroyed", "cover", "Shop no focus",
                                         "Shop hide", "reveal", "clean up"));
}

TEST_F(ScreenTest, InterruptedTransitionsEndOnTheRightScreen)
{
    TypeRegistry::Instance()
        .Module("test")
        .Add<Camera, CameraCutout, Canvas, CameraSwipeTransitionController>();
    for (const char* name : {"Garage", "Road"})
        AddContent(
            "scenes/" + std::string(name) + ".json",
            R"({ "/Camera": { "plain": true, "Camera": {}, "CameraCutout": {} }, "/Root": { "TestScreen": {}, "Canvas": {},
                      "CameraSwipeTransitionController": { "canvas": "Root", "cutout": "Camera" } } })");
    auto& windows = SceneObject::New("windows").Add<WindowManager>();
    auto& transitions = SceneObject::New("transitions").Add<TransitionManager>();
    transitions.UseDefaultTransition = true;

    const std::pair<const char*, Action<>> interruptions[] = {
        {"another request", [this] { EXPECT_FALSE(Manager().ChangeScreen("Garage")); }},
        {"the game is paused", [] { Time::SetTimeScale(0); }},
        {"the old screen is gone", [] { Scenes::Unload("Garage"); }},
        {"the covering picture is gone", [&] { Destroy(windows.BottomUI.Get()); }},
        {"no transitions any more", [&] { transitions.UseDefaultTransition = false; }},
    };
    const Ref<AScreenTransition> kinds[] = {Make<FadeOutTransition>(), Make<ScreenshotFadeOut>(),
                                            Make<SwipeTransition>(), Make<ScreenshotSwipeTransition>()};
    for (const Ref<AScreenTransition>& kind : kinds)
    {
        int longest = 0;
        for (const auto& [name, interrupt] : interruptions)
            for (int moment = 0, frames = 100; moment < frames; moment += 3)
            {
                SCOPED_TRACE(Type::Of(*kind).Name() + ", " + name + " at frame " + std::to_string(moment));
                windows.TopUI = windows.MainUI = windows.BottomUI =
                    &SceneObject::New("ui", &windows.Owner(), true);
                transitions.UseDefaultTransition = true;
                transitions.DefaultTransition.Transition = nullptr;
                Change("Garage");
                transitions.DefaultTransition.Transition = kind;
                EXPECT_TRUE(Manager().ChangeScreen("Road"));
                for (frames = 0; Manager().IsChanging() && frames < 200; ++frames)
                {
                    if (frames == moment)
                        interrupt();
                    Frame();
                }
                Time::SetTimeScale(1);
                Frame();
                longest = std::max(longest, frames);
                EXPECT_FALSE(Manager().IsChanging());
                EXPECT_EQ(Manager().CurrentScreenID(), "Road");
                EXPECT_TRUE(Manager().ActiveSceneController()->HasFocus());
                EXPECT_THAT(LoadedScreens(), ElementsAre("Road"));
                for (const Graphic* cover : Scenes::FindComponents<Graphic>())
                    EXPECT_FALSE(cover->IsEnabled()) << "a picture still covers the screen";
                if (HasFailure())
                    return;
            }
        EXPECT_GT(longest, 15) << "there was something to interrupt";
    }
}

TEST_F(ScreenTest, AScreenCanBeReopenedWhileItUnloads)
{
    Change("Main");
    const Ref<ScreenDetail> main = Manager().ActiveScreen;
    main->DisposeScreen(Manager());
    EXPECT_TRUE(main->IsUnloading());
    EXPECT_FALSE(main->LoadScreen(Manager()));
    Run(std::chrono::seconds(1));
    EXPECT_TRUE(main->IsLoaded());
    EXPECT_THAT(LoadedScreens(), ElementsAre("Main"));
}

TEST_F(ScreenTest, PreloadedScreensOpenWithoutLoading)
{
    Manager(ScreensPreloadTime::OnStart);
    Run(std::chrono::seconds(1));
    EXPECT_TRUE(Manager().Preloaded());
    EXPECT_THAT(LoadedScreens(), ElementsAre("Main"));
    Change("Main");
    Change("Shop");
    EXPECT_THAT(LoadedScreens(), ElementsAre("Main", "Shop"));
    TakeCalls();
    Change("Main");
    EXPECT_THAT(TakeCalls(), ElementsAre("Shop closing", "Main show", "Shop no focus", "Main prepare",
                                         "Shop hide", "Main opened", "Main focus", "Main ready"));
}

TEST_F(ScreenTest, TheFirstScreenIsPreloadedEvenIfPreloadingIsOff)
{
    ScreenManager::SetPreloadUserTurnedOn(false);
    Manager(ScreensPreloadTime::InLoadingRoutine).Start(Manager().LoadingRoutine());
    Run(std::chrono::seconds(1));
    EXPECT_EQ(Manager().GetLoadingProgress(), 1.f);
    EXPECT_THAT(LoadedScreens(), ElementsAre("Main"));
    Change("Main");
    Change("Shop");
    EXPECT_THAT(LoadedScreens(), ElementsAre("Shop")) << "nothing is kept";
}

TEST_F(ScreenTest, FailedPreloadsDoNotBlockScreenChanges)
{
    Manager(ScreensPreloadTime::OnFirstScreenChange).ScreenPreloadSetting = {
        {"Missing", ScreenPreloadType::Preload}};
    Change("Shop");
    EXPECT_EQ(TakeErrors().size(), 1u);
    EXPECT_EQ(Manager().CurrentScreenID(), "Shop");
}
