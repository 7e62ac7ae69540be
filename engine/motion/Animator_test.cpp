#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "engine/motion/AnimationPlayer.h"
#include "engine/motion/Animator.h"

using namespace engine;
using testing::ElementsAre;

namespace
{

class ClipListener : public Component
{
public:
    static void Describe(TypeBuilder<ClipListener>& type)
    {
        type.Base<Component>()
            .Field("level", &ClipListener::Level)
            .Operation("Note", &ClipListener::Note)
            .Operation("Hide", &ClipListener::Hide)
            .Operation("ShowChild", &ClipListener::ShowChild);
    }

    void Note(std::string text) { Notes.push_back(text); }
    void Hide() { Owner().SetActive(false); }
    void ShowChild() { Owner().Child(0).SetActive(true); }

    std::vector<std::string> Notes;
    int Level = 0;
};

class AnimatorTest : public TestWorld
{
protected:
    // Reads an asset as from a content file.
    template <class T>
    Ref<T> Read(const char* text, std::string name = "test")
    {
        struct Context : ReadContext
        {
            std::map<std::string, Ref<AnimationClip>>* Clips;
            bool FindReference(const Json& name, const Type&, Ref<Tracked>& found) override
            {
                found = (*Clips)[name.AsText()].Get();
                return found;
            }
        } context;
        context.Clips = &Clips;
        Ref<T> asset = Make<T>();
        asset->SetName(name);
        ReadFields(Json::Parse(text, JsonSyntax::Relaxed), static_cast<Tracked*>(asset.Get()), Type::Of<T>(),
                   context);
        asset->OnLoad();
        return asset;
    }

    void Clip(const std::string& name, const char* text) { Clips[name] = Read<AnimationClip>(text, name); }

    Animator& Show(const char* controller)
    {
        Object = &SceneObject::New("Box");
        Heard = &Object->Add<ClipListener>();
        Animator& animator = Object->Add<Animator>();
        animator.SetController(Read<AnimatorController>(controller));
        return animator;
    }

    std::map<std::string, Ref<AnimationClip>> Clips;
    SceneObject* Object = nullptr;
    ClipListener* Heard = nullptr;
};

TEST_F(AnimatorTest, MovesFieldsAndSleepsAtTheEndUntilAParameterChanges)
{
    Clip("open", R"({ "tracks": {
        "position.y": [[0, 0], [0.2, 10]],
        ":ClipListener.level": [[0, 1], [0.2, 5]],
        "Lid.active": [[0, true], [0.1, false]] } })");
    Clip("close", R"({ "tracks": { "position.y": [[0, 10], [0.2, 0, "OutQuad"]] } })");
    SceneObject& object = SceneObject::New("Box");
    SceneObject& lid = SceneObject::New("Lid", &object);
    auto& listener = object.Add<ClipListener>();
    auto& animator = object.Add<Animator>();
    animator.SetController(Read<AnimatorController>(R"({
        "parameters": { "isOpen": false },
        "states": {
            "Closed": { "to": { "Open": "isOpen" } },
            "Open": { "clip": "open", "to": { "Closing": "!isOpen" } },
            "Closing": { "clip": "close", "to": { "Closed": "end" } }
        } })"));

    Frame(0.1);
    EXPECT_EQ(animator.CurrentStateName(), "Closed");
    animator.SetBool("isOpen", true);
    object.SetLocalPosition({3, 0, 0});
    Frame(0.1);
    EXPECT_FLOAT_EQ(object.LocalPosition().y, 5);
    EXPECT_EQ(object.LocalPosition().x, 3); // not part of the track
    EXPECT_EQ(listener.Level, 3);
    EXPECT_FALSE(lid.IsActiveSelf());
    Frame(0.3);
    EXPECT_FLOAT_EQ(object.LocalPosition().y, 10);

    object.SetLocalPosition({0, 77, 0}); // it sleeps
    Frame(0.1);
    EXPECT_EQ(object.LocalPosition().y, 77);
    animator.SetBool("isOpen", false);
    Frame(0.1);
    EXPECT_FLOAT_EQ(object.LocalPosition().y, 2.5f);
    Frame(0.3);
    EXPECT_EQ(animator.CurrentStateName(), "Closed");
}

