#include <thread>

#include <gmock/gmock.h>

#include "engine/base/Preferences.h"
#include "engine/core/SceneTree.h"
#include "engine/core/TestWorld.h"

using namespace engine;
using testing::ElementsAre;

namespace
{

std::vector<std::string> Order;

void NoteRun(std::string step)
{
    Order.push_back(std::move(step));
}

class Witness : public Component
{
public:
    static inline int Count = 0;
    Witness() { ++Count; }
    ~Witness() override { --Count; }
    void OnCreate() override { Start(Flow()); }
    void OnStart() override { NoteRun("start"); }
    void OnFixedStep() override { NoteRun("fixed"); }
    void OnFrame() override { NoteRun("frame"); }
    void OnLateFrame() override { NoteRun("late"); }
    void OnDestroy() override { NoteRun("destroy"); }

    Routine Flow()
    {
        co_await NextFrame();
        NoteRun("routine");
        Destroy(this);
        co_await EndOfFrame();
        NoteRun("end of frame"); // not reached: destroyed before layout
    }
};

// Saves at the end of every frame in which it was asked to.
class Saver : public Component
{
public:
    void OnCreate() override { Start(Flow()); }
    Routine Flow()
    {
        while (true)
        {
            co_await EndOfFrame();
            if (std::exchange(Dirty, false))
                NoteRun("saved");
        }
    }
    bool Dirty = false;
};

class RuntimeTest : public TestWorld
{
protected:
    RuntimeTest() { Order.clear(); }
    static std::vector<std::string> Take() { return std::exchange(Order, {}); }
};

class TwoObjects : public ISceneBuilder
{
public:
    bool Build(Scene& scene, int) override
    {
        SceneObject& root = SceneTree::NewRoot(scene, "root" + std::to_string(_built), false);
        root.Add<Witness>();
        EXPECT_FALSE(root.IsActive());
        return ++_built == 2;
    }
    float Progress() const override { return float(_built) / 2; }

private:
    int _built = 0;
};

} // namespace

TEST_F(RuntimeTest, FrameStepsRunInAFixedOrder)
{
    const char* names[] = {"inbox", "pointer", "tweens", "late tweens", "before sweep", "layout", "draw"};
    for (int step = 0; step < int(FrameStep::Count); ++step)
        Runtime::OnStep(FrameStep(step), [name = names[step]] { NoteRun(name); });
    SceneObject::New("witness").Add<Witness>();

    Frame(0.04);
    EXPECT_THAT(Take(), ElementsAre("inbox", "start", "fixed", "fixed", "pointer", "frame", "routine",
                                    "tweens", "late", "late tweens", "before sweep", "destroy", "layout",
                                    "draw", "before sweep"));
}

TEST_F(RuntimeTest, ScenesActivateAndUnloadAtFixedPointsOfAFrame)
{
    SetSceneSource(
        [](const std::string& name) { return name == "Two" ? std::make_unique<TwoObjects>() : nullptr; });
    Ref<SceneOperation> unknown = Scenes::Load("Three");
    EXPECT_TRUE(unknown->IsDone());
    EXPECT_FALSE(unknown->GetScene());
    EXPECT_EQ(TakeErrors().size(), 1u);

    Ref<SceneOperation> loading = Scenes::Load("Two");
    Frame();
    EXPECT_EQ(loading->Progress(), .5f);
    EXPECT_FALSE(Scenes::Find("Two"));
    Frame(0);
    EXPECT_TRUE(loading->IsDone());
    EXPECT_THAT(Take(), ElementsAre("start", "start", "frame", "frame", "late", "late"));
    Ref<Scene> scene = Scenes::Find("Two");
    ASSERT_EQ(scene->Roots().size(), 2u);

    Ref<SceneObject> kept = scene->Roots()[1];
    kept->KeepAcrossSceneLoads();
    Ref<SceneOperation> unloading = Scenes::Unload("Two");
    EXPECT_FALSE(unloading->IsDone());
    Frame(0);
    EXPECT_TRUE(unloading->IsDone());
    EXPECT_FALSE(scene->IsLoaded());
    EXPECT_TRUE(kept);
    SetSceneSource({});
}

