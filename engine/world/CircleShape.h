#pragma once

#include <glm/geometric.hpp>

#include "engine/core/Component.h"

namespace engine
{

// A circular outline, in the space of its object.
class CircleShape : public Component
{
public:
    static void Describe(TypeBuilder<CircleShape>& type)
    {
        type.Base<Component>()
            .Field("radius", &CircleShape::Radius, Field::Main)
            .Field("center", &CircleShape::Center);
    }

    float Radius = 0.5f;
    glm::vec2 Center{0.f};

    bool Contains(glm::vec3 world) const
    {
        return glm::distance(glm::vec2(Owner().InverseTransformPoint(world)), Center) <= Radius;
    }
};

} // namespace engine
