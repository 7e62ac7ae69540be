#pragma once

#include "engine/core/SceneObject.h"
#include "game/Framework.h"

namespace game::TutorialUtils
{

// Lays one rectangle exactly over another one, even if they are on different canvases.
void MatchPosition(SceneObject& object, const SceneObject* original);

// The object's position on its root canvas, in canvas units, and its size there.
struct CanvasPlacement
{
    glm::vec3 Point{0.f};
    glm::vec2 Size{0.f};
};

CanvasPlacement GetCanvasPlacement(const SceneObject& object);

// Whether a window lies in front of the object's own window or screen, so that it can't be touched.
bool IsBehindWindow(const SceneObject& object);

} // namespace game::TutorialUtils