TEST_F(RuntimeTest, ChangesMadeByPauseAndQuitHandlersAreSaved)
{
    auto& saver = SceneObject::New("saver").Add<Saver>();
    Runtime::OnPause().Add([&](bool paused) {
        NoteRun(paused ? "pause" : "resume");
        saver.Dirty = true;
    });
    Runtime::OnQuit().Add([&] {
        NoteRun("quit");
        saver.Dirty = true;
    });
    Runtime::OnStep(FrameStep::Draw, [] { Runtime::SetPaused(true); });

    saver.Dirty = true;
    Frame();
    EXPECT_THAT(Take(), ElementsAre("saved", "pause", "saved"));

    // Suspended: no frame, and only UTC moves on.
    const double before = Time::RealtimeSinceStartup();
    Frame(3600);
    EXPECT_NEAR(Time::RealtimeSinceStartup(), before, 1e-9);
    EXPECT_EQ(Time::UtcNow().Hour(), 11);
    Runtime::SetPaused(false);
    EXPECT_NEAR(Time::RealtimeSinceStartup(), before, 1e-9);
    EXPECT_THAT(Take(), ElementsAre("resume", "saved"));

    EXPECT_TRUE(Runtime::IsPlaying());
    Runtime::Quit();
    EXPECT_FALSE(Runtime::IsPlaying());
    EXPECT_THAT(Take(), ElementsAre("pause", "saved", "quit", "saved"));
}

TEST_F(RuntimeTest, PausesAfterStartingIfThePlayerHasLeft)
{
    Runtime::SetRunInBackground(true); // while it starts
    Runtime::SetOnScreen(false);
    EXPECT_FALSE(Runtime::IsPaused());
    Runtime::SetRunInBackground(false);
    EXPECT_TRUE(Runtime::IsPaused());
    Runtime::SetPaused(false); // a web page has closed
    EXPECT_TRUE(Runtime::IsPaused());
    Runtime::SetOnScreen(true);
    EXPECT_FALSE(Runtime::IsPaused());
}

TEST_F(RuntimeTest, PreferencesAreSavedOnPauseAndQuit)
{
    const auto onDisk = [this] { return Preferences(DataFolder() + "/preferences.json").Int("fps"); };
    Preferences::Shared().SetInt("fps", 30);
    Frame();
    Runtime::SetPaused(true);
    EXPECT_EQ(onDisk(), 30) << "phones may end suspended apps";
    Runtime::SetPaused(false);

    struct LateSaver : Component
    {
        void OnDestroy() override { Preferences::Shared().SetInt("fps", 60); }
    };
    SceneObject::New("saver").Add<LateSaver>();
    Runtime::Quit();
    EXPECT_EQ(onDisk(), 60);
}

TEST_F(RuntimeTest, LongFramesAreCappedExceptInUnscaledTime)
{
    Frame(10);
    EXPECT_FLOAT_EQ(Time::UnscaledDeltaTime(), 10);
    EXPECT_NEAR(Time::DeltaTime(), 1.0 / 3, 1e-6);
    Time::SetTimeScale(0);
    Frame(1);
    EXPECT_EQ(Time::DeltaTime(), 0);
    EXPECT_NEAR(Time::Now(), 1.0 / 3, 1e-6);
}

TEST_F(RuntimeTest, CallbacksFromOtherThreadsRunInOrderOnTheMainThread)
{
    std::thread worker([] {
        for (int i = 0; i < 3; ++i)
            Runtime::Post([i] { NoteRun(std::to_string(i)); });
    });
    worker.join();
    EXPECT_TRUE(Order.empty());
    Frame();
    EXPECT_THAT(Take(), ElementsAre("0", "1", "2"));
}

TEST_F(RuntimeTest, ASceneStillLoadingAtTheEndIsFreed)
{
    SetSceneSource([](const std::string&) { return std::make_unique<TwoObjects>(); });
    Scenes::Load("Two");
    Frame();
    Runtime::Quit();
    EXPECT_EQ(Witness::Count, 0);
    SetSceneSource({});
}
