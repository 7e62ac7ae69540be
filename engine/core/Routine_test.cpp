#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"

using namespace engine;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace
{

std::vector<std::string> Steps;

void Note(std::string step)
{
    Steps.push_back(std::move(step));
}

class Host : public Component
{
public:
    Routine Inner(std::string name)
    {
        Note(name + "1");
        co_await NextFrame();
        Note(name + "2");
    }

    Routine Outer()
    {
        co_await Inner("a");
        co_await Inner("b");
        Note("end");
    }

    Routine Wait(engine::Wait wait, std::string name)
    {
        co_await std::move(wait);
        Note(name);
    }

    Routine Endless()
    {
        while (true)
        {
            Note(ObjectName());
            co_await NextFrame();
        }
    }

    Routine Throws()
    {
        co_await NextFrame();
        throw Error("lost");
    }

    Routine Catches()
    {
        try
        {
            co_await Throws();
        }
        catch (const Error& error)
        {
            Note(error.what());
        }
        co_await NextFrame();
        Note("went on");
    }

    Routine SwitchesItselfOff()
    {
        Owner().SetActive(false);
        Note("still here");
        co_await NextFrame();
        Note("never");
    }
};

class RoutineTest : public TestWorld
{
protected:
    RoutineTest() : It(SceneObject::New("host").Add<Host>()) { Steps.clear(); }
    static std::vector<std::string> Take() { return std::exchange(Steps, {}); }
    Host& It;
};

} // namespace

TEST_F(RoutineTest, RunsItsFirstStepAtOnceAndOneMorePerFrame)
{
    RoutineHandle handle = It.Start(It.Outer());
    EXPECT_THAT(Take(), ElementsAre("a1"));
    Frame();
    EXPECT_THAT(Take(), ElementsAre("a2", "b1")); // a nested one ends within the step
    EXPECT_TRUE(handle.IsRunning());
    Frame();
    EXPECT_THAT(Take(), ElementsAre("b2", "end"));
    EXPECT_FALSE(handle.IsRunning());
}

TEST_F(RoutineTest, WaitsAreHonoured)
{
    bool ready = true;
    It.Start(It.Wait(Until([&] { return ready; }), "met at once"));
    EXPECT_THAT(Take(), ElementsAre("met at once"));
    ready = false;

    It.Start(It.Wait(Seconds(1), "scaled"));
    It.Start(It.Wait(RealSeconds(1), "real"));
    It.Start(It.Wait(Seconds(0), "next frame"));
    It.Start(It.Wait(Until([&] { return ready; }), "condition"));
    Time::SetTimeScale(0.5f);
    Frame(0.25);
    EXPECT_THAT(Take(), ElementsAre("next frame"));
    Frame(0.75);
    EXPECT_THAT(Take(), ElementsAre("real"));
    ready = true;
    Frame(0.25);
    EXPECT_THAT(Take(), ElementsAre("condition"));
    for (int i = 0; i < 4; ++i)
        Frame(0.25);
    EXPECT_THAT(Take(), IsEmpty()); // the long frame counted as 1/3 s
    Frame(0.25);
    Frame(0.25);
    EXPECT_THAT(Take(), ElementsAre("scaled"));
}

TEST_F(RoutineTest, EndOfFrameResumesOnceAfterDrawing)
{
    Runtime::OnStep(FrameStep::Draw, [] { Note("draw"); });
    struct Saver : Component
    {
        Routine Flow()
        {
            for (int i = 0; i < 2; ++i)
            {
                co_await EndOfFrame();
                Note("save");
                Start(Started());
            }
        }
        Routine Started()
        {
            co_await EndOfFrame();
            Note("started in the pass");
        }
    };
    auto& saver = It.Owner().Add<Saver>();
    saver.Start(saver.Flow());
    Frame();
    EXPECT_THAT(Take(), ElementsAre("draw", "save", "started in the pass"));
    Frame();
    EXPECT_THAT(Take(), ElementsAre("draw", "save", "started in the pass"));
}

TEST_F(RoutineTest, StopsIfDeactivatedButNotIfDisabled)
{
    It.Start(It.Endless());
    It.SetEnabled(false);
    Frame();
    EXPECT_EQ(Take().size(), 2u);
    It.Owner().SetActive(false);
    It.Owner().SetActive(true);
    Frame();
    EXPECT_THAT(Take(), IsEmpty());

    It.Start(It.SwitchesItselfOff()); // runs on to its next wait
    EXPECT_THAT(Take(), ElementsAre("still here"));
    Frame();
    EXPECT_THAT(Take(), IsEmpty());

    EXPECT_FALSE(It.Start(It.Endless()).IsRunning());
    EXPECT_THAT(TakeWarnings(), ElementsAre(HasSubstr("inactive")));
    It.Owner().SetActive(true);
    RoutineHandle handle = It.Start(It.Endless());
    handle.Stop();
    EXPECT_EQ(Take().size(), 1u);
    It.Start(It.Endless());
    Destroy(&It);
    Frame();
    Take();
    Frame();
    EXPECT_THAT(Take(), IsEmpty());
}

TEST_F(RoutineTest, ErrorsReachTheOuterRoutineElseTheLog)
{
    It.Start(It.Throws());
    It.Start(It.Catches());
    Frame();
    EXPECT_THAT(Take(), ElementsAre("lost"));
    EXPECT_THAT(TakeErrors(), ElementsAre("[Host routine] lost"));
    Frame();
    EXPECT_THAT(Take(), ElementsAre("went on"));
}

TEST_F(RoutineTest, ManualStepsIgnoreItsWaits)
{
    Routine routine = It.Wait(Seconds(100), "went on");
    EXPECT_TRUE(routine.Step());
    EXPECT_EQ(routine.LastWait()->What, Wait::Kind::Seconds);
    EXPECT_FALSE(routine.Step());
    EXPECT_THAT(Take(), ElementsAre("went on"));
    EXPECT_FALSE(routine.Step());
    Routine again = It.Wait(Seconds(100), "went on");
    again.Step();
    again.Step();
    EXPECT_EQ(TakeWarnings().size(), 1u); // warned only once

    Routine throwing = It.Throws();
    EXPECT_TRUE(throwing.Step());
    EXPECT_THROW(throwing.Step(), Error);
    EXPECT_TRUE(throwing.IsDone());

    Routine outer = It.Outer();
    int steps = 1;
    while (outer.Step())
        ++steps;
    EXPECT_EQ(steps, 3);
}
