#include "engine/world/Ribbon.h"

#include <algorithm>
#include <array>

#include <glm/geometric.hpp>

namespace engine
{
namespace
{

// Half the width, as a vector across the ribbon at that point. Neighbours at the same place are skipped.
glm::vec3 SideAt(std::span<const RibbonPoint> points, size_t index)
{
    size_t before = index, after = index;
    while (before > 0 && points[before].Position == points[index].Position)
        --before;
    while (after + 1 < points.size() && points[after].Position == points[index].Position)
        ++after;
    glm::vec2 direction = glm::vec2(points[after].Position) - glm::vec2(points[before].Position);
    float length = glm::length(direction);
    if (length <= 0.f)
        return glm::vec3(0.f);
    return glm::vec3(-direction.y, direction.x, 0.f) * (points[index].Width / 2.f / length);
}

} // namespace

void AddRibbon(MeshBuffer& mesh, std::span<const RibbonPoint> points, RibbonEdges edges)
{
    constexpr float rim = 0.5f; // the fraction of each half at which soft edges begin to fade
    const bool isSoft = edges == RibbonEdges::Soft;
    std::array<draw::Vertex, 4> previous; // across the ribbon; a sharp one uses the inner two
    for (size_t i = 0; i < points.size(); ++i)
    {
        const glm::vec3 side = SideAt(points, i);
        draw::Vertex corner;
        corner.Color = draw::Color32::From(points[i].Tint.ToVector());
        corner.Kind = draw::Fill::Plain;
        std::array<draw::Vertex, 4> current;
        current.fill(corner);
        current[1].Position = points[i].Position + side * (isSoft ? rim : 1.f);
        current[2].Position = points[i].Position - side * (isSoft ? rim : 1.f);
        if (isSoft)
        {
            current[0].Position = points[i].Position + side;
            current[3].Position = points[i].Position - side;
            current[0].Color.A = current[3].Color.A = 0;
        }
        if (i > 0)
            for (size_t strip = isSoft ? 0 : 1; strip < (isSoft ? 3 : 2); ++strip)
                mesh.AddQuad({previous[strip], previous[strip + 1], current[strip + 1], current[strip]});
        previous = current;
    }
}

} // namespace engine
