#include <gmock/gmock.h>

#include "engine/base/Random.h"
#include "engine/core/Assets.h"
#include "engine/ui/Button.h"
#include "engine/ui/UiWorld.h"
#include "framework/core/AGame.h"
#include "framework/view/window/BaseWindowController.h"
#include "framework/view/window/WindowLock.h"
#include "framework/view/window/WindowManager.h"

using namespace velk;
using testing::ElementsAre;
using testing::IsEmpty;

namespace
{

std::vector<std::string> WindowCalls;
std::function<void(BaseWindowController&, const std::string& hook)> AtHook;

struct TestWindow : BaseWindowController
{
    void PrepareToOpenWindow(const Any& context) override
    {
        Log("prepare");
        if (context.Is<int>())
            throw Error("wrong context");
        if (context.Is<bool>())
            CloseWindow();
    }
    void OnWindowOpened() override { Log("opened"); }
    void OnWindowReady() override { Log("ready"); }
    void OnWindowClosed(bool onPreload) override { Log(onPreload ? "preloaded" : "closed"); }
    void OnWindowWillBeDestroyed() override { Log("destroyed"); }
    void OnShow() override { Log("show"); }
    void OnHide() override { Log("hide"); }
    void Log(const std::string& hook)
    {
        WindowCalls.push_back(hook);
        RunHook(hook);
    }

    void OnWindowOpening() override { RunHook("opening"); }
    void OnWindowClosing() override { RunHook("closing"); }
    void OnWindowStateChange() override { RunHook("state"); }
    void OnWindowFocusChange(bool focused) override { RunHook(focused ? "focus" : "no focus"); }
    void OnWindowOccludedChange(bool occluded) override { RunHook(occluded ? "occluded" : "revealed"); }
    void ShowWindow() override { RunHook("show window"); }
    void HideWindow() override { RunHook("hide window"); }
    void RunHook(const std::string& hook)
    {
        if (AtHook)
            AtHook(*this, hook);
    }
};

// A view in a window.
struct Sticker : AViewBehaviour
{
    void OnShow() override { WindowCalls.push_back("sticker"); }
};

struct WindowTest : private InstalledPresentation, TestWorld
{
    WindowTest() : TestWorld(true)
    {
        WindowCalls.clear();
        AtHook = {};
        TypeRegistry::Instance().Module("test").Add<TestWindow, Sticker>();
        AddContent("windows/Shop.json", R"({ "TestWindow": { "closeOnBack": true } })");
        AddContent("windows/Quests.json", R"({ "TestWindow": {}, "/Sticker": { "Sticker": {} } })");

        Manager.TopUI = &SceneObject::New("TopUI", nullptr, true);
        Manager.MainUI = &SceneObject::New("MainUI", nullptr, true);
        Manager.BottomUI = &SceneObject::New("BottomUI", nullptr, true);
        for (const Ref<WindowDefinition>& definition : {Shop, Quests})
            Manager.WindowDefinitions.push_back(definition);
        Frame();
    }

    static Ref<WindowDefinition> Definition(const std::string& id, WindowPreloadSetting setting = {})
    {
        auto definition = Make<WindowDefinition>();
        definition->ID = definition->ResourcePath = id;
        definition->PreloadSetting = setting;
        return definition;
    }
    std::vector<std::string> TakeCalls() { return std::exchange(WindowCalls, {}); }

    WindowManager& Manager = SceneObject::New("windows").Add<WindowManager>();
    Ref<WindowDefinition> Shop = Definition("Shop", WindowPreloadSetting::LoadAndDestroy);
    Ref<WindowDefinition> Quests = Definition("Quests", WindowPreloadSetting::LoadAndStore);
};

} // namespace

TEST_F(WindowTest, OpensWithAContextAndClosesWithAResult)
{
    std::string result;
    Ref<WindowDetail> shop = Manager.OpenWindowOnRoot("Shop", "a context", [&](const WindowReturnData& data) {
        data.TryCastResult(result);
        WindowCalls.push_back("callback");
    });
    ASSERT_TRUE(shop);
    EXPECT_THAT(TakeCalls(), ElementsAre("prepare", "show", "opened", "ready"));
    EXPECT_EQ(Manager.WindowDetailInFocus(), shop);
    EXPECT_TRUE(Manager.ViewOccluded());

    Ref<BaseWindowController> controller = shop->WindowController();
    controller->CloseWindow("bought");
    EXPECT_EQ(result, "bought");
    EXPECT_THAT(TakeCalls(), ElementsAre("hide", "closed", "destroyed", "callback"));
    EXPECT_FALSE(Manager.ViewOccluded());
    Frame();
    EXPECT_FALSE(controller);
}

