#include "engine/world/TrailRenderer.h"

#include <algorithm>
#include <cmath>

#include "engine/world/Ribbon.h"

namespace engine
{

void TrailRenderer::Describe(TypeBuilder<TrailRenderer>& type)
{
    type.Base<Graphic>()
        .Field("colors", &TrailRenderer::_colors, Field::Main)
        .Property("emitting", &TrailRenderer::IsEmitting, &TrailRenderer::SetEmitting)
        .Field("time", &TrailRenderer::_time)
        .Field("startWidth", &TrailRenderer::_startWidth)
        .Field("endWidth", &TrailRenderer::_endWidth)
        .Field("step", &TrailRenderer::_step);
}

void TrailRenderer::SetEmitting(bool emitting)
{
    _beginsAnew |= emitting && !_emitting;
    _emitting = emitting;
    if (OwnerOrNull())
        Wake(*this);
}

void TrailRenderer::Clear()
{
    _points.clear();
    _beginsAnew = true;
    MarkVerticesDirty();
}

void TrailRenderer::SetWidths(float start, float end)
{
    _startWidth = start;
    _endWidth = end;
    MarkVerticesDirty();
}

void TrailRenderer::SetColors(Gradient colors)
{
    _colors = std::move(colors);
    MarkVerticesDirty();
}

void TrailRenderer::OnEnable()
{
    Graphic::OnEnable();
    Wake(*this);
}

void TrailRenderer::OnDisable()
{
    Graphic::OnDisable();
    _points.clear();
    _beginsAnew = true;
}

bool TrailRenderer::Move(float seconds)
{
    size_t before = _points.size();
    for (Point& point : _points)
        point.Age += seconds;
    std::erase_if(_points, [this](const Point& point) { return point.Age > _time; });

    if (_emitting)
    {
        glm::vec3 here = Owner().Position();
        float scale = std::max(1e-6f, std::abs(Owner().LossyScale().x));
        bool isFar = _points.empty() || glm::distance(_points.back().Position, here) >= _step * scale;
        if (isFar || _beginsAnew)
            _points.push_back({here, 0.f, std::exchange(_beginsAnew, false)});
    }
    if (before > 0 || !_points.empty())
        MarkVerticesDirty();
    return _emitting || !_points.empty();
}

void TrailRenderer::Fill(MeshBuffer& mesh)
{
    glm::mat4 toLocal = Owner().WorldToLocal();
    std::vector<RibbonPoint> ribbon;
    auto add = [&](glm::vec3 position, float age)
    {
        float part = _time > 0.f ? std::min(1.f, age / _time) : 1.f;
        ribbon.push_back({glm::vec3(toLocal * glm::vec4(position, 1.f)),
                          std::lerp(_startWidth, _endWidth, part), _colors.Evaluate(part) * GetColor()});
    };
    for (const Point& point : _points)
    {
        if (point.IsFirst)
        {
            AddRibbon(mesh, ribbon);
            ribbon.clear();
        }
        add(point.Position, point.Age);
    }
    if (_emitting && !_beginsAnew && !_points.empty())
        add(Owner().Position(), 0.f);
    AddRibbon(mesh, ribbon);
}

} // namespace engine
