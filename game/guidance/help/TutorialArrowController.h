#pragma once

#include <glm/vec3.hpp>

#include "engine/core/SceneObject.h"
#include "game/Framework.h"

namespace game
{

enum class ArrowDirection
{
    ToDown = 0,
    ToUp = 1,
    ToLeft = 2,
    ToRight = 3,
    None = 4
};

// An arrow at the edge of an object, pointing at it.
class TutorialArrowController : public Component
{
public:
    static void Describe(TypeBuilder<TutorialArrowController>& type);

    void Initialize(SceneObject* targetObject, glm::vec3 scale, float offsetFromCenter,
                    ArrowDirection direction);
    void SetArrow();

private:
    bool _enabled = true; // it is placed as soon as it is initialised
    Ref<SceneObject> _targetObject;
    ArrowDirection _direction = ArrowDirection::ToDown;
    glm::vec3 _scale{1.f};
    float _offsetFromCenter = 0; // in the target's units
    glm::vec3 _startPosition{0.f};
};

} // namespace game
