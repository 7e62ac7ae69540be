#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "framework/view/behaviours/ParentViewBehaviour.h"

using namespace velk;
using testing::ElementsAre;
using testing::IsEmpty;

namespace
{

std::vector<std::string> Calls;

struct Leaf : AViewBehaviour
{
    void OnShow() override { Calls.push_back("show " + ObjectName()); }
    void OnHide() override { Calls.push_back("hide " + ObjectName()); }
};

struct Parent : ParentViewBehaviour
{
    void OnShow() override
    {
        Calls.push_back("show " + ObjectName());
        AtShow();
    }
    void OnHide() override { Calls.push_back("hide " + ObjectName()); }
    bool HandleGameEvent(const std::string& eventID, const Any&) override
    {
        Calls.push_back(ObjectName() + " hears " + eventID);
        return eventID == Stops;
    }
    std::string Stops;
    Action<> AtShow;
};

struct Lamp : AViewBehaviour
{
    static void Describe(TypeBuilder<Lamp>& type)
    {
        type.Base<AViewBehaviour>().Field("power", &Lamp::Power).Field("bulb", &Lamp::Bulb);
    }
    void OnShow() override { Bulb->SetActive(true); }

    float Power = 0;
    Ref<SceneObject> Bulb;
};

struct ViewTest : TestWorld
{
    ViewTest() { Calls.clear(); }
    std::vector<std::string> TakeCalls() { return std::exchange(Calls, {}); }

    SceneObject& RootObject = SceneObject::New("root");
    Parent& Root = RootObject.Add<Parent>();
    SceneObject& PanelObject = SceneObject::New("panel", &RootObject);
    Parent& Panel = PanelObject.Add<Parent>();
    Leaf& Label = SceneObject::New("label", &PanelObject).Add<Leaf>();
};

} // namespace

TEST_F(ViewTest, ChildrenAreShownAndHiddenBeforeTheirParent)
{
    EXPECT_THAT(TakeCalls(), IsEmpty()); // the root hasn't been shown yet
    Root.OnShowView(nullptr);
    EXPECT_THAT(TakeCalls(), ElementsAre("show label", "show panel", "show root"));
    Root.OnShowView(nullptr);
    EXPECT_THAT(TakeCalls(), IsEmpty());
    Root.OnHideView(nullptr);
    EXPECT_THAT(TakeCalls(), ElementsAre("hide label", "hide panel", "hide root"));
}

TEST_F(ViewTest, MissingReferencesAreLogged)
{
    SceneObject::New("desk lamp", &PanelObject).Add<Lamp>();
    Root.OnShowView(nullptr);
    EXPECT_THAT(TakeErrors(), ElementsAre("[Lamp] desk lamp: there is no SceneObject \"bulb\""));
    EXPECT_TRUE(Panel.IsVisible());
}

TEST_F(ViewTest, ViewsHideWhileInactiveOrForceHidden)
{
    Label.Owner().SetActive(false);
    TakeCalls();
    Root.OnShowView(nullptr);
    EXPECT_THAT(TakeCalls(), ElementsAre("show panel", "show root"));
    Label.Owner().SetActive(true);
    EXPECT_THAT(TakeCalls(), ElementsAre("show label"));
    Label.SetForceHidden(true);
    Label.Owner().SetActive(false);
    Label.Owner().SetActive(true);
    EXPECT_THAT(TakeCalls(), ElementsAre("hide label"));
    Label.SetForceHidden(false);
    EXPECT_THAT(TakeCalls(), ElementsAre("show label"));
}

TEST_F(ViewTest, ViewsAddedToAShownParentShowAndDestroyedOnesHide)
{
    Root.OnShowView(nullptr);
    TakeCalls();
    auto& late = SceneObject::New("late", &PanelObject).Add<Leaf>();
    EXPECT_THAT(TakeCalls(), ElementsAre("show late"));
    Destroy(&late.Owner());
    Frame();
    EXPECT_THAT(TakeCalls(), ElementsAre("hide late"));
    EXPECT_EQ(Panel.LinkedViewBehaviors().size(), 1u);
}

TEST_F(ViewTest, ViewsCreatedInTheirParentsShowHookAreShownToo)
{
    Panel.AtShow = [this] { SceneObject::New("row", &PanelObject).Add<Leaf>(); };
    Root.OnShowView(nullptr);
    EXPECT_THAT(TakeCalls(), ElementsAre("show label", "show panel", "show row", "show root"));
}

TEST_F(ViewTest, EventsBubbleUpUntilStopped)
{
    Label.SendGameEvent("shop");
    EXPECT_THAT(TakeCalls(), ElementsAre("panel hears shop", "root hears shop"));
    Panel.Stops = "shop";
    Label.SendGameEvent("shop");
    EXPECT_THAT(TakeCalls(), ElementsAre("panel hears shop"));
}

TEST_F(ViewTest, AParentViewFollowsItsObjectToANewParent)
{
    Root.OnShowView(nullptr);
    auto& otherObject = SceneObject::New("other");
    auto& other = otherObject.Add<Parent>();
    TakeCalls();
    PanelObject.SetParent(&otherObject);
    EXPECT_FALSE(Root.IsViewBehaviorLinked(Panel));
    EXPECT_TRUE(other.IsViewBehaviorLinked(Panel));
}

TEST_F(ViewTest, ShowingResumesWhereTheBudgetRanOut)
{
    SceneObject::New("second", &PanelObject).Add<Leaf>();
    auto token = Make<DelayToken>(1, -1.f);
    EXPECT_FALSE(Panel.OnShowView(nullptr, *token));
    EXPECT_THAT(TakeCalls(), ElementsAre("show label"));
    token->RemainingForcedExecutions = 5;
    EXPECT_TRUE(Panel.OnShowView(nullptr, *token));
    EXPECT_THAT(TakeCalls(), ElementsAre("show second"));
}
