#pragma once

#include <cstdint>
#include <vector>

#include <glm/vec2.hpp>

#include "engine/core/Tracked.h"
#include "framework/core/Engine.h"

namespace engine
{
class Texture;
}

// A box blur. Each pixel becomes the mean of its neighbours up to `radius` away, edges repeated; the result
// is opaque.
namespace velk::BlurHelper
{

// One pass along the rows or the columns. Pixels are RGBA, eight bits each.
std::vector<uint8_t> OneDimensialBlur(const std::vector<uint8_t>& source, glm::ivec2 size, int radius,
                                      bool horizontal);

Ref<Texture> OneDimensialBlur(const Ref<Texture>& source, int radius, bool horizontal);
// `iterations` rounds of both passes.
Ref<Texture> Blur(const Ref<Texture>& source, int radius, int iterations);

} // namespace velk::BlurHelper
