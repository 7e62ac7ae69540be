#include "game/guidance/help/TutorialArrowController.h"

namespace game
{

void TutorialArrowController::Describe(TypeBuilder<TutorialArrowController>& type)
{
    using Self = TutorialArrowController;
    type.Base<Component>()
        .Field("placed", &Self::_enabled)
        .Field("target", &Self::_targetObject)
        .Field("direction", &Self::_direction)
        .Field("scale", &Self::_scale)
        .Field("offset", &Self::_offsetFromCenter);
}

void TutorialArrowController::Initialize(SceneObject* targetObject, glm::vec3 scale, float offsetFromCenter,
                                         ArrowDirection direction)
{
    _targetObject = targetObject;
    _scale = scale;
    _offsetFromCenter = offsetFromCenter;
    _direction = direction;
    _startPosition = Owner().LocalPosition();
    if (_enabled)
        SetArrow();
}

void TutorialArrowController::SetArrow()
{
    SceneObject& arrow = Owner();
    if (_targetObject && arrow.Parent() != _targetObject.Get())
    {
        arrow.SetParent(_targetObject);
        arrow.SetAsLastSibling();
        _startPosition = arrow.LocalPosition();
    }
    glm::vec3 position = _startPosition;
    float angle = 0;
    switch (_direction)
    {
    case ArrowDirection::ToDown:
        position.y += _offsetFromCenter;
        break;
    case ArrowDirection::ToUp:
        position.y -= _offsetFromCenter;
        angle = 180;
        break;
    case ArrowDirection::ToLeft:
        position.x += _offsetFromCenter;
        angle = -90;
        break;
    case ArrowDirection::ToRight:
        position.x -= _offsetFromCenter;
        angle = 90;
        break;
    case ArrowDirection::None:
        break;
    default:
        throw ArgumentOutOfRange("Direction");
    }
    arrow.SetActive(_direction != ArrowDirection::None);
    arrow.SetLocalPosition(position);
    arrow.SetLocalEuler({0, 0, angle});
    arrow.SetLocalScale(glm::vec3(_scale.x, -_scale.y, _scale.z)); // its picture points up
}

} // namespace game
