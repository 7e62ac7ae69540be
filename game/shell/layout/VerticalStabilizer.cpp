#include "game/shell/layout/VerticalStabilizer.h"

#include <algorithm>
#include <cmath>

namespace game
{

void VerticalStabilizer::Describe(TypeBuilder<VerticalStabilizer>& type)
{
    type.Base<Component>()
        .Field("weight", &VerticalStabilizer::Weight)
        .Field("limit", &VerticalStabilizer::YLimit);
}

void VerticalStabilizer::OnStart()
{
    Component::OnStart();
    _lastYPos = Owner().Position().y;
}

void VerticalStabilizer::OnFixedStep()
{
    glm::vec3 world = Owner().Position();
    world.y = _lastYPos; // whatever the parent did in this step
    Owner().SetPosition(world);
    glm::vec3 local = Owner().LocalPosition();
    local.y = std::clamp(std::lerp(local.y, 0.f, Weight), -YLimit, YLimit);
    local.z = 0;
    Owner().SetLocalPosition(local);
    _lastYPos = Owner().Position().y;
}

} // namespace game
