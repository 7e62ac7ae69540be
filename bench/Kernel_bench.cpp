#include <benchmark/benchmark.h>

#include "engine/core/Runtime.h"
#include "engine/core/Scene.h"
#include "engine/core/SceneTree.h"

using namespace engine;

namespace
{

// Each frame moves the clock by a 60th of a second.
struct World
{
    World()
    {
        Runtime::Options options;
        options.DataFolder = "/tmp/merger-bench";
        auto clock = std::make_unique<ManualClock>();
        Clock = clock.get();
        options.Clock = std::move(clock);
        Runtime::Start(std::move(options));
    }
    ~World() { Runtime::Kill(); }
    void Frame()
    {
        Clock->Advance(1.0 / 60);
        Runtime::Frame();
    }
    ManualClock* Clock;
};

struct Counter : Tracked
{
    void Add(int amount) { Sum += amount; }
    int Sum = 0;
};

} // namespace

// ---- A signal with 10 listeners: at most 2 x the plain functions --------------------------------

static void TenStdFunctions(benchmark::State& state)
{
    auto counter = Make<Counter>();
    std::vector<std::function<void(int)>> functions;
    for (int i = 0; i < 10; ++i)
        functions.push_back([target = counter.Get(), i](int amount) { target->Add(amount + i); });
    for (auto _ : state)
    {
        for (const auto& function : functions)
            function(3);
        benchmark::DoNotOptimize(counter->Sum);
    }
}
BENCHMARK(TenStdFunctions);

static void SignalWithTenListeners(benchmark::State& state)
{
    auto counter = Make<Counter>();
    Signal<int> signal;
    for (int i = 0; i < 10; ++i)
        signal.Add({counter.Get(), [target = counter.Get(), i](int amount) { target->Add(amount + i); }});
    for (auto _ : state)
    {
        signal.Dispatch(3);
        benchmark::DoNotOptimize(counter->Sum);
    }
}
BENCHMARK(SignalWithTenListeners);

// ---- 10,000 components a frame: at most 2 x a loop of virtual calls -----------------------------

namespace
{

struct Mover : Component
{
    void OnFrame() override { Distance += Time; }
    float Distance = 0, Time = 1;
};

struct Idle : Component
{
};

template <class T>
std::vector<Component*> Many(int count)
{
    std::vector<Component*> all;
    for (int i = 0; i < count; ++i)
        all.push_back(&SceneObject::New("x").Add<T>());
    return all;
}

} // namespace

static void TenThousandVirtualCalls(benchmark::State& state)
{
    World world;
    auto movers = Many<Mover>(10000);
    for (Component* mover : movers)
        mover->SetEnabled(false);
    for (auto _ : state)
        for (Component* mover : movers)
            mover->OnFrame();
}
BENCHMARK(TenThousandVirtualCalls);

static void TenThousandComponents(benchmark::State& state)
{
    World world;
    Many<Mover>(10000);
    for (auto _ : state)
        world.Frame();
}
BENCHMARK(TenThousandComponents);

static void TenThousandIdleComponents(benchmark::State& state)
{
    World world;
    Many<Idle>(10000);
    for (auto _ : state)
        world.Frame();
}
BENCHMARK(TenThousandIdleComponents);

// ---- 10,000 routines: under 100 ns each ---------------------------------------------------------

namespace
{

struct Runner : Component
{
    Routine EveryFrame()
    {
        while (true)
            co_await NextFrame();
    }
    Routine Sleep() { co_await Seconds(1e9); }
};

void StepRoutines(benchmark::State& state, Routine (Runner::*flow)())
{
    World world;
    auto& runner = SceneObject::New("x").Add<Runner>();
    for (int i = 0; i < 10000; ++i)
        runner.Start((runner.*flow)());
    for (auto _ : state)
        world.Frame();
    state.SetItemsProcessed(state.iterations() * 10000);
}

} // namespace

BENCHMARK_CAPTURE(StepRoutines, EveryFrame, &Runner::EveryFrame);
BENCHMARK_CAPTURE(StepRoutines, Sleeping, &Runner::Sleep);

// ---- A template of 50 objects: under 50 us ------------------------------------------------------

namespace
{

struct Label : Component
{
    static void Describe(TypeBuilder<Label>& type)
    {
        type.Base<Component>()
            .Field("text", &Label::Text)
            .Field("size", &Label::Size)
            .Field("color", &Label::Color)
            .Field("next", &Label::Next);
    }
    std::string Text = "12.5K coins";
    float Size = 40;
    glm::vec3 Color{1};
    Ref<SceneObject> Next;
};

} // namespace

static void CopyTemplateOfFiftyObjects(benchmark::State& state)
{
    World world;
    SceneObject& original = SceneTree::NewTemplate("panel", true);
    for (int i = 1; i < 50; ++i)
    {
        SceneObject& parent =
            i % 5 == 0 ? original : *(original.ChildCount() ? original.Children().back() : &original);
        SceneObject& child = SceneObject::New("child" + std::to_string(i), &parent, true);
        child.Add<Label>().Next = &parent;
    }
    for (auto _ : state)
    {
        SceneObject& copy = Instantiate(original);
        state.PauseTiming();
        DestroyImmediate(&copy);
        world.Frame();
        state.ResumeTiming();
    }
}
BENCHMARK(CopyTemplateOfFiftyObjects)->Iterations(20000);
