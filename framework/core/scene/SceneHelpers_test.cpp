#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "framework/core/scene/ComponentExtensions.h"
#include "framework/core/scene/SceneBehaviours.h"
#include "framework/core/scene/SceneObjectExtensions.h"

using namespace velk;
using testing::ElementsAre;

namespace
{

struct Marker : Component
{
};

struct SceneHelpers : TestWorld
{
    SceneObject& Root = SceneObject::New("Root");
    Marker& Host = Root.Add<Marker>();

    static std::vector<std::string> ChildNames(const SceneObject& object)
    {
        std::vector<std::string> names;
        for (const SceneObject* child : object.Children())
            names.push_back(child->Name());
        return names;
    }
};

} // namespace

TEST_F(SceneHelpers, DelayedCallsRunOnTimeAndNeverOnInactiveObjects)
{
    std::vector<std::string> calls;
    auto note = [&](std::string name) { return Action<>([&calls, name] { calls.push_back(name); }); };
    bool ready = false;
    InvokeInFrames(Host, note("at once"), 0);
    InvokeInFrames(Host, note("second frame"), 2);
    InvokeAfterTime(Host, note("0.05 s"), 0.05f);
    InvokeWhen(
        Host, [&] { return ready; }, note("ready"));
    EXPECT_THROW(InvokeNextFrame(Host, nullptr), ArgumentNull);
    EXPECT_THAT(calls, ElementsAre("at once"));
    Frame(0.02);
    Frame(0.02);
    EXPECT_THAT(calls, ElementsAre("at once", "second frame"));
    ready = true;
    Frame(0.02);
    EXPECT_THAT(calls, ElementsAre("at once", "second frame", "0.05 s", "ready"));

    InvokeNextFrame(Host, note("never"));
    Root.SetActive(false);
    Frame();
    Frame();
    EXPECT_EQ(calls.size(), 4u);
}

TEST_F(SceneHelpers, WaitForFramesWaitsExactlyThatManyFrames)
{
    struct Counting : Component
    {
        Routine Count()
        {
            co_await WaitForFrames(1);
            ++Steps;
            co_await WaitForFrames(3);
            ++Steps;
        }
        int Steps = 0;
    };
    auto& counting = Root.Add<Counting>();
    counting.Start(counting.Count());
    std::vector<int> steps;
    for (int i = 0; i < 4; ++i)
    {
        Frame();
        steps.push_back(counting.Steps);
    }
    EXPECT_THAT(steps, ElementsAre(1, 1, 1, 2));
    EXPECT_THROW(WaitForFrames(0), ArgumentOutOfRange);
}

TEST_F(SceneHelpers, FindsInactiveObjectsByTheirWholePath)
{
    SceneObject& panel = SceneObject::New("Panel", &Root);
    SceneObject& button = SceneObject::New("Button", &panel);
    panel.SetActive(false);
    EXPECT_EQ(FindIncludingInactiveInAnyOpenedScene("/Root/Panel/Button"), &button);
    EXPECT_EQ(FindIncludingInactiveInAnyOpenedScene("\\Root\\Panel"), &panel);
    EXPECT_EQ(GetFullPath(button), "/Root/Panel/Button");
    for (const char* wrong : {"", "/Panel/Button", "/root/Panel", "/Root/Panel/Button/Label"})
        EXPECT_EQ(FindIncludingInactiveInAnyOpenedScene(wrong), nullptr) << wrong;
}

TEST_F(SceneHelpers, FindsOnlyTheTopmostComponentOfEachBranch)
{
    SceneObject& a = SceneObject::New("a", &Root);
    SceneObject& b = SceneObject::New("b", &Root);
    auto& top = a.Add<Marker>();
    SceneObject::New("below", &a).Add<Marker>();
    auto& deep = SceneObject::New("deep", &b).Add<Marker>();
    std::vector<Marker*> found;
    for (SceneObject* child : Root.Children())
        GetTopComponentsInChildren(*child, found);
    EXPECT_THAT(found, ElementsAre(&top, &deep));
    GetTopComponentsInChildren(Root, found);
    EXPECT_EQ(found.back(), &Host);
}

TEST_F(SceneHelpers, ChildrenAreSortedMovedAndDestroyed)
{
    for (const char* name : {"c", "a", "b"})
        SceneObject::New(name, &Root);
    SortChildren(Root, [](const SceneObject& x, const SceneObject& y) { return x.Name() < y.Name(); });
    EXPECT_THAT(ChildNames(Root), ElementsAre("a", "b", "c"));

    SceneObject& other = SceneObject::New("Other");
    ReParentChildren(Root, &other);
    EXPECT_THAT(ChildNames(other), ElementsAre("a", "b", "c"));
    DestroyChildrenImmediate(other, {other.Children().front()});
    EXPECT_THAT(ChildNames(other), ElementsAre("a"));
}

TEST_F(SceneHelpers, ASummaryNamesTheObjectsThatAreCalled)
{
    const Operation open{"Open"};
    std::string summary;
    AddToSummary(summary, {&Host, &open});
    AddToSummary(summary, {nullptr, &open});
    EXPECT_EQ(summary, " Root: Open,  no target: Open");
}
