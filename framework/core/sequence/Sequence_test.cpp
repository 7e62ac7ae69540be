#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "framework/core/sequence/Actions.h"
#include "framework/core/sequence/Sequence.h"

using namespace velk;
using testing::ElementsAre;
using testing::IsEmpty;

namespace
{

struct SequenceTest : testing::Test
{
    // Plays for a number of updates and records each one.
    struct Step : ASequenceAction
    {
        Step(SequenceTest& test, std::string name, int updates) : _test(test), _updatesLeft(updates)
        {
            StringID = name;
        }
        void Update(float deltaTime) override
        {
            if (ConsumeDelay(GetLocalDeltaTime(deltaTime)))
                return;
            if (!IsPlaying())
                Play();
            _test.Updated.push_back(StringID);
            if (--_updatesLeft == 0)
                SetAsComplete();
        }

    private:
        SequenceTest& _test;
        int _updatesLeft;
    };

    Ref<Sequence> Main = Sequence::GetSequence();
    std::vector<std::string> Updated;

    Ref<ASequenceAction> Add(const std::string& name, int updates, const std::string& track = {})
    {
        auto step = Make<Step>(*this, name, updates);
        Main->Append(step, track);
        return step;
    }
    std::vector<std::string> Update(float deltaTime = 0.1f)
    {
        Updated.clear();
        Main->Update(deltaTime);
        return Updated;
    }
};

} // namespace

TEST_F(SequenceTest, RunsOneActionAtATimeAndStartsTheNextInTheSameUpdate)
{
    Add("A", 2);
    Add("B", 1);
    Add("C", 1);
    EXPECT_THAT(Update(), ElementsAre("A")); // the start: no time passes yet
    EXPECT_THAT(Update(), ElementsAre("A", "B", "C"));
    EXPECT_TRUE(Main->IsCompleted());

    Add("D", 1);
    EXPECT_FALSE(Main->IsCompleted());
    EXPECT_THAT(Update(), ElementsAre("D"));
}

TEST_F(SequenceTest, TracksRunSideBySideAndVanishWhenTheyEnd)
{
    Add("popup 1", 2, "pop_ups");
    Add("popup 2", 1, "pop_ups");
    Add("reward", 3, "reward_popups");
    Add("deep", 9, "pop_ups.deep");
    EXPECT_TRUE(Main->ContainsTrackSequence("pop_ups"));
    EXPECT_FALSE(Main->ContainsTrackSequence("pop_ups.deep")); // looked up as one name

    Update();
    EXPECT_THAT(Update(), ElementsAre("popup 1", "popup 2", "deep", "reward"));
    Main->GetSequenceAction("deep")->Kill();
    Update();
    Update();
    EXPECT_FALSE(Main->ContainsTrackSequence("pop_ups"));
    EXPECT_FALSE(Main->ContainsTrackSequence("reward_popups"));
    EXPECT_TRUE(Main->IsCompleted());
}

TEST_F(SequenceTest, DelaysStartWhenTheActionReachesTheHead)
{
    Add("A", 1);
    Ref<ASequenceAction> late = Add("late", 1);
    late->SetDelay(0.25f);
    late->SetFrameDelay(1);
    std::vector<size_t> updates;
    for (int i = 0; i < 6; ++i)
        updates.push_back(Update().size());
    // The start takes no time, then three updates use up the seconds and one the frame.
    EXPECT_THAT(updates, ElementsAre(1, 0, 0, 0, 0, 1));
}

TEST_F(SequenceTest, PrependInsertsBehindThePlayingActionByDefault)
{
    Add("head", 9);
    Add("tail", 1);
    Update();
    Main->Prepend(Make<Step>(*this, "second", 1));
    Main->Prepend(Make<Step>(*this, "now", 1), {}, false);
    std::vector<std::string> order;
    for (const auto& action : Main->Actions())
        order.push_back(action->StringID);
    EXPECT_THAT(order, ElementsAre("now", "head", "second", "tail"));
}

TEST_F(SequenceTest, ParallelActionsUpdateOnceEvenIfOthersAreRemoved)
{
    Main->RunActionsInParallel = true;
    Ref<ASequenceAction> a = Add("A", 9);
    Ref<ASequenceAction> b = Add("B", 1);
    Add("C", 9);
    Ref<ASequenceAction> d = Add("D", 9);
    b->OnComplete.Add([&] {
        a->Kill();
        d->Kill();
    });
    EXPECT_THAT(Update(), ElementsAre("A", "B", "C"));
    EXPECT_THAT(Update(), ElementsAre("C"));
}

