#include "engine/world/Ribbon.h"

#include <algorithm>

#include <glm/geometric.hpp>

namespace engine
{

namespace
{

// Half of the width, across the way at that point. Neighbours at the same place don't count.
glm::vec3 SideAt(std::span<const RibbonPoint> points, size_t index)
{
    size_t before = index, after = index;
    while (before > 0 && points[before].Position == points[index].Position)
        --before;
    while (after + 1 < points.size() && points[after].Position == points[index].Position)
        ++after;
    glm::vec2 way = glm::vec2(points[after].Position) - glm::vec2(points[before].Position);
    float length = glm::length(way);
    if (length <= 0.f)
        return glm::vec3(0.f);
    return glm::vec3(-way.y, way.x, 0.f) * (points[index].Width / 2.f / length);
}

} // namespace

void AddRibbon(MeshBuffer& mesh, std::span<const RibbonPoint> points)
{
    auto corner = [&](size_t index, float toSide)
    {
        draw::Vertex vertex;
        vertex.Position = points[index].Position + SideAt(points, index) * toSide;
        vertex.Color = draw::Color32::From(points[index].Tint.ToVector());
        vertex.Kind = draw::Fill::Plain;
        return vertex;
    };
    for (size_t i = 1; i < points.size(); ++i)
        mesh.AddQuad({corner(i - 1, 1.f), corner(i - 1, -1.f), corner(i, -1.f), corner(i, 1.f)});
}

} // namespace engine
