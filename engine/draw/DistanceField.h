#pragma once

#include <cstdint>
#include <vector>

#include <glm/vec2.hpp>

namespace engine::draw
{

// Distances to the edge of a shape, as bytes: 0 far outside, 128 on the edge, 255 deep inside.
struct DistanceField
{
    glm::ivec2 Size{0};
    std::vector<uint8_t> Values;
};

// From the shape's coverage (0 to 255), `spread` pixels being the distance that reaches 0 and 255. The
// coverage must leave that much room on all sides.
DistanceField MakeDistanceField(glm::ivec2 size, const std::vector<uint8_t>& coverage, float spread);

} // namespace engine::draw