TEST_F(SequenceTest, KillEmptiesTheListAndCompleteFinishesEverything)
{
    std::vector<Ref<ASequenceAction>> actions;
    for (const char* name : {"A", "B", "C", "D"})
        actions.push_back(Add(name, 9));
    Ref<ASequenceAction> onTrack = Add("E", 9, "track");
    Update();
    Main->Kill();
    for (const auto& action : actions)
        EXPECT_FALSE(action->IsActive());
    EXPECT_FALSE(onTrack->IsActive());
    EXPECT_THAT(Main->Actions(), IsEmpty());

    Main = Sequence::GetSequence();
    bool called = false;
    Main->Append([&] { called = true; }, 5.f);
    Add("track", 9, "track");
    Update();
    Main->Complete();
    EXPECT_TRUE(called);
    EXPECT_TRUE(Main->IsCompleted());
    EXPECT_FALSE(Main->HasActions());
}

TEST_F(SequenceTest, TimeScalesMultiplyDownTheChain)
{
    Add("A", 1);
    Ref<ASequenceAction> deep = Add("deep", 9, "a.b");
    deep->SetLocalTimeScale(2);
    Main->GetTrackSequence("a")->SetLocalTimeScale(3);
    Main->SetLocalTimeScale(5);
    EXPECT_FLOAT_EQ(deep->TimeScale(), 30);
    deep->StringID = "me";
    EXPECT_EQ(deep->PrintTrackPath(), "_._._.me");
}

TEST_F(SequenceTest, AnActionCanBeUsedAgainAfterReset)
{
    Ref<ASequenceAction> action = Add("A", 1);
    Update();
    EXPECT_FALSE(action->IsActive());
    EXPECT_TRUE(action->IsCompleted());
    EXPECT_TRUE(action->Reset(0.5f));
    EXPECT_TRUE(action->IsActive());
    EXPECT_FALSE(action->IsCompleted());
    EXPECT_EQ(action->RemainingDelay(), 0.5f);
    EXPECT_FALSE(action->Reset()); // it was active
}

// ---- Concrete actions ------------------------------------------------------------------------------

TEST_F(SequenceTest, ACallbackRunsOnceUnlessItWasCompletedWithoutCallbacks)
{
    int calls = 0;
    Action<> count = [&] { ++calls; };
    Make<CallbackSequenceAction>(count)->Complete(false);
    EXPECT_EQ(calls, 0);
    Make<CallbackSequenceAction>(count)->Kill(true);
    EXPECT_EQ(calls, 1);
    Main->Append(count);
    Update();
    Update();
    EXPECT_EQ(calls, 2);
}

TEST_F(SequenceTest, RoutineActionsAdvanceOneStepPerUpdateWhilePlaying)
{
    auto waiting = Make<WaitingSequenceAction>();
    int asked = 0;
    auto waitWhile = Make<WaitWhileSequenceAction>([&] { return ++asked < 3; });
    Main->Append({waiting, waitWhile});
    Update();
    EXPECT_TRUE(waiting->IsPlaying());
    waiting->IsFinished = true;
    waiting->Pause();
    Update();
    EXPECT_FALSE(waiting->IsCompleted());
    waiting->Play();
    Update();
    EXPECT_TRUE(waiting->IsCompleted());
    EXPECT_EQ(asked, 1); // the next one began in the same update
    Update();
    Update();
    EXPECT_TRUE(waitWhile->IsCompleted());
}

TEST_F(SequenceTest, ARoutineMayEndOrRestartItsOwnAction)
{
    struct Restless : ARoutineSequenceAction
    {
        Routine RoutineMethod() override
        {
            if (++Starts == 1)
                Reset();
            else
                Complete();
            co_await NextFrame();
            ADD_FAILURE() << "continued after its action had ended";
        }
        int Starts = 0;
    };
    auto action = Make<Restless>();
    Main->Append(action);
    Update();
    Update();
    EXPECT_EQ(action->Starts, 2);
    EXPECT_TRUE(action->IsCompleted());
}
