#include <benchmark/benchmark.h>

#include "engine/base/Log.h"

// A log line costs little more than formatting its text.
static void FormatText(benchmark::State& state)
{
    for (auto _ : state)
        benchmark::DoNotOptimize(fmt::format("unit {} earns {}", 7, 123));
}
BENCHMARK(FormatText);

static void WriteLogLine(benchmark::State& state)
{
    engine::log::SetPrinting(false);
    for (auto _ : state)
        engine::log::Info("unit {} earns {}", 7, 123);
    engine::log::SetPrinting(true);
}
BENCHMARK(WriteLogLine);
