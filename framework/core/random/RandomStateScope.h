#pragma once

#include <optional>

#include "engine/base/Random.h"
#include "framework/core/Engine.h"

namespace velk
{

// What is drawn from the shared generator while this lives doesn't move it for anybody else. With a seed the
// draws repeat.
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
