#pragma once

#include <glm/vec2.hpp>

namespace game
{

// Pulls a value towards a target, past it and back.
class Vector2Spring
{
public:
    Vector2Spring(glm::vec2 start, float strength, float damping)
        : Strength(strength), Damping(damping), TargetValue(start), _value(start)
    {
    }

    float Strength, Damping; // damping: the share of the speed left after a second
    glm::vec2 TargetValue;

    glm::vec2 Value() const { return _value; }
    glm::vec2 Velocity() const { return _velocity; }
    void SetValueImmediate(glm::vec2 value);
    void Update(float seconds);

private:
    glm::vec2 _value;
    glm::vec2 _velocity{0.f};
};

} // namespace game
