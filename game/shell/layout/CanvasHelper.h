#pragma once

#include "engine/ui/Canvas.h"
#include "game/Framework.h"

namespace game::CanvasHelper
{

// The position on the target canvas that appears at the same place on the screen as the source.
glm::vec3 TransformPosition(const SceneObject& source, const Canvas& target);
glm::vec3 TransformPosition(glm::vec3 position, const Canvas& source, const Canvas& target);

} // namespace game::CanvasHelper
