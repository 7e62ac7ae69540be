#include <gtest/gtest.h>

#include "engine/core/TestWorld.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Text.h"
#include "framework/data/timers/LocalTimerManager.h"
#include "framework/data/timers/SimpleTimerView.h"
#include "framework/data/timers/TimerDebugPanel.h"
#include "framework/data/timers/TimerDisplay.h"
#include "framework/data/timers/TimerManager.h"

using namespace velk;
using namespace std::chrono_literals;

namespace
{

template <class T, class Value>
void SetField(T& object, const char* field, Value value)
{
    ASSERT_TRUE(Type::Of<T>().FindField(field)->Set(static_cast<Tracked*>(&object), Any(std::move(value))));
}

struct TimerDisplayTest : TestWorld
{
    TimerDisplayTest() { SceneObject::New("holder").Add<TimerManager>().tm = &Service; }

    LocalTimerManager& Service = SceneObject::New("timers").Add<LocalTimerManager>();
    Text& Label = SceneObject::New("label").Add<Text>();
};

struct Root : BaseParentViewBehaviour
{
};

} // namespace

TEST_F(TimerDisplayTest, ShowsTheRemainingTimeOfItsTimer)
{
    auto& controller = SceneObject::New("controller").Add<TimerController>();
    auto& other = SceneObject::New("other").Add<TimerController>();
    auto& display = SceneObject::New("display").Add<TimerDisplay>();
    SetField(display, "TimeText", Ref<AText>(&Label));
    SetField(display, "DisplayFormat", TimerDisplayFormat::Digital);
    display.SetTimerController(&controller);
    EXPECT_EQ(Label.GetText(), "00:00");
    Service.CreateTimer("a", 62.4f);
    controller.SetTimerID("a");
    EXPECT_EQ(Label.GetText(), "01:02");
    Run(2s);
    EXPECT_EQ(Label.GetText(), "01:00");

    display.SetTimerController(&other);
    EXPECT_EQ(Label.GetText(), "00:00");
    Run(1s);
    EXPECT_EQ(Label.GetText(), "00:00");
    display.SetTimerController(&controller);
    Service.RemoveTimer("a");
    EXPECT_EQ(Label.GetText(), "00:00");
}

TEST_F(TimerDisplayTest, UpdatesOnlyWhileItsWindowIsShown)
{
    auto& root = SceneObject::New("window").Add<Root>();
    auto& object = SceneObject::New("timer", &root.Owner());
    auto& controller = object.Add<TimerControllerInWindow>();
    auto& display = object.Add<TimerDisplayInWindow>();
    SetField(display, "TimeText", Ref<AText>(&Label));
    display.SetTimerController(&controller);
    root.LinkViewBehavior(controller);
    root.LinkViewBehavior(display);
    Service.CreateTimer("a", 100);
    controller.SetTimerID("a");
    Label.SetText("?");

    root.OnShowView(nullptr);
    EXPECT_EQ(Label.GetText(), "1m40s");
    Run(1500ms);
    EXPECT_EQ(Label.GetText(), "1m38s");
    root.OnHideView(nullptr);
    Run(1s);
    EXPECT_EQ(Label.GetText(), "1m38s");
    EXPECT_EQ(controller.State(), TimerState::Undefined);
    root.OnShowView(nullptr);
    EXPECT_EQ(Label.GetText(), "1m37s");
}

TEST_F(TimerDisplayTest, ASimpleViewHasALookForEachState)
{
    struct View : SimpleTimerView
    {
        void OnTimerIdle() override { States += "idle "; }
        void OnTimerRunning() override { States += "running "; }
        void OnTimerExpired() override { States += "expired "; }
        std::string States;
    };
    auto& root = SceneObject::New("window").Add<Root>();
    auto& view = SceneObject::New("view", &root.Owner()).Add<View>();
    SetField(static_cast<SimpleTimerView&>(view), "timeText", Ref<AText>(&Label));
    view.SetTimerID("a");
    root.OnShowView(nullptr);
    Frame();
    EXPECT_TRUE(view.States.ends_with("idle "));
    view.States.clear();
    Service.CreateTimer("a", 2);
    Run(600ms);
    EXPECT_EQ(Label.GetText(), "1s");
    root.OnHideView(nullptr);
    Run(1s);
    EXPECT_EQ(Label.GetText(), "1s"); // hidden, so not updated
    root.OnShowView(nullptr);
    Run(1s);
    EXPECT_EQ(Label.GetText(), "0s");
    EXPECT_EQ(view.States, "running running expired ");
}

TEST_F(TimerDisplayTest, TheDebugPanelShowsAnyTimer)
{
    Service.CreateTimer("b", 10);
    Service.CreateTimer("a", 20);
    auto& dropdown = SceneObject::New("list").Add<Dropdown>();
    auto& owner = SceneObject::New("panel");
    owner.SetActive(false);
    auto& panel = owner.Add<TimerDebugPanel>();
    auto& controller = owner.Add<TimerController>();
    SetField(panel, "timersDropdown", Ref(&dropdown));
    SetField(panel, "timerController", Ref(&controller));
    SetField(panel, "stateDisplay", Ref<AText>(&Label));
    owner.SetActive(true);
    Frame();
    EXPECT_EQ(dropdown.Options(), (std::vector<std::string>{"-", "a", "b"}));
    dropdown.SetValue(2);
    EXPECT_EQ(Label.GetText(), "Running");
    EXPECT_EQ(controller.TimerID(), "b");
    dropdown.SetValue(0);
    EXPECT_EQ(Label.GetText(), "Undefined");
}
