#include "engine/world/LineRenderer.h"

#include <cmath>

#include "engine/world/Ribbon.h"

namespace engine
{

void LineRenderer::Describe(TypeBuilder<LineRenderer>& type)
{
    type.Base<Graphic>()
        .Property("points", &LineRenderer::Points, &LineRenderer::SetPoints, Field::Main)
        .Property("loop", &LineRenderer::IsLoop, &LineRenderer::SetLoop)
        .Property("inWorld", &LineRenderer::IsInWorld, &LineRenderer::SetInWorld)
        .Field("startWidth", &LineRenderer::_startWidth)
        .Field("endWidth", &LineRenderer::_endWidth)
        .Field("colors", &LineRenderer::_colors);
}

void LineRenderer::SetPoints(std::vector<glm::vec3> points)
{
    _points = std::move(points);
    MarkVerticesDirty();
}

void LineRenderer::SetLoop(bool loop)
{
    _loop = loop;
    MarkVerticesDirty();
}

void LineRenderer::SetInWorld(bool inWorld)
{
    _inWorld = inWorld;
    MarkVerticesDirty();
}

void LineRenderer::SetWidths(float start, float end)
{
    _startWidth = start;
    _endWidth = end;
    MarkVerticesDirty();
}

void LineRenderer::SetColors(Gradient colors)
{
    _colors = std::move(colors);
    MarkVerticesDirty();
}

// Points in the world stay where they are when the object moves.
void LineRenderer::OnLateFrame()
{
    if (_inWorld && _placementVersion != Owner().PlacementVersion())
        MarkVerticesDirty();
}

void LineRenderer::Fill(MeshBuffer& mesh)
{
    _placementVersion = Owner().PlacementVersion();
    if (_points.size() < 2)
        return;
    glm::mat4 toLocal = _inWorld ? Owner().WorldToLocal() : glm::mat4(1.f);
    size_t count = _points.size() + (_loop ? 1 : 0);
    std::vector<RibbonPoint> ribbon(count);
    for (size_t i = 0; i < count; ++i)
    {
        float fraction = float(i) / float(count - 1);
        ribbon[i].Position = glm::vec3(toLocal * glm::vec4(_points[i % _points.size()], 1.f));
        ribbon[i].Width = std::lerp(_startWidth, _endWidth, fraction);
        ribbon[i].Tint = _colors.Evaluate(fraction) * GetColor();
    }
    AddRibbon(mesh, ribbon);
}

} // namespace engine
