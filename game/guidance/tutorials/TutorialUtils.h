#pragma once

#include "engine/core/SceneObject.h"
#include "game/Framework.h"

namespace game::TutorialUtils
{

// Lays one rectangle exactly over another one, also when they are on different canvases.
void MatchPosition(SceneObject& object, const SceneObject* original);

// The point of the object's root canvas, in canvas units, and the object's size there.
struct PlaceOnCanvas
{
    glm::vec3 Point{0.f};
    glm::vec2 Size{0.f};
};
PlaceOnCanvas GetPlaceOnCanvas(const SceneObject& object);

// A window lies in front of the object's own window or screen: nobody can touch it.
bool IsBehindWindow(const SceneObject& object);

} // namespace game::TutorialUtils
