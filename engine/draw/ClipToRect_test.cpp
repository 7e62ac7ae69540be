#include <glm/geometric.hpp>
#include <gmock/gmock.h>

#include "engine/draw/ClipToRect.h"

namespace engine::draw
{
namespace
{

std::vector<Vertex> Quad(glm::vec2 a, glm::vec2 b, glm::vec2 c, glm::vec2 d)
{
    return {{{a, 0.f}, {0.f, 0.f}}, {{b, 0.f}, {1.f, 0.f}}, {{c, 0.f}, {1.f, 1.f}}, {{d, 0.f}, {0.f, 1.f}}};
}

float AreaOf(const std::vector<Vertex>& vertices)
{
    float area = 0.f;
    for (size_t quad = 0; quad < vertices.size(); quad += 4)
        for (size_t i = 0; i < 4; ++i)
        {
            const glm::vec3 &a = vertices[quad + i].Position, &b = vertices[quad + (i + 1) % 4].Position;
            area += (a.x * b.y - b.x * a.y) / 2.f;
        }
    return area;
}

TEST(ClipToRect, ClipsAnUprightQuadAndItsTextureCoordinates)
{
    auto vertices = Quad({0, 0}, {100, 0}, {100, 100}, {0, 100});
    ASSERT_TRUE(ClipToRect(vertices, 0, {25.f, -10.f, 50.f, 60.f}));
    ASSERT_EQ(vertices.size(), 4u);
    EXPECT_FLOAT_EQ(AreaOf(vertices), 50.f * 50.f);
    for (const Vertex& vertex : vertices)
        EXPECT_LT(glm::distance(vertex.UV, glm::vec2(vertex.Position) / 100.f), 1e-5f);
}

TEST(ClipToRect, ClipsARotatedQuadExactly)
{
    auto vertices = Quad({50, 0}, {100, 50}, {50, 100}, {0, 50}); // rotated by 45 degrees
    ASSERT_TRUE(ClipToRect(vertices, 0, {20.f, 20.f, 60.f, 60.f}));
    EXPECT_FLOAT_EQ(AreaOf(vertices), 5000.f - 4 * 20.f * 20.f);
}

// Ribbons have such quads where they turn sharply.
TEST(ClipToRect, KeepsATwistedQuadInside)
{
    auto vertices = Quad({19, 23}, {-27, -47}, {11, 37}, {-31, -36});
    ASSERT_TRUE(ClipToRect(vertices, 0, {-10.f, -10.f, 20.f, 20.f}));
    const Rect allowed(-10.01f, -10.01f, 20.02f, 20.02f);
    for (const Vertex& vertex : vertices)
        EXPECT_TRUE(allowed.Contains(vertex.Position));
}

TEST(ClipToRect, InterpolatesExtraVertexData)
{
    auto vertices = Quad({0, 0}, {100, 0}, {100, 100}, {0, 100});
    std::vector<VertexExtras> extras(4);
    for (size_t i = 0; i < 4; ++i)
        extras[i].UV1 = glm::vec4(vertices[i].Position, 1.f);
    ASSERT_TRUE(ClipToRect(vertices, 0, {25.f, 25.f, 100.f, 20.f}, &extras));
    ASSERT_EQ(extras.size(), vertices.size());
    for (size_t i = 0; i < vertices.size(); ++i)
        EXPECT_LT(glm::distance(extras[i].UV1, glm::vec4(vertices[i].Position, 1.f)), 1e-3f);
}

TEST(ClipToRect, RemovesAnOutsideQuadButKeepsEarlierOnes)
{
    auto vertices = Quad({500, 0}, {600, 0}, {600, 100}, {500, 100});
    const auto outside = Quad({200, 0}, {300, 0}, {300, 100}, {200, 100});
    vertices.insert(vertices.end(), outside.begin(), outside.end());
    EXPECT_FALSE(ClipToRect(vertices, 4, {0.f, 0.f, 100.f, 100.f}));
    EXPECT_EQ(vertices.size(), 4u);
}

} // namespace
} // namespace engine::draw
