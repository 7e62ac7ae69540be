#pragma once

#include <cstdint>
#include <functional>

#include <glm/vec2.hpp>

#include "engine/base/Rect.h"

namespace engine::draw
{

enum class TextureId : uint32_t
{
    None = 0
};

// Every texture has pages of equal size that are bound together, so that pictures on different pages still
// share a draw call. A render target has one page.
struct TextureSpec
{
    glm::ivec2 Size{1};
    int Pages = 1;
    int Levels = 1; // mip levels; level n is half the size of n - 1, rounded down
    bool Smooth = true;
};

// Sends a texture its pixels. Called before it is first drawn, and again if it was out of sight for so long
// that its memory was given back.
using TextureLoader = std::function<void(TextureId)>;

// Part of one level of one page. Rows run from the bottom up.
struct TextureRegion
{
    int Page = 0;
    int Level = 0;
    glm::ivec2 Min{0};
    glm::ivec2 Size{0};
};

// A picture as drawing code needs it: the page it is on, and its area there, from 0 to 1.
struct TextureView
{
    TextureId Texture = TextureId::None;
    uint8_t Page = 0;
    Rect Area{0.f, 0.f, 1.f, 1.f};

    friend bool operator==(const TextureView&, const TextureView&) = default;
};

} // namespace engine::draw
