#pragma once

#include "framework/core/Engine.h"

#include <glm/common.hpp>
#include <glm/vec3.hpp>
#include <glm/vec4.hpp>

// Copies of colours with some channels changed. Channels run from 0 to 1.
namespace velk
{

inline glm::vec4 WithR(glm::vec4 color, float r)
{
    return {r, color.g, color.b, color.a};
}
inline glm::vec4 WithG(glm::vec4 color, float g)
{
    return {color.r, g, color.b, color.a};
}
inline glm::vec4 WithB(glm::vec4 color, float b)
{
    return {color.r, color.g, b, color.a};
}
inline glm::vec4 WithA(glm::vec4 color, float a)
{
    return {color.r, color.g, color.b, a};
}
inline glm::vec4 WithRGB(glm::vec4 color, float r, float g, float b)
{
    return {r, g, b, color.a};
}

inline glm::vec4 MultiplyComponents(glm::vec4 color, float r, float g, float b, float a = 1)
{
    return color * glm::vec4(r, g, b, a);
}
inline glm::vec4 MultiplyRGB(glm::vec4 color, float scale)
{
    return MultiplyComponents(color, scale, scale, scale);
}
inline glm::vec4 MultiplyRGBA(glm::vec4 color, float scale)
{
    return color * scale;
}
inline glm::vec4 Clamp(glm::vec4 color)
{
    return glm::clamp(color, 0.f, 1.f);
}

} // namespace velk
