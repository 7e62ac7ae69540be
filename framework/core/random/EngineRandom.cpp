#include "framework/core/random/EngineRandom.h"

#include <limits>

namespace velk
{
namespace
{

// Excludes the upper end only if it is almost zero; from larger values the subtraction takes nothing away.
float Below(float max)
{
    return max - std::numeric_limits<float>::denorm_min();
}

} // namespace

void EngineRandom::InitState(int seed)
{
    random::Seed(seed);
}

bool EngineRandom::NextBool()
{
    return random::Range(0, 2) == 1;
}

int EngineRandom::NextInt()
{
    return random::Range(0, std::numeric_limits<int>::max());
}

int EngineRandom::NextInt(int max)
{
    return random::Range(0, max);
}

int EngineRandom::NextInt(int min, int max)
{
    return random::Range(min, max);
}

float EngineRandom::NextFloat()
{
    return random::Range(0.f, 1.f);
}

float EngineRandom::NextFloat(float max)
{
    return random::Range(0.f, Below(max));
}

float EngineRandom::NextFloat(float min, float max)
{
    return random::Range(min, Below(max));
}

template <class Draw>
auto StandaloneEngineRandom::WithOwnState(Draw draw)
{
    const auto globalState = random::State();
    random::Restore(_localState);
    const auto result = draw(EngineRandom());
    _localState = random::State();
    random::Restore(globalState);
    return result;
}

void StandaloneEngineRandom::InitState(int seed)
{
    WithOwnState([&](EngineRandom engine) { return engine.InitState(seed), true; });
}

bool StandaloneEngineRandom::NextBool()
{
    return WithOwnState([](EngineRandom engine) { return engine.NextBool(); });
}

int StandaloneEngineRandom::NextInt()
{
    return WithOwnState([](EngineRandom engine) { return engine.NextInt(); });
}

int StandaloneEngineRandom::NextInt(int max)
{
    return WithOwnState([&](EngineRandom engine) { return engine.NextInt(max); });
}

int StandaloneEngineRandom::NextInt(int min, int max)
{
    return WithOwnState([&](EngineRandom engine) { return engine.NextInt(min, max); });
}

float StandaloneEngineRandom::NextFloat()
{
    return WithOwnState([](EngineRandom engine) { return engine.NextFloat(); });
}

float StandaloneEngineRandom::NextFloat(float max)
{
    return WithOwnState([&](EngineRandom engine) { return engine.NextFloat(max); });
}

float StandaloneEngineRandom::NextFloat(float min, float max)
{
    return WithOwnState([&](EngineRandom engine) { return engine.NextFloat(min, max); });
}

} // namespace velk
