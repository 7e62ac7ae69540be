#pragma once

#include <functional>
#include <span>

#include "engine/ui/Graphic.h"

namespace engine
{

// A strip of quads along points, facing the viewer.
struct RibbonPoint
{
    glm::vec3 Position{0.f}; // in the object's space
    float Width = 1;
    Color Tint;
};

enum class RibbonEdges
{
    Sharp,
    Soft // its colour fades out from the middle to both sides
};

void AddRibbon(MeshBuffer& mesh, std::span<const RibbonPoint> points, RibbonEdges edges = RibbonEdges::Sharp);

} // namespace engine
