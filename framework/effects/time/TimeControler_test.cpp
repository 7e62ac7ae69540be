#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/core/TestWorld.h"
#include "framework/effects/time/TimeAnimatorEngine.h"

using namespace velk;
using testing::ElementsAre;
using Moment = BasicT::ActionTypes;

namespace
{

// Linear and one second long, so that outputs can be read off the clock.
struct Timer : TimeControler
{
    Timer()
    {
        EaseFunction = EaseFunctions::Linear;
        TIMING_COMPETED.Add([this] { ++Completed; });
        Action().Add([this](Moment moment) { Moments.push_back(moment); });
    }
    // In steps of an eighth, which floats hold exactly.
    float Run(float seconds)
    {
        float output = 0;
        for (float t = 0; t < seconds; t += 0.125f)
            output = Update(0.125f);
        return output;
    }
    int Completed = 0;
    std::vector<Moment> Moments;
};

} // namespace

TEST(TimeControlerTest, RunsDelayLoopsAndPausesThenCompletesOnce)
{
    Timer timer;
    timer.FirstDelay = 1;
    timer.Loops = 2;
    timer.Delay = 0.5f;
    timer.Play();

    EXPECT_EQ(timer.Run(0.875f), 0);
    EXPECT_EQ(timer.Run(0.5f), 0.5f);
    EXPECT_EQ(timer.Run(1), 1) << "holds the end during the pause";
    timer.Run(5);
    EXPECT_EQ(timer.GetTFromFunction(), 1);
    EXPECT_EQ(timer.Completed, 1);
    EXPECT_THAT(timer.Moments,
                ElementsAre(Moment::FirstTimeDelayStart, Moment::ProgressStart, Moment::ProcessEnd,
                            Moment::ProgressStart, Moment::ProcessEnd, Moment::ProgressCompleted));
}

TEST(TimeControlerTest, ARunIsRepeatedWithoutItsFirstDelay)
{
    Timer timer;
    timer.FirstDelay = 3;
    timer.Loops = 1;
    timer.SequenceLoops = 2;
    timer.SequenceLoopDelay = 1;
    timer.Play();

    timer.Run(8.5f); // delay, run, pause, run, pause
    EXPECT_EQ(timer.Completed, 0);
    timer.Run(1.5f);
    EXPECT_EQ(timer.Completed, 1);
    EXPECT_EQ(std::ranges::count(timer.Moments, Moment::ProgressCompleted), 3);
}

TEST(TimeControlerTest, StoppingShowsTheStartOnceAndThenTheEnd)
{
    Timer timer;
    timer.TDimension.TRange = {2, 5};
    timer.Play();
    timer.Run(0.5f);
    timer.Stop();
    EXPECT_EQ(timer.Update(0.1f), 2);
    EXPECT_EQ(timer.Completed, 1);
    EXPECT_EQ(timer.Update(0.1f), 5);
    EXPECT_EQ(timer.Completed, 1);
}

TEST(TimeControlerTest, CompletionListenersMayPlayItAgain)
{
    Timer timer;
    timer.Loops = 1;
    timer.TIMING_COMPETED.AddOnce([&] { timer.Play(); });
    timer.Play();
    timer.Run(1.25f);
    EXPECT_LT(timer.Run(0.25f), 0.5f);
}

TEST(TimeControlerTest, FromBeginOnceContinuesAtTheNextPlay)
{
    for (const auto mode : {TimeControler::PlayMode::FromBegin, TimeControler::PlayMode::FromBeginOnce})
    {
        Timer timer;
        timer._PlayMode = mode;
        timer.Play();
        timer.Run(0.5f);
        timer.Play();
        EXPECT_EQ(timer.Run(0.125f), mode == TimeControler::PlayMode::FromBegin ? 0.125f : 0.625f);
    }
}

TEST(TimeControlerTest, ZeroDurationBecomesTheMinimum)
{
    Timer timer;
    timer.Duration = 0;
    timer.Loops = 1;
    timer.Play();
    EXPECT_EQ(timer.Update(0.1f), 1);
    EXPECT_EQ(timer.Duration, TimeControler::MINIMAL_DURATION);
}