TEST_F(WindowTest, KeptWindowsAreReusedUnlessPreloadingIsOff)
{
    const int first = Manager.OpenWindowOnRoot("Quests")->UniqueID();
    Manager.CloseWindow("Quests");
    EXPECT_EQ(Manager.OpenWindowOnRoot("Quests")->UniqueID(), first);
    EXPECT_NE(Manager.OpenWindowOnRoot("Quests")->UniqueID(), first) << "while the first one is open";

    WindowManager::SetPreloadUserTurnedOn(false);
    Manager.CloseAllWindows();
    EXPECT_FALSE(Manager.IsWindowPreloaded(*Quests));
}

TEST_F(WindowTest, AWindowThatFailsToPrepareLeavesNothingBehind)
{
    int ended = 0;
    const auto onClosed = [&] { ++ended; };
    EXPECT_FALSE(Manager.OpenWindowOnRoot("Quests", 3, onClosed));
    EXPECT_EQ(ended, 1) << "rewards that are paid when a window closes must be paid in any case";
    EXPECT_EQ(TakeErrors().size(), 1u);
    Frame();
    EXPECT_THAT(Manager.OpenedWindows(), IsEmpty());
    EXPECT_EQ(Manager.MainUI->ChildCount(), 0);

    EXPECT_FALSE(Manager.OpenWindowOnRoot("Quests", true, onClosed)) << "it closed itself";
    EXPECT_EQ(ended, 2);
    EXPECT_THAT(Manager.OpenedWindows(), IsEmpty());
}

TEST_F(WindowTest, FocusGoesToTheTopWindowAndReturnsWhenItCloses)
{
    Ref<WindowDetail> below = Manager.OpenWindowOnRoot("Shop");
    Ref<WindowDetail> child1 = Manager.OpenWindow("Quests", below.Get());
    Ref<WindowDetail> child2 = Manager.OpenWindow("Quests", below.Get());
    EXPECT_EQ(Manager.WindowDetailInFocus(), child2) << "the newest child lies on top of its siblings";
    EXPECT_TRUE(below->WindowController()->IsOccluded());

    Manager.CloseWindow(*child2);
    EXPECT_EQ(Manager.WindowDetailInFocus(), child1);

    std::vector<int> closed;
    Manager.OnWindowEventSignal().Add([&](WindowEventType type, WindowDetail* detail) {
        if (type == WindowEventType::Closed)
            closed.push_back(detail == below ? 1 : 2);
        if (type == WindowEventType::AllClosed)
            closed.push_back(0);
    });
    Manager.CloseWindowImmediately(*below);
    EXPECT_THAT(closed, ElementsAre(2, 1, 0)) << "children first";
}

TEST_F(WindowTest, ClosingAllWindowsRevealsNoneInBetween)
{
    Manager.OpenWindowOnRoot("Quests");
    Manager.OpenWindowOnRoot("Shop");
    AtHook = [](BaseWindowController&, const std::string& hook) { EXPECT_NE(hook, "revealed"); };
    Manager.CloseAllWindowsImmediately();
    EXPECT_FALSE(Manager.OpenWindowOnRoot("Quests")->WindowController()->IsOccluded());

    Manager.OpenWindowOnRoot("Shop");
    Manager.IsOpeningBlocked = true; // all are about to close
    Manager.CloseWindow("Shop");
}

TEST_F(WindowTest, AReusedWindowCanOpenFromItsFormerChild)
{
    Ref<WindowDetail> shop = Manager.OpenWindow("Shop", Manager.OpenWindowOnRoot("Quests").Get());
    Manager.CloseWindow("Quests");
    EXPECT_EQ(Manager.WindowDetailInFocus(), shop);
    EXPECT_TRUE(Manager.OpenWindow("Quests", shop.Get()));
    Manager.CloseWindowImmediately("Shop");
    EXPECT_THAT(Manager.OpenedWindows(), IsEmpty());
}

