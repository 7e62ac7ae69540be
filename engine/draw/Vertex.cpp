#include "engine/draw/Vertex.h"

#include <glm/common.hpp>

namespace engine::draw
{

Color32 Color32::From(glm::vec4 color)
{
    const glm::vec4 bytes = glm::clamp(color, 0.f, 1.f) * 255.f + 0.5f;
    return {uint8_t(bytes.r), uint8_t(bytes.g), uint8_t(bytes.b), uint8_t(bytes.a)};
}

} // namespace engine::draw
