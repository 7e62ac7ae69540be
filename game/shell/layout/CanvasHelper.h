#pragma once

#include "engine/ui/Canvas.h"
#include "game/Framework.h"

namespace game::CanvasHelper
{

// Where something on one canvas has to stand to be seen at the same place on another.
glm::vec3 TransformPosition(const SceneObject& source, const Canvas& target);
glm::vec3 TransformPosition(glm::vec3 position, const Canvas& source, const Canvas& target);

} // namespace game::CanvasHelper