// Each window hook does something rash, once. Afterwards every opened window has been answered exactly once,
// and the next one opens as usual.
TEST_F(WindowTest, MisbehavingHooksNeverLoseAWindowOrItsResult)
{
    const std::map<std::string, std::function<void(BaseWindowController&)>> actions = {
        {"throws", [](BaseWindowController&) { throw Error("a hook's mistake"); }},
        {"closes itself", [](BaseWindowController& window) { window.CloseWindowImmediately(); }},
        {"closes everything", [&](BaseWindowController&) { Manager.CloseAllWindowsImmediately(); }},
        {"asks for its close", [](BaseWindowController& window) { window.CloseWindow(); }},
        {"opens another", [&](BaseWindowController&) { Manager.OpenWindowOnRoot("Shop"); }},
        {"opens the same window", [&](BaseWindowController&) { Manager.OpenWindowOnRoot("Quests"); }},
        {"closes at once and reopens",
         [&](BaseWindowController& window) {
             window.CloseWindowImmediately();
             Manager.OpenWindowOnRoot("Quests");
         }},
    };
    const char* hooks[] = {"opening", "state",    "focus",     "show window", "show",
                           "opened",  "ready",    "closing",   "closed",      "hide window",
                           "hide",    "no focus", "destroyed", "occluded",    "revealed"};
    for (const char* id : {"Quests", "Shop"})
        for (const std::string hook : hooks)
            for (const auto& [name, action] : actions)
            {
                SCOPED_TRACE(std::string(id) + ": " + hook + " " + name);
                int answers = 0;
                bool isDone = false;
                AtHook = [&](BaseWindowController& window, const std::string& current) {
                    if (current == hook && !std::exchange(isDone, true))
                        action(window);
                };
                Manager.OpenWindowOnRoot(id, {}, [&](const WindowReturnData&) { ++answers; });
                Manager.OpenWindowOnRoot("Quests");
                Manager.CloseWindow("Quests");
                Manager.CloseAllWindowsImmediately();
                AtHook = {};
                Manager.CloseAllWindowsImmediately(); // what a hook opened
                EXPECT_THAT(Manager.OpenedWindows(), IsEmpty());
                EXPECT_EQ(answers, 1);
                EXPECT_FALSE(Manager.ViewOccluded());

                TakeCalls();
                const Ref<WindowDetail> next = Manager.OpenWindowOnRoot("Quests");
                ASSERT_TRUE(next);
                EXPECT_THAT(TakeCalls(), ElementsAre("prepare", "sticker", "show", "opened", "ready"));
                EXPECT_EQ(Manager.WindowDetailInFocus(), next);
                EXPECT_TRUE(next->WindowController()->Get<CanvasGroup>()->BlocksRaycasts());
                Manager.CloseWindow("Quests");
                Frame();
            }
    TakeErrors();
}

TEST_F(WindowTest, OpeningAWindowCancelsTouchesBelowIt)
{
    SceneObject::New("Camera").Add<Camera>();
    SceneObject& screen = SceneObject::New("Screen", nullptr, true);
    screen.Add<Canvas>();
    screen.Add<GraphicRaycaster>();
    SceneObject& buy = SceneObject::New("Buy", &screen, true);
    buy.SetSizeDelta({200, 200});
    buy.Add<Image>();
    int clicks = 0;
    buy.Add<Button>().OnClick.Add([&] { ++clicks; });
    const auto tap = [&](auto meanwhile) {
        Input::PressPointer(Screen::Size() * 0.5f);
        Frame();
        meanwhile();
        Input::LiftPointer(Screen::Size() * 0.5f);
        Frame();
    };

    tap([] {});
    EXPECT_EQ(clicks, 1);
    tap([&] {
        Manager.OpenWindowOnRoot("Shop");
        Manager.CloseWindow("Shop");
    });
    EXPECT_EQ(clicks, 1);
}

