#pragma once

#include "engine/motion/Tween.h"
#include "framework/core/Engine.h"

namespace engine
{
class SceneObject;
}

namespace velk
{

// ---- Punches and shakes that add up with each other and with whatever else adds to the value -------------
// Beware: a clip that sets the same value wipes them out, and they are taken back all the same. Under a
// parent whose scale changes, take the local ones.
Tween BlendablePunchPosition(SceneObject& object, glm::vec3 punch, float duration, int vibrato = 10,
                             float elasticity = 1.f);
Tween BlendablePunchLocalPosition(SceneObject& object, glm::vec3 punch, float duration, int vibrato = 10,
                                  float elasticity = 1.f);
Tween BlendablePunchScale(SceneObject& object, glm::vec3 punch, float duration, int vibrato = 10,
                          float elasticity = 1.f);
Tween BlendableShakeLocalPosition(SceneObject& object, float duration, glm::vec3 strength, int vibrato = 10,
                                  float randomness = 90.f, bool fadeOut = true);

// ---- Flights that end exactly on the target, even when it moves. Once the target is gone they end where
// it was last.
Tween MoveTo(SceneObject& object, SceneObject& target, float duration);
Tween MoveTo(SceneObject& object, SceneObject& target, glm::vec3 targetPosLocalOffset, float duration);
// In an arc of height `amplitude`, at right angles to the way and to `forwardVector`. `rotate` turns the
// object along its path.
Tween MoveParabola(SceneObject& object, SceneObject& target, glm::vec3 targetPosLocalOffset,
                   glm::vec3 forwardVector, float amplitude, float duration, bool rotate = false);

// To the end value in the middle and back.
Func<float, float, float> ParabolaEase();

} // namespace velk
