#include "engine/draw/ClipToRect.h"

#include <algorithm>
#include <array>

#include <glm/common.hpp>

namespace engine::draw
{
namespace
{

// A quad cut by four lines has at most eight corners.
struct Polygon
{
    std::array<Vertex, 9> Corners;
    size_t Count = 0;

    void Add(const Vertex& vertex) { Corners[Count++] = vertex; }
};

uint8_t Between(uint8_t a, uint8_t b, float t)
{
    return uint8_t(float(a) + (float(b) - float(a)) * t + 0.5f);
}

Vertex Between(const Vertex& a, const Vertex& b, float t)
{
    Vertex cut = a;
    cut.Position = glm::mix(a.Position, b.Position, t);
    cut.UV = glm::mix(a.UV, b.UV, t);
    cut.Color = {Between(a.Color.R, b.Color.R, t), Between(a.Color.G, b.Color.G, t),
                 Between(a.Color.B, b.Color.B, t), Between(a.Color.A, b.Color.A, t)};
    return cut;
}

// Keeps what lies where sign * (position - limit) >= 0.
Polygon CutAt(const Polygon& polygon, int axis, float limit, float sign)
{
    Polygon left;
    for (size_t i = 0; i < polygon.Count; ++i)
    {
        const Vertex& a = polygon.Corners[i];
        const Vertex& b = polygon.Corners[(i + 1) % polygon.Count];
        const float insideA = sign * (a.Position[axis] - limit);
        const float insideB = sign * (b.Position[axis] - limit);
        if (insideA >= 0.f)
            left.Add(a);
        if ((insideA >= 0.f) != (insideB >= 0.f))
            left.Add(Between(a, b, insideA / (insideA - insideB)));
    }
    return left;
}

Polygon Cut(const Vertex* quad, const Rect& rect)
{
    Polygon polygon;
    for (int i = 0; i < 4; ++i)
        polygon.Add(quad[i]);
    polygon = CutAt(polygon, 0, rect.Min.x, 1.f);
    polygon = CutAt(polygon, 0, rect.Max().x, -1.f);
    polygon = CutAt(polygon, 1, rect.Min.y, 1.f);
    return CutAt(polygon, 1, rect.Max().y, -1.f);
}

} // namespace

bool ClipToRect(std::vector<Vertex>& vertices, size_t firstVertex, const Rect& rect)
{
    const glm::vec2 min = rect.Min, max = rect.Max();
    size_t kept = firstVertex;
    static thread_local std::vector<Vertex> extra; // quads that were cut into several
    extra.clear();

    for (size_t i = firstVertex; i + 3 < vertices.size(); i += 4)
    {
        glm::vec2 low(vertices[i].Position), high = low;
        for (size_t corner = i + 1; corner < i + 4; ++corner)
        {
            low = glm::min(low, glm::vec2(vertices[corner].Position));
            high = glm::max(high, glm::vec2(vertices[corner].Position));
        }
        if (low.x >= max.x || low.y >= max.y || high.x <= min.x || high.y <= min.y)
            continue;
        if (low.x >= min.x && low.y >= min.y && high.x <= max.x && high.y <= max.y)
        {
            std::copy_n(vertices.begin() + long(i), 4, vertices.begin() + long(kept));
            kept += 4;
            continue;
        }

        // The cut polygon as a fan of quads. The first takes the old one's place, which keeps most orders.
        const Polygon polygon = Cut(&vertices[i], rect);
        for (size_t corner = 1; corner + 1 < polygon.Count; corner += 2)
        {
            const size_t last = std::min(corner + 2, polygon.Count - 1);
            const std::array quad{polygon.Corners[0], polygon.Corners[corner], polygon.Corners[corner + 1],
                                  polygon.Corners[last]};
            if (corner == 1)
            {
                std::ranges::copy(quad, vertices.begin() + long(kept));
                kept += 4;
            }
            else
                extra.insert(extra.end(), quad.begin(), quad.end());
        }
    }
    vertices.resize(kept);
    vertices.insert(vertices.end(), extra.begin(), extra.end());
    return vertices.size() > firstVertex;
}

} // namespace engine::draw