TEST_F(AnimatorTest, EventsFireOnceAndInOrderHoweverLongTheFrame)
{
    Clip(
        "burst",
        R"({ "length": 0.1, "events": [[0, "Note", "start"], [0.05, "Note", "middle"], [0.1, "Note", "end"]] })");
    Clip("loop",
         R"({ "length": 0.1, "wrap": "Loop", "events": [[0, "Note", "tick"], [0.1, "Note", "tock"]] })");
    const char* controller = R"({ "states": {
        "Burst": { "clip": "burst", "to": { "Loop": "end" } }, "Loop": { "clip": "loop" } } })";
    for (double frame : {0.02, 0.25})
    {
        Show(controller);
        for (double time = 0; time < 0.25 - 1e-6; time += frame)
            Frame(std::min(frame, 0.25 - time));
        EXPECT_THAT(Heard->Notes, ElementsAre("start", "middle", "end", "tick", "tock", "tick")) << frame;
    }
}

TEST_F(AnimatorTest, LeavingALoopAtItsEndDoesNotRestartIt)
{
    Clip("walk",
         R"({ "length": 0.1, "wrap": "Loop", "events": [[0, "Note", "left"], [0.1, "Note", "right"]] })");
    Animator& animator = Show(R"({ "parameters": { "walks": true }, "states": {
        "Walk": { "clip": "walk", "to": { "Stand": "!walks & end" } }, "Stand": {} } })");
    Frame(0.15);
    animator.SetBool("walks", false);
    Frame(0.02);
    EXPECT_EQ(animator.CurrentStateName(), "Walk"); // finishes its steps
    Frame(0.1);
    EXPECT_EQ(animator.CurrentStateName(), "Stand");
    EXPECT_THAT(Heard->Notes, ElementsAre("left", "right", "left", "right"));
}

TEST_F(AnimatorTest, ActivationRestartsItButKeepsParameters)
{
    Clip("show", R"({ "length": 1, "events": [[0.1, "Hide"]] })");
    Animator& animator = Show(R"({ "parameters": { "Open": "trigger", "paint": false },
        "states": { "Idle": { "to": { "Show": "Open" } }, "Show": { "clip": "show" } } })");
    animator.SetBool("paint", true);
    animator.SetTrigger("Open");
    Frame(0.2); // hides itself
    EXPECT_FALSE(Object->IsActive());
    animator.SetTrigger("Open"); // waits
    EXPECT_EQ(animator.CurrentStateName(), "Show");
    Object->SetActive(true);
    EXPECT_EQ(animator.CurrentStateName(), "Idle");
    EXPECT_TRUE(animator.GetBool("paint"));
    Frame(0.05);
    EXPECT_EQ(animator.CurrentStateName(), "Show");

    // An unused trigger is reset when its object is deactivated.
    animator.SetTrigger("Open");
    Object->SetActive(false);
    Object->SetActive(true);
    Frame(0.05);
    EXPECT_EQ(animator.CurrentStateName(), "Idle");

    // Disabling only the component: it continues where it was.
    animator.Play("Show", 0.5f);
    animator.SetEnabled(false);
    Frame(0.1);
    animator.SetEnabled(true);
    EXPECT_EQ(animator.CurrentStateName(), "Show");
    EXPECT_FLOAT_EQ(animator.NormalizedTime(), 0.5f);
}

TEST_F(AnimatorTest, PooledCopiesResetTheirParameters)
{
    Animator& original = Show(R"({ "parameters": { "paint": false }, "states": { "Idle": {} } })");
    auto& pool = SceneObject::New("Pool").Add<SpawnPool>();
    SceneObject& copy = pool.Spawn(*Object, nullptr);
    copy.Get<Animator>()->SetBool("paint", true);
    EXPECT_FALSE(original.GetBool("paint"));
    pool.Despawn(copy);
    EXPECT_FALSE(pool.Spawn(*Object, nullptr).Get<Animator>()->GetBool("paint"));
}

TEST_F(AnimatorTest, PooledCopiesKeepNoHalfwayPose)
{
    Clip("appear", R"({ "tracks": { "Lid.scale": [[0, 0], [1, 1]] } })");
    Show(R"({ "parameters": { "appear": "trigger" }, "states": { "Idle": {}, "Appearing": "appear" },
        "any": { "Appearing": "appear" } })");
    SceneObject::New("Lid", Object);
    auto& pool = SceneObject::New("Pool").Add<SpawnPool>();
    SceneObject& copy = pool.Spawn(*Object, nullptr);
    copy.Get<Animator>()->SetTrigger("appear");
    Frame(0.3);
    EXPECT_NEAR(copy.Child(0).LocalScale().x, 0.3f, 1e-3f);
    pool.Despawn(copy);
    EXPECT_EQ(pool.Spawn(*Object, nullptr).Child(0).LocalScale().x, 1);
}

