#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "framework/core/sequence/Actions.h"
#include "framework/core/sequence/Sequencer.h"
#include "framework/core/sequence/TweenActions.h"

using namespace velk;

namespace
{

struct SequencerTest : TestWorld
{
    SequencerTest() { AGame::RegisterService<ISequencer>(Sequencer.Get()); }

    Tween Grow(float seconds)
    {
        return Tween::To([this] { return Value; }, [this](float value) { Value = value; }, 1.f, seconds)
            .Ease(Ease::Linear);
    }

    Ref<velk::Sequencer> Sequencer = Make<velk::Sequencer>();
    float Value = 0;
};

} // namespace

TEST_F(SequencerTest, TweensWaitForTheirTurnAndBlockTheTrack)
{
    bool hasContinued = false;
    Sequencer->Append([] {}, 0.5f, "pop_ups");
    auto action = Make<TweenSequenceAction>(Grow(1));
    Sequencer->Append(action, "pop_ups");
    Sequencer->Append([&] { hasContinued = true; }, 0, "pop_ups");
    Run(std::chrono::milliseconds(400));
    EXPECT_EQ(Value, 0);
    Run(std::chrono::milliseconds(700));
    EXPECT_NEAR(Value, 0.55f, 0.1f);
    EXPECT_FALSE(hasContinued);
    Run(std::chrono::seconds(1));
    EXPECT_EQ(Value, 1);
    EXPECT_TRUE(hasContinued);
    EXPECT_FALSE(Sequencer->IsPlaying());
}

TEST_F(SequencerTest, TheTimeScaleReachesPlayingTweensAtOnce)
{
    Sequencer->Append(Make<TweenSequenceAction>(Grow(1)));
    Run(std::chrono::milliseconds(100));
    Sequencer->SetTimeScale(0);
    float before = Value;
    Run(std::chrono::seconds(1));
    EXPECT_EQ(Value, before);
    Sequencer->SetTimeScale(2);
    Run(std::chrono::milliseconds(500));
    EXPECT_EQ(Value, 1);
}

TEST_F(SequencerTest, ResetReplacesTheTweenOfARunningAction)
{
    auto action = Make<TweenSequenceAction>(Grow(1));
    Sequencer->Append(action);
    Run(std::chrono::milliseconds(500));
    float reached = Value;
    float other = 0;
    EXPECT_FALSE(action->Reset(Tween::To([&] { return other; }, [&](float v) { other = v; }, 1.f, 0.2f)));
    Run(std::chrono::milliseconds(500));
    EXPECT_EQ(Value, reached); // the old one stopped where it was
    EXPECT_EQ(other, 1);
    EXPECT_FALSE(action->IsActive());
    EXPECT_TRUE(action->Reset(Grow(1)));
    EXPECT_THROW(Make<TweenSequenceAction>(Tween()), ArgumentNull);
}

TEST_F(SequencerTest, KillingATweenActionWithCompletionReportsItsEnd)
{
    int completed = 0;
    for (bool complete : {false, true})
    {
        auto action = Make<TweenSequenceAction>(Grow(1));
        action->OnComplete.Add([&] { ++completed; });
        action->Play();
        action->Kill(complete);
        EXPECT_EQ(completed, complete ? 1 : 0);
        EXPECT_EQ(Value, complete ? 1 : 0);
        EXPECT_FALSE(action->IsActive());
    }
}

TEST_F(SequencerTest, ACustomTweenActionMakesItsTweenWhenItStarts)
{
    struct Custom : CustomTweenSequenceAction
    {
        explicit Custom(SequencerTest& test, bool animates) : Test(test), Animates(animates) {}
        bool TryGetAnimation(Tween& tween) override
        {
            if (Animates)
                tween = Test.Grow(0.5f);
            return Animates;
        }
        void HandleActionCompleted() override { ++Completed; }
        SequencerTest& Test;
        bool Animates;
        int Completed = 0;
    };
    auto still = Make<Custom>(*this, false), moving = Make<Custom>(*this, true);
    Sequencer->Append({still, moving});
    Run(std::chrono::milliseconds(100));
    EXPECT_EQ(still->Completed, 1);
    EXPECT_GT(Value, 0);
    Run(std::chrono::milliseconds(600));
    EXPECT_EQ(moving->Completed, 1);
    EXPECT_FALSE(Sequencer->IsPlaying());

    auto completedEarly = Make<Custom>(*this, true);
    completedEarly->Complete();
    EXPECT_EQ(completedEarly->Completed, 1);
    EXPECT_TRUE(completedEarly->IsCompleted());
}

