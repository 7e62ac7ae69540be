#include "game/shell/layout/Vector2Spring.h"

#include <cmath>

namespace game
{

void Vector2Spring::SetValueImmediate(glm::vec2 value)
{
    _value = TargetValue = value;
    _velocity = {};
}

void Vector2Spring::Update(float seconds)
{
    const glm::vec2 before = _velocity;
    _velocity = (before + (TargetValue - _value) * Strength * seconds) * std::pow(Damping, seconds);
    _value += (before + _velocity) / 2.f * seconds;
}

} // namespace game