TEST_F(AnimatorTest, BlendsFromTheCurrentValues)
{
    Clip("up", R"({ "tracks": { "position": [[0, [0, 100]], [1, [0, 100]]] } })");
    Animator& animator = Show(R"({ "parameters": { "up": false }, "states": {
        "Down": { "to": { "Up": { "if": "up", "blend": 0.2 } } }, "Up": "up" } })");
    animator.SetBool("up", true);
    Frame(0.05);
    EXPECT_NEAR(Object->LocalPosition().y, 25, 1e-3);
    Frame(0.2);
    EXPECT_FLOAT_EQ(Object->LocalPosition().y, 100);
}

TEST_F(AnimatorTest, BlendsOutlastShortClipsAndTurnTheShorterWay)
{
    for (const char* track : {R"("rotation": [[0, 10]])", R"("rotation.z": [[0, 10]])"})
    {
        Clip("pose", fmt::format(R"({{ "tracks": {{ "position.y": [[0, 100]], {} }} }})", track).c_str());
        Animator& animator = Show(R"({ "parameters": { "up": false }, "states": {
            "Down": { "to": { "Up": { "if": "up", "blend": 0.2 } } }, "Up": "pose" } })");
        Object->SetLocalEuler({0, 0, -10});
        animator.SetBool("up", true);
        Frame(0.15);
        EXPECT_NEAR(Object->LocalPosition().y, 75, 1e-3);
        EXPECT_NEAR(Object->LocalEuler().z, 5, 1e-3) << track;
        Frame(0.15);
        EXPECT_FLOAT_EQ(Object->LocalPosition().y, 100);
        EXPECT_NEAR(Object->LocalEuler().z, 10, 1e-3) << track;
    }
}

TEST_F(AnimatorTest, SpeedCanFollowAParameterOrBeZero)
{
    Clip("turn", R"({ "wrap": "Loop", "tracks": { "position.x": [[0, 0], [1, 1]] } })");
    Animator& animator = Show(
        R"({ "parameters": { "rate": 1.0 }, "states": { "Turn": { "clip": "turn", "speedBy": "rate" } } })");
    Frame(0.1);
    animator.SetFloat("rate", 2);
    Frame(0.1);
    EXPECT_NEAR(Object->LocalPosition().x, 0.3, 1e-5);
    animator.SetSpeed(0);
    Frame(0.1);
    EXPECT_NEAR(Object->LocalPosition().x, 0.3, 1e-5);
    animator.SetSpeed(1);
    Frame(0.1);
    EXPECT_NEAR(Object->LocalPosition().x, 0.5, 1e-5);
    EXPECT_FLOAT_EQ(animator.CurrentStateLength(), 0.5f);

    animator.SetFloat("unknown", 1);
    animator.SetFloat("unknown", 2);
    EXPECT_EQ(TakeWarnings().size(), 1u);
}

struct PickVariant : AStateBehaviour
{
    static void Describe(TypeBuilder<PickVariant>& type) { type.Base<AStateBehaviour>(); }
    void OnMachineEnter(Animator& animator) override { animator.SetInt("variant", 1); }
    void OnMachineExit(Animator& animator) override { animator.SetInt("left", animator.GetInt("left") + 1); }
};

TEST_F(AnimatorTest, ABehaviourMayChooseTheFirstState)
{
    TypeRegistry::Instance().Module("test").Add<PickVariant>();
    Animator& animator = Show(R"({ "parameters": { "variant": 0 }, "behaviours": [{ "type": "PickVariant" }],
        "start": { "A": "variant == 0", "B": "variant == 1" }, "states": { "A": {}, "B": {} } })");
    EXPECT_EQ(animator.CurrentStateName(), "B");
}

TEST_F(AnimatorTest, BehavioursAreNotifiedWhenTheMachineRestarts)
{
    TypeRegistry::Instance().Module("test").Add<PickVariant>();
    Animator& animator = Show(
        R"({ "parameters": { "variant": 0, "left": 0, "Again": "trigger" }, "behaviours": [{ "type": "PickVariant" }],
            "states": { "A": { "to": { "start": "Again" } } } })");
    EXPECT_EQ(animator.GetInt("left"), 0);
    animator.SetTrigger("Again");
    Frame(0.1);
    EXPECT_EQ(animator.GetInt("left"), 1);
    EXPECT_EQ(animator.CurrentStateName(), "A");
}

TEST_F(AnimatorTest, MistakesInFilesAreLogged)
{
    Clip("broken", R"({ "tracks": { "Nobody.scale": [[0, 1]] } })");
    Show(R"({ "states": { "A": { "clip": "broken", "to": { "Nowhere": "missing" } } } })");
    EXPECT_THAT(TakeErrors(), testing::SizeIs(2));
    EXPECT_THAT(TakeWarnings(), testing::SizeIs(1));
}

