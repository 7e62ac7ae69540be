#pragma once

#include <optional>

#include "engine/base/Random.h"
#include "framework/core/Engine.h"

namespace velk
{

// Restores the shared generator's state when it is destroyed, so that draws made in between don't affect
// other code. With a seed, the draws repeat.
class RandomStateScope
{
public:
    explicit RandomStateScope(std::optional<int32_t> seed = {}) : _state(random::State())
    {
        if (seed)
            random::Seed(*seed);
    }
    ~RandomStateScope() { random::Restore(_state); }
    RandomStateScope(const RandomStateScope&) = delete;
    RandomStateScope& operator=(const RandomStateScope&) = delete;

private:
    const RandomState _state;
};

} // namespace velk
