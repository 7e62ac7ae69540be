#include "game/shell/layout/SmoothDamper.h"

#include "engine/core/Time.h"
#include "framework/data/remote/RemoteConfigFetcher.h"

namespace game
{

void SmoothDamper::Describe(TypeBuilder<SmoothDamper>& type)
{
    type.Base<Component>().Field("follower", &SmoothDamper::_follower, Field::Main);
}

void SmoothDamper::OnCreate()
{
    Component::OnCreate();
    RemoteConfigFetcher::GetValueInto("drag_damping", this, &SmoothDamper::_smoothTime);
}

void SmoothDamper::OnEnable()
{
    Component::OnEnable();
    _springValue = Owner().Position();
    _currentVelocity = {};
}

void SmoothDamper::OnFrame()
{
    const glm::vec2 goal = Owner().Position();
    for (int axis = 0; axis < 2; ++axis)
        _springValue[axis] = SmoothDamp(_springValue[axis], goal[axis], _currentVelocity[axis], _smoothTime,
                                        Time::DeltaTime());
    glm::vec3 local = Owner().InverseTransformPoint(glm::vec3(_springValue, 0));
    local.z = 0;
    _follower->SetLocalPosition(local);
}

float SmoothDamp(float current, float target, float& velocity, float smoothTime, float deltaTime)
{
    if (deltaTime <= 0)
        return current;
    const float omega = 2 / std::max(smoothTime, 0.0001f);
    const float x = omega * deltaTime;
    const float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
    const float change = current - target;
    const float step = (velocity + omega * change) * deltaTime;
    const float next = target + (change + step) * decay;
    if ((target > current) == (next > target)) // beyond the target
    {
        velocity = 0;
        return target;
    }
    velocity = (velocity - omega * step) * decay;
    return next;
}

} // namespace game