TEST(TimeControlerTest, ShapesItsOutputByItsSettings)
{
    struct Case
    {
        const char* Name;
        TimeDimension Shape;
        std::vector<std::pair<float, float>> Outputs; // progress, output
    };
    const Case cases[] = {
        {"there and back", {.YoyoEmulation = true}, {{0.25f, 0.5f}, {0.5f, 1}, {0.75f, 0.5f}, {1, 0}}},
        {"steps that rest half their time",
         {.TSplit = 4, .TSplitPercentDelay = 0.5f},
         {{0, 0}, {0.0625f, 0.125f}, {0.125f, 0.25f}, {0.2f, 0.25f}, {0.375f, 0.5f}, {1, 1}}},
        {"steps that only rest", {.TSplit = 2, .TSplitPercentDelay = 1}, {{0.25f, 0.5f}, {0.75f, 1}}},
        {"shifted by half", {.TShift = 0.5f}, {{0, 0.5f}, {0.5f, 1}, {0.75f, 0.25f}}},
        {"back to the start at the end",
         {.TRange = {2, 5}, .TEndValue = TimeDimension::TimeEndValue::Start},
         {{0.5f, 3.5f}, {1, 2}}},
        {"an end of its own",
         {.TEndValue = TimeDimension::TimeEndValue::Custom, .TEndValueCustom = 0.3f},
         {{0.5f, 0.5f}, {1, 0.3f}}},
    };
    for (const Case& test : cases)
    {
        Timer timer;
        timer.TDimension = test.Shape;
        for (const auto& [progress, output] : test.Outputs)
            EXPECT_NEAR(timer.GetT(progress), output, 1e-4f) << test.Name << " at " << progress;
    }
}

TEST(TimeControlerTest, EaseFunctionsGiveTheExpectedValues)
{
    using Eases = TimeControler::EaseFunctions;
    EXPECT_FLOAT_EQ(TimeControler::GetTByFunction(0.25f, Eases::InOutCubic), 0.03125f);
    EXPECT_EQ(TimeControler::GetTByFunction(0.4f, Eases::Digital), 1);
    EXPECT_EQ(TimeControler::GetTByFunction(0.6f, Eases::Digital), 0);
    EXPECT_NEAR(TimeControler::GetTByFunction(0.5f, Eases::Sin), 1, 1e-4f);
    EXPECT_GT(TimeControler::GetTByFunction(1, Eases::HalfSin), 0);
    EXPECT_NEAR(TimeControler::GetTByFunction(2, Eases::OutElastic), 1, 1e-2f);
}

// ---- Animators ------------------------------------------------------------------------------------------

namespace
{

struct Lamp : TimeAnimatorEngine
{
    static void Describe(TypeBuilder<Lamp>& type) { type.Base<TimeAnimatorEngine>(); }
    void UpdateProgress(float progressValue, bool turnOff) override
    {
        Light = progressValue;
        IsOff = turnOff;
    }
    float Light = -1;
    bool IsOff = false;
};

struct TimeAnimatorTest : TestWorld
{
    Lamp& Show(float firstDelay)
    {
        SceneObject& object = SceneObject::New("Lamp");
        object.SetActive(false);
        Lamp& lamp = object.Add<Lamp>();
        lamp.GlobalTimeSettings.EaseFunction = TimeControler::EaseFunctions::Linear;
        lamp.GlobalTimeSettings.Loops = 1;
        lamp.GlobalTimeSettings.FirstDelay = firstDelay;
        object.SetActive(true);
        return lamp;
    }
};

} // namespace

TEST_F(TimeAnimatorTest, EffectsAreOnOnlyWhileTheyRun)
{
    Lamp& lamp = Show(1);
    EXPECT_FALSE(lamp.IsOff);
    Run(std::chrono::milliseconds(500));
    EXPECT_TRUE(lamp.IsOff) << "it still waits";
    Run(std::chrono::seconds(1));
    EXPECT_FALSE(lamp.IsOff);
    EXPECT_NEAR(lamp.Light, 0.5f, 0.05f);
    Run(std::chrono::seconds(1));
    EXPECT_TRUE(lamp.IsOff);
    lamp.ResetAllTimers();
    Run(std::chrono::milliseconds(1500));
    EXPECT_FALSE(lamp.IsOff);
    lamp.SetEnabled(false);
    EXPECT_TRUE(lamp.IsOff);
    EXPECT_EQ(lamp.Light, 0);
}