TEST_F(WindowTest, ReusedWindowsAreVisibleHoweverTheyWereHidden)
{
    for (const auto hiding : {WindowHidingBehaviour::Hide, WindowHidingBehaviour::Deactivate})
        for (const auto whileOccluded :
             {WindowOccludedAction::None, WindowOccludedAction::Hide, WindowOccludedAction::Deactivate})
        {
            SCOPED_TRACE(std::to_string(int(hiding)) + ", " + std::to_string(int(whileOccluded)));
            Quests->PoolingBehaviour = hiding;
            Ref<BaseWindowController> quests = Manager.OpenWindowOnRoot("Quests")->WindowController();
            quests->ActionOnBeingOccluded = whileOccluded;
            quests->SetInteractive(false);
            Manager.OpenWindowOnRoot("Shop");
            Manager.CloseWindow("Quests");
            Manager.CloseWindow("Shop");

            const Ref<WindowDetail> again = Manager.OpenWindowOnRoot("Quests");
            EXPECT_EQ(again->WindowController(), quests);
            EXPECT_EQ(Manager.WindowDetailInFocus(), again);
            EXPECT_TRUE(quests->Owner().IsActive());
            EXPECT_TRUE(quests->IsVisible());
            EXPECT_EQ(quests->Get<CanvasGroup>()->Alpha(), 1);
            EXPECT_TRUE(CanvasGroup::AllowsInteraction(quests->Owner()));
            EXPECT_TRUE(quests->Get<GraphicRaycaster>()->IsEnabled());
            Manager.CloseWindow("Quests");
            Destroy(&quests->Owner());
            Frame();
        }
}

// The first window is covered before it is shown. The second time it is reused.
TEST_F(WindowTest, AWindowThatOpensAnotherOneOverItselfCanBeTouchedAfterwards)
{
    AtHook = [&](BaseWindowController& window, const std::string& hook) {
        if (hook == "opening" && window.ObjectName() == "Quests")
            Manager.OpenWindowOnRoot("Shop");
    };
    for (int opening = 0; opening < 2; ++opening)
    {
        const Ref<WindowDetail> quests = Manager.OpenWindowOnRoot("Quests");
        EXPECT_TRUE(Manager.CloseWindow("Shop"));
        EXPECT_TRUE(quests->WindowController()->Get<CanvasGroup>()->BlocksRaycasts());
        Manager.CloseWindow("Quests");
    }
}

TEST_F(WindowTest, WindowsStayLockedUntilTheLastLockIsReleased)
{
    Ref<BaseWindowController> quests = Manager.OpenWindowOnRoot("Quests")->WindowController();
    std::optional<WindowLock> first(*quests), second(*quests);
    EXPECT_FALSE(CanvasGroup::AllowsInteraction(quests->Owner()));
    first.reset();
    EXPECT_FALSE(quests->Interactive());
    second.reset();
    EXPECT_TRUE(quests->Interactive());
    EXPECT_TRUE(CanvasGroup::AllowsInteraction(quests->Owner()));

    first.emplace(*quests);
    Destroy(&quests->Owner());
    Frame();
    first.reset(); // there is nothing left to unlock
}

// A window that is kept inactive hasn't been created by then.
TEST_F(WindowTest, AWindowMayCloseBeforeItWasEverActivated)
{
    Quests->PoolingBehaviour = Shop->PoolingBehaviour = WindowHidingBehaviour::Deactivate;
    for (const char* id : {"Quests", "Shop"})
    {
        int answers = 0;
        EXPECT_FALSE(Manager.OpenWindowOnRoot(id, true, [&] { ++answers; }));
        EXPECT_EQ(answers, 1);
        EXPECT_THAT(Manager.OpenedWindows(), IsEmpty());
        Manager.OpenWindowOnRoot(id);
        EXPECT_TRUE(Manager.ViewOccluded());
        Manager.CloseAllWindowsImmediately();
    }
}

TEST_F(WindowTest, AWindowDestroyedByOthersCountsAsClosed)
{
    int answers = 0;
    for (const char* id : {"Quests", "Shop"})
    {
        Ref<WindowDetail> window = Manager.OpenWindowOnRoot(id, {}, [&] { ++answers; });
        const Ref<WindowDetail> child = Manager.OpenWindow("Quests", window.Get());
        Destroy(window->RootSceneObject());
        Frame();
        EXPECT_THAT(Manager.OpenedWindows(), ElementsAre(child));
        EXPECT_EQ(Manager.WindowDetailInFocus(), child);
        Destroy(child->RootSceneObject());
        Frame();
        EXPECT_FALSE(Manager.ViewOccluded());
        EXPECT_TRUE(Manager.OpenWindowOnRoot(id));
        Manager.CloseAllWindowsImmediately();
    }
    EXPECT_EQ(answers, 2);
}

TEST_F(WindowTest, ResultCallbacksMayCloseTheParentWindow)
{
    for (const char* id : {"Shop", "Quests"})
    {
        Ref<WindowDetail> parent = Manager.OpenWindowOnRoot(id);
        Manager.OpenWindow("Quests", parent.Get(), {},
                           [&](const WindowReturnData&) { Manager.CloseWindow(*parent); });
        Manager.CloseWindowImmediately(*parent);
        EXPECT_THAT(Manager.OpenedWindows(), IsEmpty());
        EXPECT_NE(parent->State(), WindowState::Closing);
    }
}

