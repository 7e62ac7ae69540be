#pragma once

#include <glm/common.hpp>
#include <glm/vec2.hpp>

namespace engine
{

// An axis-aligned rectangle, y up: its lower left corner and its size.
struct Rect
{
    glm::vec2 Min{0.f};
    glm::vec2 Size{0.f};

    Rect() = default;
    Rect(glm::vec2 min, glm::vec2 size) : Min(min), Size(size) {}
    Rect(float x, float y, float width, float height) : Min(x, y), Size(width, height) {}
    static Rect Between(glm::vec2 min, glm::vec2 max) { return {min, max - min}; }

    glm::vec2 Max() const { return Min + Size; }
    glm::vec2 Center() const { return Min + Size * 0.5f; }
    float Width() const { return Size.x; }
    float Height() const { return Size.y; }

    // The upper and right edges are outside.
    bool Contains(glm::vec2 point) const
    {
        return point.x >= Min.x && point.y >= Min.y && point.x < Min.x + Size.x && point.y < Min.y + Size.y;
    }

    bool Overlaps(const Rect& other) const
    {
        return other.Min.x < Max().x && Min.x < other.Max().x && other.Min.y < Max().y &&
               Min.y < other.Max().y;
    }

    Rect Intersection(const Rect& other) const
    {
        glm::vec2 min = glm::max(Min, other.Min);
        return Between(min, glm::max(min, glm::min(Max(), other.Max())));
    }

    glm::vec2 Lerp(glm::vec2 t) const { return Min + Size * t; }

    friend bool operator==(const Rect&, const Rect&) = default;
};

} // namespace engine