TEST_F(AnimatorTest, StartAndEndEventsFireInEveryWrapMode)
{
    struct Case
    {
        WrapMode Wrap;
        std::vector<std::string> Notes; // in 0.35 seconds
        bool IsPlaying;
    };
    const Case cases[] = {
        {WrapMode::Default, {"start", "end"}, false},
        {WrapMode::Once, {"start", "end"}, false},
        {WrapMode::Loop, {"start", "end", "start", "end", "start", "end", "start"}, true},
        {WrapMode::PingPong, {"start", "end", "start", "end"}, true},
        {WrapMode::ClampForever, {"start", "end"}, true},
    };
    for (const Case& expected : cases)
    {
        Clip("jump", R"({ "tracks": { "position.x": [[0, 0], [0.1, 10]] } })");
        Object = &SceneObject::New("Box");
        Heard = &Object->Add<ClipListener>();
        auto& player = Object->Add<AnimationPlayer>();
        player.AddClip(*Clips["jump"], "jump");
        Clips["jump"]->SetWrap(expected.Wrap);
        Clips["jump"]->SetEvents({{0.1f, "Note", "end"}, {0, "Note", "start"}});
        EXPECT_TRUE(player.Play("jump"));
        Frame(0.05);
        EXPECT_FLOAT_EQ(Object->LocalPosition().x, 5);
        Frame(0.3);
        EXPECT_EQ(Heard->Notes, expected.Notes) << int(expected.Wrap);
        EXPECT_EQ(player.IsPlaying(), expected.IsPlaying);
        EXPECT_EQ(Object->LocalPosition().x == 10,
                  expected.Wrap != WrapMode::Loop && expected.Wrap != WrapMode::PingPong);
    }
}

// Like copies from a pool, which return themselves when their animation is over.
TEST_F(AnimatorTest, AClipThatDeactivatesItsObjectCanPlayAgain)
{
    Clip("show", R"({ "tracks": { "position.x": [[0, 0], [0.1, 10]] } })");
    Clips["show"]->SetEvents({{0, "Note", "start"}, {0.1f, "Hide"}});
    Object = &SceneObject::New("Box");
    Heard = &Object->Add<ClipListener>();
    auto& player = Object->Add<AnimationPlayer>();
    player.SetClip(Clips["show"]);
    for (int showing = 1; showing <= 3; ++showing)
    {
        Object->SetActive(false);
        Object->SetActive(true);
        Frame(0.05);
        EXPECT_TRUE(Object->IsActive());
        Frame(0.2);
        EXPECT_FALSE(Object->IsActive());
        EXPECT_EQ(int(Heard->Notes.size()), showing);
    }
}

class Waker : public Component, public AMotion
{
public:
    static void Describe(TypeBuilder<Waker>& type) { type.Base<Component>(); }
    void WakeUp() { Wake(*this); }

    Ref<Waker> Other;
    int Moves = 0;

protected:
    bool Move(float) override
    {
        ++Moves;
        Other->WakeUp();
        return false;
    }
};

TEST_F(AnimatorTest, AnimatorsWakingEachOtherDoNotBlockTheFrame)
{
    auto &first = SceneObject::New("first").Add<Waker>(), &second = SceneObject::New("second").Add<Waker>();
    first.Other = &second;
    second.Other = &first;
    first.WakeUp();
    Frame(0.1);
    Frame(0.1);
    EXPECT_EQ(first.Moves + second.Moves, 4);
}

// Otherwise it would be visible for a frame as it was left.
TEST_F(AnimatorTest, ObjectsActivatedByAnEventAnimateInTheSameFrame)
{
    Clip("merge", R"({ "length": 1 })");
    Clips["merge"]->SetEvents({{0.1f, "ShowChild"}});
    Clip("rise", R"({ "tracks": { "position.y": [[0, 10], [1, 10]] } })");
    Object = &SceneObject::New("Box");
    Object->Add<ClipListener>();
    SceneObject& amount = SceneObject::New("Amount", Object);
    amount.SetActive(false);
    amount.Add<AnimationPlayer>().SetClip(Clips["rise"]);
    auto& player = Object->Add<AnimationPlayer>();
    player.SetClip(Clips["merge"]);
    player.Play();
    Frame(0.2);
    EXPECT_TRUE(amount.IsActive());
    EXPECT_FLOAT_EQ(amount.LocalPosition().y, 10);
}

} // namespace
