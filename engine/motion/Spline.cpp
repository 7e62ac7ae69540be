#include "engine/motion/Spline.h"

#include <algorithm>

#include "engine/base/Euler.h"

namespace engine
{
namespace
{

constexpr glm::vec3 TowardsViewer{0.f, 0.f, -1.f};

// The four points of a segment.
struct Bezier
{
    glm::vec3 A, B, C, D;
};

Bezier SegmentBetween(const Spline::Node& from, const Spline::Node& to)
{
    return {from.Position, from.Direction, 2.f * to.Position - to.Direction, to.Position};
}

} // namespace

void Spline::Node::Describe(TypeBuilder<Node>& type)
{
    type.Name("SplineNode").Field("position", &Node::Position).Field("direction", &Node::Direction);
}

void Spline::Describe(TypeBuilder<Spline>& type)
{
    type.Base<Component>().Property("nodes", &Spline::Nodes, &Spline::SetNodes, Field::Main);
}

void Spline::SetNodes(std::vector<Node> nodes)
{
    _nodes = std::move(nodes);
    Changed();
}

glm::vec3 Spline::PointAt(int segment, float t) const
{
    Bezier b = SegmentBetween(_nodes[size_t(segment)], _nodes[size_t(segment) + 1]);
    float u = 1.f - t;
    return u * u * u * b.A + 3.f * u * u * t * b.B + 3.f * u * t * t * b.C + t * t * t * b.D;
}

glm::vec3 Spline::TangentAt(int segment, float t) const
{
    Bezier b = SegmentBetween(_nodes[size_t(segment)], _nodes[size_t(segment) + 1]);
    float u = 1.f - t;
    glm::vec3 tangent = u * u * (b.B - b.A) + 2.f * u * t * (b.C - b.B) + t * t * (b.D - b.C);
    // A handle that is on its node gives no direction there, so the one just next to it is used.
    if (glm::dot(tangent, tangent) < 1e-10f)
        tangent = t < 0.5f ? PointAt(segment, t + 0.01f) - PointAt(segment, t)
                           : PointAt(segment, t) - PointAt(segment, t - 0.01f);
    return tangent;
}

void Spline::Measure() const
{
    if (!_distances.empty())
        return;
    _samples.clear();
    float distance = 0.f;
    const auto add = [&](int segment, float t) {
        const Sample sample{PointAt(segment, t), LookRotation(TangentAt(segment, t), TowardsViewer)};
        if (!_samples.empty())
            distance += glm::distance(_samples.back().Location, sample.Location);
        _distances.push_back(distance);
        _samples.push_back(sample);
    };
    if (SegmentCount() > 0)
        add(0, 0.f);
    else
        _distances.push_back(0.f);
    for (int segment = 0; segment < SegmentCount(); ++segment)
        for (int step = 1; step <= StepsPerSegment; ++step)
            add(segment, float(step) / StepsPerSegment);
}

float Spline::Length() const
{
    Measure();
    return _distances.back();
}

Spline::Sample Spline::SampleAtDistance(float distance) const
{
    if (_nodes.empty())
        return {};
    if (_nodes.size() == 1 || Length() <= 0.f)
        return {_nodes.front().Position};

    distance = std::clamp(distance, 0.f, Length());
    auto after = std::upper_bound(_distances.begin() + 1, _distances.end() - 1, distance);
    float from = *(after - 1), to = *after;
    const float fraction = to > from ? (distance - from) / (to - from) : 0.f;
    const Sample& before = _samples[size_t(after - _distances.begin()) - 1];
    const Sample& next = *(&before + 1);
    const glm::quat nearer = glm::dot(before.Rotation, next.Rotation) < 0 ? -next.Rotation : next.Rotation;
    return {glm::mix(before.Location, next.Location, fraction),
            glm::normalize(before.Rotation * (1 - fraction) + nearer * fraction)};
}

void Spline::Put(SceneObject& traveller, glm::vec3 location) const
{
    if (traveller.Parent() == &Owner())
        traveller.SetLocalPosition(location);
    else
        traveller.SetPosition(Owner().TransformPoint(location));
}

} // namespace engine
