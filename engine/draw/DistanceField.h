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

// A piece of a shape's edge, in pixels from the lower left corner.
struct EdgePiece
{
    glm::vec2 Start{0.f}, End{0.f};
};

// `coverage` (0 to 255) tells inside from outside, `edge` gives the distance. Values reach 0 and 255 at
// `spread` pixels from the edge; the shape must leave that much room on all sides.
DistanceField MakeDistanceField(glm::ivec2 size, const std::vector<uint8_t>& coverage,
                                const std::vector<EdgePiece>& edge, int spread);

} // namespace engine::draw
