#pragma once

#include <vector>

#include <glm/vec2.hpp>

// Internal to engine/ui: what the pointer did in this frame, in order.
namespace engine
{

struct PointerAction
{
    enum class Kind
    {
        Press,
        Move,
        Lift,
        Cancel,
        Scroll
    };
    Kind What;
    glm::vec2 Position{0.f};
    glm::vec2 Steps{0.f};
};

std::vector<PointerAction>& PointerActions();

} // namespace engine
