#pragma once

#include "engine/base/Random.h"
#include "framework/core/random/IRandom.h"

namespace velk
{

// Draws from the engine's one global generator. Its float ranges include both ends.
class EngineRandom : public IRandom
{
public:
    void InitState(int seed); // affects all other code that draws from it

    float Next() override { return NextFloat(); }
    bool NextBool() override;
    int NextInt() override;
    int NextInt(int max) override;
    int NextInt(int min, int max) override;
    float NextFloat() override;
    float NextFloat(float max) override;
    float NextFloat(float min, float max) override;
};

// The same draws with a state of its own, independent of the global sequence.
class StandaloneEngineRandom : public IRandom
{
public:
    void InitState(int seed);

    float Next() override { return NextFloat(); }
    bool NextBool() override;
    int NextInt() override;
    int NextInt(int max) override;
    int NextInt(int min, int max) override;
    float NextFloat() override;
    float NextFloat(float max) override;
    float NextFloat(float min, float max) override;

private:
    template <class Draw>
    auto WithOwnState(Draw draw);

    RandomState _localState;
};

} // namespace velk