TEST_F(WindowTest, ReopeningAWindowOnCloseGivesEachCallerItsOwnResult)
{
    std::vector<int> answers;
    auto open = [&] {
        Manager.OpenWindowOnRoot("Quests", {}, [&](const WindowReturnData& data) {
            int result = 0;
            data.TryCastResult(result);
            answers.push_back(result);
        });
    };
    int opened = 0;
    Manager.OnWindowEventSignal().Add([&](WindowEventType type, WindowDetail*) {
        if (type == WindowEventType::AllClosed && ++opened < 2)
            open();
    });
    open();
    Manager.CloseWindow("Quests", 5);
    EXPECT_THAT(answers, ElementsAre(5));
    Manager.CloseWindow("Quests", 6);
    EXPECT_THAT(answers, ElementsAre(5, 6));
}

// Windows of every kind open, close, throw, and are destroyed from each other's hooks, in any mix.
TEST_F(WindowTest, RandomEventsNeverLoseOrRepeatAResult)
{
    log::SetPrinting(false);
    std::vector<Ref<WindowDefinition>> kinds;
    for (int i = 0; i < 12; ++i)
    {
        const std::string id = "Kind" + std::to_string(i);
        const char* whileOccluded[] = {"None", "Hide", "Deactivate"};
        AddContent("windows/" + id + ".json",
                   R"({ "TestWindow": { "whileOccluded": ")" + std::string(whileOccluded[i % 3]) + "\" } }");
        kinds.push_back(Definition(id, i % 4 < 2 ? WindowPreloadSetting::LoadAndStore
                                                 : WindowPreloadSetting::LoadAndDestroy));
        kinds.back()->PoolingBehaviour = WindowHidingBehaviour(i % 2);
    }
    std::vector<int> answers;
    int actionsLeft = 0;
    const auto any = [&](auto& list) -> auto&
    {
        return list[size_t(random::Range(0, int(list.size())))];
    };
    const auto act = [&](bool isInHook) {
        if (actionsLeft-- <= 0)
            return;
        const std::vector<Ref<WindowDetail>> open = Manager.OpenedWindows();
        const int action = random::Range(0, open.empty() ? 4 : 10);
        if (action < 4)
        {
            const size_t index = answers.size();
            answers.push_back(0);
            const Ref<WindowDetail> parent = open.empty() ? nullptr : any(open);
            Manager.OpenWindow(any(kinds), parent, random::Range(0, 9) == 0 ? Any(true) : Any(),
                               [&answers, index] { ++answers[index]; });
        }
        else if (action < 6)
            Manager.CloseWindow(*any(open));
        else if (action == 6)
            Manager.CloseWindowImmediately(*any(open));
        else if (action == 7)
            Manager.CloseAllWindowsImmediately();
        else if (action == 8)
            Destroy(any(open)->RootSceneObject());
        else if (isInHook)
            throw Error("a hook's mistake");
    };
    for (int round = 0; round < 200 && !HasFailure(); ++round)
    {
        SCOPED_TRACE(round);
        answers.clear();
        actionsLeft = 25;
        AtHook = [&](BaseWindowController&, const std::string&) {
            if (random::Range(0, 10) == 0)
                act(true);
        };
        for (int step = 0; step < 12; ++step)
        {
            act(false);
            if (step % 2)
                Frame();
        }
        AtHook = {};
        Manager.CloseAllWindowsImmediately();
        Frame();
        EXPECT_THAT(Manager.OpenedWindows(), IsEmpty());
        EXPECT_FALSE(Manager.ViewOccluded());
        EXPECT_THAT(answers, testing::Each(1));
        for (const Ref<WindowDefinition>& kind : kinds)
        {
            const Ref<WindowDetail> next = Manager.OpenWindowOnRoot(kind.Get());
            ASSERT_TRUE(next);
            EXPECT_EQ(Manager.WindowDetailInFocus(), next);
            EXPECT_TRUE(next->WindowController()->IsVisible());
            EXPECT_EQ(next->WindowController()->Get<CanvasGroup>()->Alpha(), 1);
            Manager.CloseWindow(*next);
        }
    }
    TakeErrors();
}
