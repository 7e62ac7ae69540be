#include "engine/motion/SplineRider.h"

#include <cmath>

#include <glm/ext/quaternion_trigonometric.hpp>

namespace engine
{

void SplineRider::Describe(TypeBuilder<SplineRider>& type)
{
    type.Base<Component>()
        .Field("speed", &SplineRider::Speed, Field::Main)
        .Field("position", &SplineRider::Position)
        .Field("onLap", &SplineRider::OnLap);
}

void SplineRider::OnEnable()
{
    Component::OnEnable();
    _spline = GetInParents<Spline>(true);
    if (_spline)
        Wake(*this);
}

bool SplineRider::Move(float seconds)
{
    if (!_spline)
        return false;
    const float length = _spline->Length();
    if (length <= 0.f)
        return true; // its nodes may not be set yet

    Position += Speed * seconds / length;
    const bool lapIsOver = Position >= 1.f;
    Position -= std::floor(Position);
    Place(*_spline, Position * length);
    if (lapIsOver)
        OnLap.Dispatch();
    return true;
}

void SplineRider::Place(Spline& spline, float distance)
{
    const Spline::Sample sample = spline.SampleAtDistance(distance);
    const glm::vec3 forward = sample.Rotation * glm::vec3(0.f, 0.f, 1.f);
    Owner().SetLocalPosition(sample.Location);
    Owner().SetLocalRotation(glm::angleAxis(std::atan2(forward.x, -forward.y), glm::vec3(0.f, 0.f, 1.f)));
}

} // namespace engine
