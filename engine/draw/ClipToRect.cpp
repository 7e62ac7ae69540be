#include "engine/draw/ClipToRect.h"

#include <algorithm>
#include <array>

#include <glm/common.hpp>

namespace engine::draw
{
namespace
{

struct Corner : Vertex
{
    glm::vec4 Weights; // of the quad's four corners
};

// A quad cut by four lines has at most eight corners.
struct Polygon
{
    std::array<Corner, 9> Corners;
    size_t Count = 0;

    void Add(const Corner& corner)
    {
        if (Count < Corners.size()) // a twisted quad may have more; the rest can be left out
            Corners[Count++] = corner;
    }
};

uint8_t Between(uint8_t a, uint8_t b, float t)
{
    return uint8_t(float(a) + (float(b) - float(a)) * t + 0.5f);
}

Corner Between(const Corner& a, const Corner& b, float t)
{
    Corner cut = a;
    cut.Weights = glm::mix(a.Weights, b.Weights, t);
    cut.Position = glm::mix(a.Position, b.Position, t);
    cut.UV = glm::mix(a.UV, b.UV, t);
    cut.Color = {Between(a.Color.R, b.Color.R, t), Between(a.Color.G, b.Color.G, t),
                 Between(a.Color.B, b.Color.B, t), Between(a.Color.A, b.Color.A, t)};
    return cut;
}

// Keeps the part where sign * (position - limit) >= 0.
Polygon CutAt(const Polygon& polygon, int axis, float limit, float sign)
{
    Polygon remaining;
    for (size_t i = 0; i < polygon.Count; ++i)
    {
        const Corner& a = polygon.Corners[i];
        const Corner& b = polygon.Corners[(i + 1) % polygon.Count];
        const float insideA = sign * (a.Position[axis] - limit);
        const float insideB = sign * (b.Position[axis] - limit);
        if (insideA >= 0.f)
            remaining.Add(a);
        if ((insideA >= 0.f) != (insideB >= 0.f))
            remaining.Add(Between(a, b, insideA / (insideA - insideB)));
    }
    return remaining;
}

Polygon Cut(const Vertex* quad, const Rect& rect)
{
    Polygon polygon;
    for (int i = 0; i < 4; ++i)
    {
        glm::vec4 weights(0.f);
        weights[i] = 1.f;
        polygon.Add({quad[i], weights});
    }
    polygon = CutAt(polygon, 0, rect.Min.x, 1.f);
    polygon = CutAt(polygon, 0, rect.Max().x, -1.f);
    polygon = CutAt(polygon, 1, rect.Min.y, 1.f);
    return CutAt(polygon, 1, rect.Max().y, -1.f);
}

VertexExtras Mix(const VertexExtras* quad, const glm::vec4& weights)
{
    VertexExtras mixed{glm::vec3(0.f), glm::vec4(0.f)};
    for (int i = 0; i < 4; ++i)
    {
        mixed.Normal += quad[i].Normal * weights[i];
        mixed.Tangent += quad[i].Tangent * weights[i];
        mixed.UV1 += quad[i].UV1 * weights[i];
        mixed.UV2 += quad[i].UV2 * weights[i];
        mixed.UV3 += quad[i].UV3 * weights[i];
    }
    return mixed;
}

} // namespace

bool ClipToRect(std::vector<Vertex>& vertices, size_t firstVertex, const Rect& rect,
                std::vector<VertexExtras>* extras)
{
    const glm::vec2 min = rect.Min, max = rect.Max();
    size_t kept = firstVertex;
    static thread_local std::vector<Vertex> more; // from quads that were cut into several
    static thread_local std::vector<VertexExtras> moreExtras;
    more.clear();
    moreExtras.clear();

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
            if (extras)
                std::copy_n(extras->begin() + long(i), 4, extras->begin() + long(kept));
            kept += 4;
            continue;
        }

        // The cut polygon as a fan of quads. The first takes the old one's place, which usually keeps the
        // order.
        const Polygon polygon = Cut(&vertices[i], rect);
        std::array<VertexExtras, 4> uncut;
        if (extras)
            std::copy_n(extras->begin() + long(i), 4, uncut.begin());
        for (size_t corner = 1; corner + 1 < polygon.Count; corner += 2)
        {
            const size_t last = std::min(corner + 2, polygon.Count - 1);
            const std::array quad{polygon.Corners[0], polygon.Corners[corner], polygon.Corners[corner + 1],
                                  polygon.Corners[last]};
            const bool isFirst = corner == 1;
            for (size_t k = 0; k < quad.size(); ++k)
            {
                if (isFirst)
                    vertices[kept + k] = quad[k];
                else
                    more.push_back(quad[k]);
                if (extras && isFirst)
                    (*extras)[kept + k] = Mix(uncut.data(), quad[k].Weights);
                else if (extras)
                    moreExtras.push_back(Mix(uncut.data(), quad[k].Weights));
            }
            kept += isFirst ? 4 : 0;
        }
    }
    vertices.resize(kept);
    vertices.insert(vertices.end(), more.begin(), more.end());
    if (extras)
    {
        extras->resize(kept);
        extras->insert(extras->end(), moreExtras.begin(), moreExtras.end());
    }
    return vertices.size() > firstVertex;
}

} // namespace engine::draw
