#pragma once

#include <glm/vec2.hpp>

#include "engine/core/Component.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Texture.h"
#include "game/Framework.h"

namespace game
{

// Pulls a value towards another one, past it and back.
class Vector2Spring
{
public:
    Vector2Spring(glm::vec2 start, float strength, float damping)
        : Strength(strength), Damping(damping), TargetValue(start), _value(start)
    {
    }

    float Strength, Damping; // what is left of the speed after a second
    glm::vec2 TargetValue;

    glm::vec2 Value() const { return _value; }
    glm::vec2 Velocity() const { return _velocity; }
    void SetValueImmediate(glm::vec2 value);
    void Update(float seconds);

private:
    glm::vec2 _value;
    glm::vec2 _velocity{0.f};
};

// Degrees from one direction round to another. It may pass through 0.
struct AngleRange
{
    static void Describe(TypeBuilder<AngleRange>& type);

    float From = 0, To = 0;

    bool Contains(float angle) const;
    static float To360Range(float angle);
};

// Who grows from nothing to its full size as it appears.
class IGrowsWhenShown
{
public:
    virtual ~IGrowsWhenShown() = default;
};

namespace TransformUtils
{

// Gives the object and its parents their full size where one of them has none or is still growing, so that it
// can be measured. True when something was changed; the actions undo it.
bool EnsureNonZeroScale(SceneObject& object, std::vector<Action<>>& revertActions);

} // namespace TransformUtils

namespace CanvasHelper
{

// Where something on one canvas has to stand to be seen at the same place on another.
glm::vec3 TransformPosition(const SceneObject& source, const Canvas& target);
glm::vec3 TransformPosition(glm::vec3 position, const Canvas& source, const Canvas& target);

} // namespace CanvasHelper

namespace Texture2DExtensions
{

// A copy of a run-time picture whose pixels can be read.
Ref<Texture> ToReadable(const Texture& texture);

} // namespace Texture2DExtensions

} // namespace game
