#pragma once

#include <cstddef>
#include <vector>

#include "engine/base/Rect.h"
#include "engine/draw/Vertex.h"

namespace engine::draw
{

// Clips the quads from `firstVertex` on to an upright rectangle, so that masks cost the GPU nothing and break
// no batch. Quads have four corners each, in order around the quad; rotated ones may become several. Returns
// false if nothing is left. `extras`, one per vertex, are clipped along with them.
bool ClipToRect(std::vector<Vertex>& vertices, size_t firstVertex, const Rect& rect,
                std::vector<VertexExtras>* extras = nullptr);

} // namespace engine::draw
