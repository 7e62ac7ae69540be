#include "game/shell/layout/CanvasHelper.h"

#include "engine/core/SceneObject.h"

namespace game
{

glm::vec3 CanvasHelper::TransformPosition(const SceneObject& source, const Canvas& target)
{
    const Canvas* canvas = Canvas::Of(source);
    return canvas ? TransformPosition(source.Position(), canvas->Root(), target) : source.Position();
}

glm::vec3 CanvasHelper::TransformPosition(glm::vec3 position, const Canvas& source, const Canvas& target)
{
    return target.Owner().TransformPoint(source.Owner().InverseTransformPoint(position));
}

} // namespace game
