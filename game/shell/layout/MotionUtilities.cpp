#include "game/shell/layout/MotionUtilities.h"

#include <cmath>

#include "engine/ui/Material.h"

namespace game
{
namespace
{

bool HasZero(glm::vec3 scale)
{
    return scale.x == 0 || scale.y == 0 || scale.z == 0;
}

} // namespace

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

void AngleRange::Describe(TypeBuilder<AngleRange>& type)
{
    type.Field("from", &AngleRange::From).Field("to", &AngleRange::To);
}

float AngleRange::To360Range(float angle)
{
    const float turned = std::fmod(angle, 360.f);
    return turned < 0 ? turned + 360 : turned;
}

bool AngleRange::Contains(float angle) const
{
    const float from = To360Range(From), at = To360Range(angle);
    float to = To360Range(To);
    if (to >= from)
        return from <= at && at <= to;
    return at >= from || at <= to;
}

bool TransformUtils::EnsureNonZeroScale(SceneObject& object, std::vector<Action<>>& revertActions)
{
    for (SceneObject* visited = &object;
         visited && (HasZero(visited->LossyScale()) || visited->GetInParents<IGrowsWhenShown>(true));
         visited = visited->Parent())
    {
        const glm::vec3 scale = visited->LocalScale();
        if (!HasZero(scale) && !visited->Get<IGrowsWhenShown>())
            continue;
        visited->SetLocalScale(1);
        revertActions.push_back({visited, [visited, scale]
                                 {
                                     visited->SetLocalScale(scale);
                                 }});
    }
    return !revertActions.empty();
}

glm::vec3 CanvasHelper::TransformPosition(const SceneObject& source, const Canvas& target)
{
    const Canvas* canvas = Canvas::Of(source);
    return canvas ? TransformPosition(source.Position(), canvas->Root(), target) : source.Position();
}

glm::vec3 CanvasHelper::TransformPosition(glm::vec3 position, const Canvas& source, const Canvas& target)
{
    return target.Owner().TransformPoint(source.Owner().InverseTransformPoint(position));
}

Ref<Texture> Texture2DExtensions::ToReadable(const Texture& texture)
{
    Ref<Texture> copy = Texture::Temporary(texture.Size(), 0);
    Blit(&texture, copy);
    return copy;
}

} // namespace game
