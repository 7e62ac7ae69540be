#pragma once

#include <cstdint>

#include <glm/vec2.hpp>
#include <glm/vec3.hpp>
#include <glm/vec4.hpp>

namespace engine::draw
{

// Eight bits per channel; not premultiplied.
struct Color32
{
    uint8_t R = 255, G = 255, B = 255, A = 255;

    static Color32 From(glm::vec4 color); // 0 to 1, clamped
    glm::vec4 ToFloats() const { return glm::vec4(R, G, B, A) / 255.f; }
    Color32 Faded(float alpha) const { return {R, G, B, uint8_t(float(A) * alpha + 0.5f)}; }

    friend bool operator==(Color32, Color32) = default;
};

// How the standard shader reads the texture at this vertex. All kinds share one batch.
enum class Fill : uint8_t
{
    Picture, // texture x colour
    Plain,   // colour alone
    Distance // a distance field: colour where the field exceeds `Edge`
};

// 28 bytes. Positions are in the space of the draw call, y up.
struct Vertex
{
    glm::vec3 Position{0.f};
    glm::vec2 UV{0.f}; // the lower left corner of a picture is 0, 0
    Color32 Color;
    uint8_t Page = 0; // of the draw call's texture
    Fill Kind = Fill::Picture;
    uint8_t Edge = 128;   // distance field only: 128 is the glyph's own edge, less is further out
    uint8_t Softness = 0; // distance field only: width of the edge in field units; 0 is one pixel
};
static_assert(sizeof(Vertex) == 28);

// Attributes that only custom graphics with their own shaders need, kept in a second stream.
struct VertexExtras
{
    glm::vec3 Normal{0.f, 0.f, -1.f};
    glm::vec4 Tangent{1.f, 0.f, 0.f, -1.f};
    glm::vec4 UV1{0.f}, UV2{0.f}, UV3{0.f};
};

} // namespace engine::draw
