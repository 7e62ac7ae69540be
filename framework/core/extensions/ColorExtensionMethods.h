#pragma once

#include <algorithm>

#include "engine/base/Color.h"
#include "framework/core/Engine.h"

// Copies of colours with some channels changed: WithA(color, 0.5f).
namespace velk
{

// clang-format off
constexpr Color WithR(Color color, float r) { return {r, color.G, color.B, color.A}; }
constexpr Color WithG(Color color, float g) { return {color.R, g, color.B, color.A}; }
constexpr Color WithB(Color color, float b) { return {color.R, color.G, b, color.A}; }
constexpr Color WithA(Color color, float a) { return {color.R, color.G, color.B, a}; }
constexpr Color WithRGB(Color color, float r, float g, float b) { return {r, g, b, color.A}; }

constexpr Color MultiplyComponents(Color color, float r, float g, float b, float a = 1) { return color * Color(r, g, b, a); }
constexpr Color MultiplyRGB(Color color, float scale) { return MultiplyComponents(color, scale, scale, scale); }
constexpr Color MultiplyRGBA(Color color, float scale) { return color * scale; }
// clang-format on

constexpr Color Clamp(Color color)
{
    const auto channel = [](float value) { return std::clamp(value, 0.f, 1.f); };
    return {channel(color.R), channel(color.G), channel(color.B), channel(color.A)};
}

} // namespace velk
