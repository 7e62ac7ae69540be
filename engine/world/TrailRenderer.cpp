#include "engine/world/TrailRenderer.h"

#include <algorithm>
#include <cmath>

#include <glm/geometric.hpp>

#include "engine/world/Ribbon.h"

namespace engine
{
namespace
{

constexpr float DrawingInDuration = 0.25f; // seconds
constexpr double MaxPieceDuration = 0.15;  // seconds; in a longer one the speed may have changed
constexpr float StraightSine = 0.04f;      // of the largest angle that counts as straight
constexpr int MaxCurvePieces = 4;          // between two points
constexpr float CornerTolerance = 3;       // pixels by which the path may leave its direction

bool IsStraight(glm::vec3 from, glm::vec3 middle, glm::vec3 to)
{
    const glm::vec2 first(middle - from), second(to - middle);
    const float across = first.x * second.y - first.y * second.x;
    return glm::dot(first, second) >= 0.f &&
           across * across <= StraightSine * StraightSine * glm::dot(first, first) * glm::dot(second, second);
}

} // namespace

void TrailRenderer::Describe(TypeBuilder<TrailRenderer>& type)
{
    type.Base<Graphic>()
        .Field("colors", &TrailRenderer::_colors, Field::Main)
        .Property("emitting", &TrailRenderer::IsEmitting, &TrailRenderer::SetEmitting)
        .Field("time", &TrailRenderer::_time)
        .Field("startWidth", &TrailRenderer::_startWidth)
        .Field("endWidth", &TrailRenderer::_endWidth);
}

void TrailRenderer::SetEmitting(bool emitting)
{
    _emitting = emitting;
    if (OwnerOrNull())
        Wake(*this);
}

void TrailRenderer::Clear()
{
    _points.clear();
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
    Clear();
}

bool TrailRenderer::Move(float seconds)
{
    const bool wasVisible = !_points.empty();
    _now += double(seconds);
    _reach = _emitting ? _time : std::max(0.f, _reach - seconds * _time / DrawingInDuration);
    if (_reach <= 0.f)
        _points.clear();
    else
    {
        const Point here{Owner().Position(), _now};
        const size_t count = _points.size();
        const bool extendsLastPiece =
            count > 1 && _now - _points[count - 2].Time < MaxPieceDuration &&
            IsStraight(_points[count - 2].Position, _points.back().Position, here.Position);
        if (extendsLastPiece)
            _points.back() = here;
        else
            _points.push_back(here);
        // The oldest point stays as long as part of the path after it is shown.
        const auto isShown = [this](const Point& point) { return point.Time > _now - double(_reach); };
        const auto shown = std::ranges::find_if(_points, isShown);
        if (shown - _points.begin() > 1)
            _points.erase(_points.begin(), shown - 1);
    }
    if (wasVisible || !_points.empty())
        MarkVerticesDirty();
    return _emitting || !_points.empty();
}

// A point on the smooth path through four points, between the two in the middle. At each of them it has the
// speed that the object had there.
TrailRenderer::Point TrailRenderer::PointOnCurve(const Point (&points)[4], float fraction)
{
    const auto speedAt = [&](int i) {
        const double seconds = points[i + 1].Time - points[i - 1].Time;
        return seconds > 0 ? (points[i + 1].Position - points[i - 1].Position) / float(seconds)
                           : glm::vec3(0.f);
    };
    const double seconds = points[2].Time - points[1].Time;
    const glm::vec3 chord = points[2].Position - points[1].Position;
    const glm::vec3 in = speedAt(1) * float(seconds), out = speedAt(2) * float(seconds);
    const glm::vec3 bend = 3.f * chord - 2.f * in - out + fraction * (in + out - 2.f * chord);
    return {points[1].Position + fraction * (in + fraction * bend),
            points[1].Time + seconds * double(fraction)};
}

TrailRenderer::Point TrailRenderer::OldestShown() const
{
    const Point& first = _points[0];
    const Point& second = _points[1];
    const double since = _now - double(_reach);
    if (first.Time >= since || second.Time <= first.Time)
        return first;
    const double fraction = std::min((since - first.Time) / (second.Time - first.Time), 1.0);
    return {glm::mix(first.Position, second.Position, float(fraction)), since};
}

void TrailRenderer::Fill(MeshBuffer& mesh)
{
    const size_t count = _points.size();
    if (count < 2)
        return;
    static std::vector<RibbonPoint> ribbon;
    ribbon.clear();
    const glm::mat4 toLocal = Owner().WorldToLocal();
    const auto add = [&](const Point& point) {
        const float fraction = std::clamp(float(_now - point.Time) / _reach, 0.f, 1.f);
        ribbon.push_back({glm::vec3(toLocal * glm::vec4(point.Position, 1.f)),
                          std::lerp(_startWidth, _endWidth, fraction),
                          _colors.Evaluate(fraction) * GetColor()});
    };
    // How far the path leaves its direction within the shorter piece.
    const auto cornerAt = [&](glm::vec3 before, glm::vec3 middle, glm::vec3 after) {
        if (IsStraight(before, middle, after))
            return 0.f;
        const glm::vec3 first = middle - before, second = after - middle;
        const float shorter = std::min(glm::length(first), glm::length(second));
        return glm::length(toLocal *
                           glm::vec4(shorter * (glm::normalize(second) - glm::normalize(first)), 0.f));
    };
    Point from = OldestShown();
    for (size_t i = 1; i < count; ++i)
    {
        const Point points[] = {_points[i > 1 ? i - 2 : 0], from, _points[i],
                                _points[std::min(i + 1, count - 1)]};
        add(from);
        const float corner = std::max(cornerAt(points[0].Position, points[1].Position, points[2].Position),
                                      cornerAt(points[1].Position, points[2].Position, points[3].Position));
        // Pieces of half the length leave a quarter of the corner.
        const int pieces = std::min(int(std::ceil(std::sqrt(corner / CornerTolerance))), MaxCurvePieces);
        for (int piece = 1; piece < pieces; ++piece)
            add(PointOnCurve(points, float(piece) / float(pieces)));
        from = _points[i];
    }
    add(from);
    AddRibbon(mesh, ribbon, RibbonEdges::Soft);
}

} // namespace engine
