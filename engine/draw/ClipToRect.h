#pragma once

#include <cstddef>
#include <vector>

#include "engine/base/Rect.h"
#include "engine/draw/Vertex.h"

namespace engine::draw
{

// Cuts the quads from `firstVertex` on to an upright rectangle. Masks so cost the GPU nothing and
// break no batch. Quads are four corners each, in order round the quad; turned ones may become
// several. Returns false when nothing is left. `extras`, one for each vertex, are cut along.
bool ClipToRect(std::vector<Vertex>& vertices, size_t firstVertex, const Rect& rect,
                std::vector<VertexExtras>* extras = nullptr);

} // namespace engine::draw
