#include <benchmark/benchmark.h>

#include "engine/core/Runtime.h"
#include "engine/motion/Tween.h"

using namespace engine;

// ---- 10,000 running tweens: at most 12 x the bare arithmetic behind virtual calls ------------------------

namespace
{

constexpr int Count = 10000;
float Values[Count];

struct PlainMover
{
    explicit PlainMover(float* value) : Value(value) {}
    virtual ~PlainMover() = default;
    virtual void Move(double seconds)
    {
        Time += seconds;
        *Value = Eased(Ease::OutQuad, float(Time / 1e6));
    }
    float* Value;
    double Time = 0;
};

} // namespace

static void TenThousandPlainCalls(benchmark::State& state)
{
    std::vector<std::unique_ptr<PlainMover>> movers;
    for (float& value : Values)
        movers.push_back(std::make_unique<PlainMover>(&value));
    for (auto _ : state)
        for (const auto& mover : movers)
            mover->Move(1 / 60.);
}
BENCHMARK(TenThousandPlainCalls)->Unit(benchmark::kMicrosecond);

static void TenThousandTweens(benchmark::State& state)
{
    Runtime::Start({.DataFolder = "/tmp/merger-bench", .Clock = std::make_unique<ManualClock>()});
    for (float& value : Values)
        Tween::To([&value] { return value; }, [&value](float newValue) { value = newValue; }, 1.f, 1e6f)
            .Update(TweenUpdate::Manual);
    Runtime::Frame();
    for (auto _ : state)
        Tween::StepManual(1 / 60.f, 1 / 60.f);
    Runtime::Kill();
}
BENCHMARK(TenThousandTweens)->Unit(benchmark::kMicrosecond);
