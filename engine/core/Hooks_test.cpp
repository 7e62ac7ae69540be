#include <gmock/gmock.h>

#include "engine/base/Random.h"
#include "engine/core/TestWorld.h"

using namespace engine;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace
{

std::vector<std::string> Calls;

// Records every hook as "object:hook"; a test may give one of them something to do.
class Noted : public Component
{
public:
    void OnCreate() override { Note("create"); }
    void OnEnable() override { Note("enable"); }
    void OnStart() override { Note("start"); }
    void OnFrame() override { Note("frame"); }
    void OnLateFrame() override { Note("late"); }
    void OnDisable() override { Note("disable"); }
    void OnDestroy() override { Note("destroy"); }
    void OnParentChanged() override { Note("parent"); }

    std::string DoAt;
    std::function<void()> Do;

private:
    void Note(const std::string& hook)
    {
        Calls.push_back(ObjectName() + ":" + hook);
        if (hook == DoAt)
            Do();
    }
};

class HookTest : public TestWorld
{
protected:
    HookTest() { Calls.clear(); }

    SceneObject& New(std::string name, SceneObject* parent = nullptr, bool active = true)
    {
        SceneObject& object = SceneObject::New(std::move(name), parent);
        object.SetActive(active);
        object.Add<Noted>();
        return object;
    }
    static std::vector<std::string> TakeCalls() { return std::exchange(Calls, {}); }
};

} // namespace

TEST_F(HookTest, RunInOrderParentsFirst)
{
    SceneObject& root = New("root", nullptr, false);
    New("a", &root);
    New("b", &root);
    EXPECT_THAT(TakeCalls(), IsEmpty());

    root.SetActive(true);
    EXPECT_THAT(TakeCalls(),
                ElementsAre("root:create", "root:enable", "a:create", "a:enable", "b:create", "b:enable"));
    Frame();
    EXPECT_THAT(TakeCalls(), ElementsAre("root:start", "a:start", "b:start", "root:frame", "a:frame",
                                         "b:frame", "root:late", "a:late", "b:late"));

    Destroy(&root);
    Destroy(&root);
    Frame();
    EXPECT_THAT(TakeCalls(), ElementsAre("root:frame", "a:frame", "b:frame", "root:late", "a:late", "b:late",
                                         "root:disable", "a:disable", "b:disable", "root:destroy",
                                         "a:destroy", "b:destroy"));
}

TEST_F(HookTest, AHookMaySwitchOffItsOwnObject)
{
    SceneObject& object = New("x", nullptr, false);
    auto* noted = object.Get<Noted>();
    noted->DoAt = "create";
    noted->Do = [&] { object.SetActive(false); };
    object.SetActive(true);
    Frame();
    EXPECT_THAT(TakeCalls(), ElementsAre("x:create"));

    object.SetActive(true);
    EXPECT_THAT(TakeCalls(), ElementsAre("x:enable"));
}

TEST_F(HookTest, UpdatesKeepTheOrderOfFirstEnabling)
{
    SceneObject& a = New("a");
    SceneObject& b = New("b");
    Frame();
    a.SetActive(false);
    Frame();
    TakeCalls();
    a.SetActive(true);
    // An object switched off earlier in the same pass isn't updated. One created during it is updated from
    // the next frame on.
    a.Get<Noted>()->DoAt = "frame";
    a.Get<Noted>()->Do = [&] {
        b.SetActive(!b.IsActive());
        New("c");
    };
    Frame();
    EXPECT_THAT(TakeCalls(), ElementsAre("a:enable", "a:frame", "b:disable", "c:create", "c:enable",
                                         "c:start", "a:late", "c:late"));
}

TEST_F(HookTest, AnErrorEndsOnlyItsOwnHook)
{
    SceneObject& a = New("a");
    New("b");
    Frame();
    TakeCalls();
    a.Get<Noted>()->DoAt = "frame";
    a.Get<Noted>()->Do = [] { throw Error("broken"); };
    Frame();
    EXPECT_THAT(TakeCalls(), ElementsAre("a:frame", "b:frame", "a:late", "b:late"));
    EXPECT_THAT(TakeErrors(), ElementsAre("[Noted::OnFrame] broken"));
}

TEST_F(HookTest, RefsBecomeNullOnlyAfterTheObjectsLastHook)
{
    SceneObject& object = New("x");
    Ref<Noted> noted = object.Get<Noted>();
    SceneObject& other = New("other");
    Keep<Noted> kept = noted.Get();
    bool wasReadable = false;
    noted->DoAt = "destroy";
    noted->Do = [&] {
        wasReadable = noted && noted->Owner().Name() == "x";
        Destroy(&other); // destroyed in the same sweep
    };
    Ref<SceneObject> otherRef = &other;

    Destroy(&object);
    EXPECT_TRUE(noted);
    Frame();

    EXPECT_TRUE(wasReadable);
    EXPECT_FALSE(noted);
    EXPECT_FALSE(otherRef);
    EXPECT_EQ(kept->DoAt, "destroy"); // the memory is still there
    EXPECT_THROW(kept->Owner(), NullReference);
    EXPECT_THROW(noted->Owner(), NullReference);
}

TEST_F(HookTest, ObjectsNeverActivatedGetNoDestroyHook)
{
    SceneObject& object = New("x", nullptr, false);
    DestroyImmediate(&object);
    EXPECT_THAT(TakeCalls(), IsEmpty());
}

