#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/core/TestWorld.h"
#include "engine/motion/Curve.h"
#include "engine/motion/Tween.h"

using namespace engine;
using testing::ElementsAre;

namespace
{

class TweenTest : public TestWorld
{
protected:
    struct Owner : Tracked
    {
        void Die() { MarkGone(); }
    };

    // Linear, so that tests can tell the values, and unscaled, because scaled time takes no long steps.
    Tween Move(float end, float seconds) { return Move(X, end, seconds); }
    Tween Move(float& value, float end, float seconds)
    {
        return Tween::To([&value] { return value; }, [&value](float newValue) { value = newValue; }, end,
                         seconds)
            .Ease(Ease::Linear)
            .Unscaled();
    }

    static Tween Sequence() { return Tween::Sequence().Unscaled(); }

    Action<> Note(std::string text)
    {
        return [this, text] { Notes.push_back(text); };
    }

    float X = 0, Y = 0;
    std::vector<std::string> Notes;
};

TEST_F(TweenTest, ReadsItsStartValueAfterTheDelay)
{
    auto tween = Move(10, 1).Delay(0.5f);
    X = 2;
    Frame(0.5f);
    EXPECT_EQ(X, 2);
    X = 4;
    EXPECT_FALSE(tween.IsStarted());
    Frame(0.5f);
    EXPECT_FLOAT_EQ(X, 7);
    Frame(0.5f);
    EXPECT_EQ(X, 10);
    EXPECT_TRUE(tween.IsComplete());
    EXPECT_FALSE(tween.IsActive());
}

TEST_F(TweenTest, HasEndedByTheTimeItCallsOnComplete)
{
    Owner owner;
    Move(1, 1).Target(&owner).OnComplete([&] {
        EXPECT_EQ(Tween::CountOf(&owner), 0);
        Move(2, 1).Target(&owner);
    });
    Frame(1);
    EXPECT_EQ(Tween::CountOf(&owner), 1);
    Frame(1);
    EXPECT_EQ(X, 2);
}

TEST_F(TweenTest, KillStopsWhereItIsAndCompleteJumpsToTheEnd)
{
    auto killed = Move(10, 1).OnComplete(Note("killed complete")).OnKill(Note("killed"));
    Frame(0.5f);
    killed.Kill();
    killed.Kill();
    EXPECT_EQ(X, 5);
    EXPECT_THAT(Notes, ElementsAre("killed"));

    Notes.clear();
    auto completed = Move(20, 1).Delay(3).OnStart(Note("start")).OnComplete(Note("complete"));
    completed.Complete();
    completed.Complete();
    EXPECT_EQ(X, 20);
    EXPECT_THAT(Notes, ElementsAre("start", "complete"));

    auto endless = Move(0, 1).Loops(-1);
    endless.Complete();
    EXPECT_TRUE(endless.IsPlaying());
    EXPECT_EQ(X, 20);
}

TEST_F(TweenTest, EndsSilentlyWithItsTarget)
{
    auto owner = std::make_unique<Owner>();
    auto tween = Move(10, 1).Target(owner.get()).OnComplete(Note("complete")).OnKill(Note("kill"));
    owner->Die();
    Frame(0.5f);
    EXPECT_EQ(X, 0);
    EXPECT_FALSE(tween.IsActive());
    EXPECT_TRUE(Notes.empty());
}

TEST_F(TweenTest, FollowsTheTimeScaleUnlessToldOtherwise)
{
    Move(10, 1).Unscaled(false);
    Move(Y, 10, 1).TimeScale(0.5f);
    Time::SetTimeScale(0);
    Frame(1);
    EXPECT_EQ(X, 0);
    EXPECT_EQ(Y, 5);
}

TEST_F(TweenTest, LoopsRestartReverseOrIncrement)
{
    struct Case
    {
        LoopType Type;
        std::vector<float> Values; // every half second of three loops of one second
    };
    for (const Case& expected :
         {Case{LoopType::Restart, {5, 10, 5, 10, 5, 10}}, Case{LoopType::Yoyo, {5, 10, 5, 0, 5, 10}},
          Case{LoopType::Incremental, {5, 10, 15, 20, 25, 30}}})
    {
        X = 0;
        Move(10, 1).Loops(3, expected.Type);
        std::vector<float> values;
        for (int i = 0; i < 6; ++i)
        {
            Frame(0.5f);
            values.push_back(X);
        }
        EXPECT_EQ(values, expected.Values) << int(expected.Type);
        EXPECT_EQ(Tween::CountAll(), 0);
    }
}

TEST_F(TweenTest, PlayingBackwardsCallsOnRewindAtTheStart)
{
    auto tween = Move(10, 1).Keep().OnRewind(Note("back")).OnComplete(Note("complete"));
    tween.Complete();
    EXPECT_EQ(X, 10);
    tween.PlayBackwards().Keep(false);
    Frame(0.25f);
    EXPECT_FLOAT_EQ(X, 7.5f);
    Frame(1);
    EXPECT_EQ(X, 0);
    EXPECT_THAT(Notes, ElementsAre("complete", "back"));
    EXPECT_FALSE(tween.IsActive());

    // Finishing it early reports the same, and so does a tween that takes no time.
    for (float seconds : {1.f, 0.f})
    {
        Notes.clear();
        auto closing = Move(10, seconds).Keep().OnRewind(Note("back"));
        closing.Complete();
        closing.PlayBackwards().Keep(false);
        closing.Kill(true);
        EXPECT_EQ(X, 0);
        EXPECT_THAT(Notes, ElementsAre("back"));
    }
}

TEST_F(TweenTest, RewindRestoresTheDelayAndPauses)
{
    auto tween = Move(10, 1).Delay(1).Keep();
    Frame(1.5f);
    EXPECT_EQ(X, 5);
    tween.Rewind();
    Frame(1);
    EXPECT_EQ(X, 0);
    tween.Play();
    Frame(1.5f);
    EXPECT_EQ(X, 5);
    tween.Goto(0.25f);
    Frame(1);
    EXPECT_EQ(X, 2.5f);
}

TEST_F(TweenTest, ASequencePlaysInOrderHoweverLongTheFrame)
{
    auto build = [this] {
        X = 0;
        Notes.clear();
        return Sequence()
            .Callback(Note("begin"))
            .Append(Move(10, 1).OnStart(Note("go")).OnComplete(Note("there")))
            .Join(Move(Y, 4, 0.5f).OnComplete(Note("half way")))
            .Interval(1)
            .Callback(Note("waited"))
            .Append(Move(0, 1).Delay(0.5f).OnComplete(Note("back"))) // begins at 2.5 from wherever X is
            .InsertCallback(2.25f, Note("between"))
            .OnComplete(Note("end"));
    };
    auto inSteps = build();
    EXPECT_FLOAT_EQ(inSteps.Duration(), 3.5f);
    std::vector<std::string> expected{"begin", "go", "half way", "there", "waited", "between", "back", "end"};
    for (int i = 0; i < 35; ++i)
        Frame(0.1f);
    EXPECT_EQ(Notes, expected);
    EXPECT_EQ(X, 0);

    build();
    Frame(60);
    EXPECT_EQ(Notes, expected);
    EXPECT_EQ(X, 0);
    EXPECT_EQ(Tween::CountAll(), 0);
}

TEST_F(TweenTest, PrependShiftsTheRestAndInsertUsesAbsoluteTimes)
{
    Sequence()
        .Append(Move(10, 1))
        .Insert(1.5f, Move(Y, 8, 1))
        .PrependInterval(1)
        .PrependCallback(Note("first"));
    Frame(1);
    EXPECT_THAT(Notes, ElementsAre("first"));
    EXPECT_EQ(X, 0);
    Frame(0.5f);
    EXPECT_EQ(X, 5);
    Frame(1.5f);
    EXPECT_EQ(Y, 4);
}

TEST_F(TweenTest, SequencesLoopFromTheFirstStartValues)
{
    struct Case
    {
        LoopType Type;
        std::vector<float> Values; // each second of three loops of two seconds
    };
    for (const Case& expected :
         {Case{LoopType::Restart, {10, 30, 10, 30, 10, 30}}, Case{LoopType::Yoyo, {10, 30, 10, 0, 10, 30}},
          Case{LoopType::Incremental, {10, 30, 40, 60, 70, 90}}})
    {
        X = 0;
        Notes.clear();
        auto sequence = Sequence()
                            .Append(Move(10, 1))
                            .Append(Move(30, 1))
                            .Callback(Note("turn"))
                            .Loops(3, expected.Type)
                            .Keep();
        std::vector<float> values;
        for (int i = 0; i < 6; ++i)
        {
            Frame(1);
            values.push_back(X);
        }
        EXPECT_EQ(values, expected.Values) << int(expected.Type);
        EXPECT_EQ(Notes.size(), expected.Type == LoopType::Yoyo ? 2u : 3u);
        EXPECT_TRUE(sequence.IsComplete());
        sequence.Rewind();
        EXPECT_EQ(X, 0);
        sequence.Kill();
    }
}

TEST_F(TweenTest, CallbacksMayPauseOrKillTheirOwnTween)
{
    Tween sequence = Sequence();
    sequence.Append(Move(10, 1)).Callback([&] { sequence.Pause(); }).Append(Move(20, 1));
    Frame(5);
    EXPECT_EQ(X, 10);
    sequence.Play();
    Frame(5);
    EXPECT_EQ(X, 20);

    Tween killed;
    killed = Move(0, 1).OnUpdate([&] { killed.Kill(); }).OnComplete(Note("complete"));
    Frame(0.5f);
    EXPECT_EQ(X, 10);
    EXPECT_FALSE(killed.IsActive());
    EXPECT_TRUE(Notes.empty());
}

TEST_F(TweenTest, SequencesAreFoundByTargetButTheirElementsAreNot)
{
    Owner owner;
    Sequence().Append(Move(10, 1).Target(&owner)).Append(Move(20, 1).Target(&owner)).Target(&owner);
    EXPECT_EQ(Tween::CountOf(&owner), 1);
    EXPECT_EQ(Tween::CompleteOf(&owner), 1);
    EXPECT_EQ(X, 20);
    EXPECT_FALSE(Tween::AnyOf(&owner));
}

TEST_F(TweenTest, PunchesShakesAndBlendedMovesLeaveOtherMotionAlone)
{
    auto get = [this] { return X; };
    auto set = [this](float value) { X = value; };
    Tween::Punch(get, set, 5.f, 0.5f);
    float far = 0, back = 0;
    for (int i = 0; i < 30; ++i)
    {
        Frame(1 / 60.f);
        far = std::max(far, X);
        back = std::min(back, X);
    }
    EXPECT_GT(far, 4.f);
    EXPECT_LT(back, -1.f);
    EXPECT_EQ(X, 0);

    Tween::Shake(get, set, 3.f, 0.5f);
    far = 0;
    for (int i = 0; i < 30; ++i)
    {
        Frame(1 / 60.f);
        far = std::max(far, std::abs(X));
    }
    EXPECT_GT(far, 0.5f);
    EXPECT_LE(far, 3.f);
    EXPECT_EQ(X, 0);

    Tween::By(get, set, 3.f, 1.f);
    Tween::By(get, set, 4.f, 1.f);
    for (int i = 0; i < 10; ++i)
    {
        Frame(0.1f);
        X += 1;
    }
    EXPECT_NEAR(X, 17, 1e-4);
}

TEST_F(TweenTest, AFailingElementIsLoggedOnceAndTheSequenceContinues)
{
    Sequence()
        .Append(Tween::To([] { return 0.f; }, [](float) { throw Error("no such label"); }, 1.f, 1.f))
        .Join(Move(10, 1));
    Frame(0.5f);
    Frame(0.5f);
    EXPECT_EQ(X, 10);
    EXPECT_EQ(TakeErrors().size(), 1u);
}

TEST(EaseTest, EveryEaseStartsAtZeroAndEndsAtOne)
{
    for (int number = int(Ease::Linear); number <= int(Ease::InOutBounce); ++number)
    {
        Ease ease = Ease(number);
        EXPECT_EQ(Eased(ease, -1), 0) << number;
        EXPECT_EQ(Eased(ease, 2), 1) << number;
        EXPECT_NEAR(Eased(ease, 0.0001f), 0, 0.02) << number;
        EXPECT_NEAR(Eased(ease, 0.9999f), 1, 0.02) << number;
    }
    EXPECT_FLOAT_EQ(Eased(Ease::InQuad, 0.5f), 0.25f);
    EXPECT_FLOAT_EQ(Eased(Ease::InOutCubic, 0.75f), 0.9375f);
    EXPECT_NEAR(Eased(Ease::OutBack, 0.6f), 1.1, 0.01); // overshoots by a tenth
    EXPECT_FLOAT_EQ(Eased(Ease::Flash, 0.25f, {4, 0}), 1);
    EXPECT_FLOAT_EQ(Eased(Ease::Flash, 1, {4, 0}), 0);
    EXPECT_FLOAT_EQ(Eased(Ease::Flash, 1, {3, 1}), 1);
}

TEST(CurveTest, InterpolatesLinearlyOrByTangents)
{
    Curve curve;
    EXPECT_EQ(curve.Evaluate(3), 0);
    curve.Add({2, 20});
    curve.Add({0, 0});
    EXPECT_FLOAT_EQ(curve.Evaluate(0.5f), 5);
    EXPECT_EQ(curve.Evaluate(-1), 0);
    EXPECT_EQ(curve.Evaluate(9), 20);
    curve.Add({1, 0, Curve::Step, Curve::Step});
    EXPECT_EQ(curve.Evaluate(1.9f), 0);
    EXPECT_FLOAT_EQ(Curve::EaseInOut(0, 0, 2, 1).Evaluate(0.5f), 0.15625f);
}

} // namespace