TEST_F(SequencerTest, AFailingStepIsLoggedOnceAndTheNextOneRuns)
{
    int coins = 0, immediate = 0;
    auto pay = [&] {
        coins += 10;
        throw Error("no window");
    };
    Sequencer->Append(pay, 0, "pop_ups");
    Sequencer->Append([&] { coins += 1; }, 0, "pop_ups");
    Sequencer->Append([&] { coins += 100; }, 0, "rewards");
    Sequencer->AddSingleImmediate(Make<CallbackSequenceAction>([&] { ++immediate; }));
    Sequencer->AddSingleImmediate(Make<CallbackSequenceAction>([&] { throw Error("no bar"); }));
    Run(std::chrono::seconds(1));
    EXPECT_EQ(coins, 111);
    EXPECT_EQ(immediate, 1);
    EXPECT_EQ(TakeErrors().size(), 2u);
    EXPECT_FALSE(Sequencer->IsPlaying());
}

TEST_F(SequencerTest, ACallbackMayCompleteOrKillItsOwnTrack)
{
    for (bool complete : {false, true})
    {
        int calls = 0, laterCalls = 0;
        auto shared = std::make_shared<int>(7);
        Sequencer->Append(
            [&, shared] {
                ++calls;
                Ref<Sequence> track = Sequencer->GetTrackSequence("pop_ups");
                complete ? track->Complete() : track->Kill();
                EXPECT_EQ(*shared, 7);
            },
            0, "pop_ups");
        Sequencer->Append([&] { ++laterCalls; }, 0, "pop_ups");
        Run(std::chrono::milliseconds(200));
        EXPECT_EQ(calls, 1);
        EXPECT_EQ(laterCalls, complete ? 1 : 0);
    }
}

TEST_F(SequencerTest, AStepEndsIfItsTweenIsKilled)
{
    bool hasContinued = false;
    Tween tween = Grow(1);
    Sequencer->Append(Make<TweenSequenceAction>(tween), "pop_ups");
    Sequencer->Append([&] { hasContinued = true; }, 0, "pop_ups");
    Run(std::chrono::milliseconds(100));
    tween.Kill();
    Run(std::chrono::milliseconds(100));
    EXPECT_TRUE(hasContinued);
}

TEST_F(SequencerTest, PausedImmediateActionsNeitherAdvanceNorEnd)
{
    int calls = 0;
    auto late = Make<CallbackSequenceAction>([&] { ++calls; }, 0.1f);
    auto dead = Make<CallbackSequenceAction>([&] { ++calls; });
    Sequencer->AddSingleImmediate(late);
    Sequencer->AddSingleImmediate(dead);
    Sequencer->AddSingleImmediate(Make<CallbackSequenceAction>([&] { dead->Kill(); }));
    Sequencer->Pause(true);
    Run(std::chrono::seconds(1));
    EXPECT_EQ(calls, 0);
    Sequencer->Pause(false);
    Run(std::chrono::seconds(1));
    EXPECT_EQ(calls, 1);
    EXPECT_FALSE(late->IsActive());
}

TEST_F(SequencerTest, ARoutineWaitsForTheEndOfATrack)
{
    struct Waiting : Component
    {
        Routine Wait()
        {
            co_await WaitForSequenceEnd("missing");
            co_await WaitForSequenceEnd("pop_ups");
            Done = true;
        }
        bool Done = false;
    };
    Sequencer->Append([] {}, 0.2f, "pop_ups");
    auto& waiting = SceneObject::New("Waiting").Add<Waiting>();
    waiting.Start(waiting.Wait());
    Run(std::chrono::milliseconds(100));
    EXPECT_FALSE(waiting.Done);
    Run(std::chrono::milliseconds(200));
    EXPECT_TRUE(waiting.Done);

    AGame::UnregisterService<ISequencer>();
    EXPECT_THROW(WaitForSequenceEnd(), Error);
    SceneObject::New("Sequencer").Add<RegisterISequencer>();
    Frame();
    EXPECT_TRUE(AGame::Service<ISequencer>());
}