TEST_F(HookTest, ChildrenAddedDuringDestructionAreDestroyedToo)
{
    SceneObject& dying = New("dying");
    SceneObject& late = New("late");
    Ref<SceneObject> lateRef = &late;
    TakeCalls();
    dying.Get<Noted>()->DoAt = "destroy";
    dying.Get<Noted>()->Do = [&] { late.SetParent(&dying); };
    DestroyImmediate(&dying);
    EXPECT_THAT(TakeCalls(),
                ElementsAre("dying:disable", "dying:destroy", "late:parent", "late:disable", "late:destroy"));
    EXPECT_FALSE(lateRef);
}

TEST_F(HookTest, MovingBetweenActiveParentsDisablesNothing)
{
    SceneObject& item = New("item");
    SceneObject& parked = SceneObject::New("parked");
    TakeCalls();
    item.SetParent(&parked);
    EXPECT_THAT(TakeCalls(), ElementsAre("item:parent"));
    parked.SetActive(false);
    item.SetParent(nullptr);
    EXPECT_THAT(TakeCalls(), ElementsAre("item:disable", "item:parent", "item:enable"));
    EXPECT_THROW(item.SetParent(&New("child", &item)), ArgumentError);
}

TEST_F(HookTest, ObjectsAreFoundByClassNameAndPath)
{
    SceneObject& root = New("root");
    SceneObject& hidden = New("hidden", &root, false);
    SceneObject& deep = New("deep", &hidden);
    SceneObject& shown = New("shown", &root);

    EXPECT_EQ(root.GetAllInChildren<Noted>().size(), 2u);
    EXPECT_EQ(root.GetAllInChildren<Noted>(true).size(), 4u);
    EXPECT_EQ(deep.GetInParents<Noted>(), root.Get<Noted>());
    EXPECT_EQ(deep.GetInParents<Noted>(true), deep.Get<Noted>());
    EXPECT_EQ(root.Find("hidden/deep"), &deep);
    EXPECT_EQ(deep.Path(), "root/hidden/deep");
    EXPECT_EQ(Scenes::FindObject("shown"), &shown);
    EXPECT_EQ(Scenes::FindObject("root/shown"), &shown);
    EXPECT_EQ(Scenes::FindObject("root/hidden"), nullptr);
    hidden.SetActive(true);
    EXPECT_EQ(Scenes::FindObject("root/hidden"), &hidden);
    EXPECT_EQ(Scenes::FindComponents<Component>().size(), 4u);

    root.SendMessage("Honk");
    EXPECT_THAT(TakeWarnings(), ElementsAre(HasSubstr("Honk")));
}

namespace
{

// Does something to a random object in every hook.
class Troublemaker : public Component
{
public:
    void OnCreate() override { Expect(State::New, State::Disabled); }
    void OnEnable() override { Expect(State::Disabled, State::Enabled); }
    void OnStart() override { Cause(); }
    void OnFrame() override
    {
        EXPECT_EQ(_state, State::Enabled);
        EXPECT_TRUE(IsActiveAndEnabled());
        Cause();
    }
    void OnDisable() override { Expect(State::Enabled, State::Disabled); }
    void OnDestroy() override { Expect(State::Disabled, State::Destroyed); }
    void OnParentChanged() override { Cause(); }

    static void Cause()
    {
        if (Budget == 0 || Depth == 6)
            return;
        --Budget;
        ++Depth;
        Act();
        --Depth;
    }

    static inline std::vector<Ref<SceneObject>> All;
    static inline int Depth = 0;
    static inline int Budget = 0; // how many more actions hooks may cause

private:
    enum class State
    {
        New,
        Disabled,
        Enabled,
        Destroyed
    };
    void Expect(State from, State to)
    {
        EXPECT_EQ(_state, from);
        _state = to;
        Cause();
    }

    static void Act()
    {
        SceneObject* object = Any();
        SceneObject* other = Any();
        switch (random::Range(0, 9))
        {
        case 0:
        case 1:
            All.push_back(&SceneObject::New("x", other));
            All.back()->Add<Troublemaker>();
            break;
        case 2:
            if (object && !(other && other->IsChildOf(*object)))
                object->SetParent(other, random::Range(0, 2) == 0);
            break;
        case 3:
        case 4:
            if (object)
                object->SetActive(!object->IsActiveSelf());
            break;
        case 5:
            if (object && object->Get<Troublemaker>())
                object->Get<Troublemaker>()->SetEnabled(random::Range(0, 2) == 0);
            break;
        case 6:
            Destroy(object);
            break;
        case 7:
            DestroyImmediate(object);
            break;
        case 8:
            if (object && All.size() < 3000)
                All.push_back(&Instantiate(*object, other));
            break;
        }
    }

    static SceneObject* Any()
    {
        return All.empty() ? nullptr : All[size_t(random::Range(0, int(All.size())))].Get();
    }

    State _state = State::New;
};

} // namespace

TEST_F(HookTest, KeepTheirOrderDespiteRandomChangesInsideHooks)
{
    for (int round = 0; round < 20; ++round)
    {
        for (int i = 0; i < 10; ++i)
        {
            Troublemaker::Budget = 100;
            Troublemaker::Cause();
            Frame();
        }
        // Makes room for new objects; some stay.
        for (size_t i = 0; i < Troublemaker::All.size(); ++i)
            if (i % 3 != 0)
                Destroy(Troublemaker::All[i]);
        Frame();
        std::erase_if(Troublemaker::All, [](const Ref<SceneObject>& object) { return !object; });
    }
    Troublemaker::Budget = 0;
    while (!Troublemaker::All.empty())
    {
        DestroyImmediate(Troublemaker::All.back());
        Troublemaker::All.pop_back();
    }
}
