#pragma once

#include "engine/motion/Tween.h"
#include "framework/core/Engine.h"

namespace engine
{
class SceneObject;
}

namespace velk
{

// ---- Punches and shakes --------------------------------------------------------------------------
// They add up with each other and with all other changes to the value.
// Beware: an animation clip that sets the same value overwrites them, yet they are still subtracted at the
// end. Under a parent whose scale changes, use the local ones.
Tween BlendablePunchPosition(SceneObject& object, glm::vec3 punch, float duration, int vibrato = 10,
                             float elasticity = 1.f);
Tween BlendablePunchLocalPosition(SceneObject& object, glm::vec3 punch, float duration, int vibrato = 10,
                                  float elasticity = 1.f);
Tween BlendablePunchScale(SceneObject& object, glm::vec3 punch, float duration, int vibrato = 10,
                          float elasticity = 1.f);
Tween BlendableShakeLocalPosition(SceneObject& object, float duration, glm::vec3 strength, int vibrato = 10,
                                  float randomness = 90.f, bool fadeOut = true);

// ---- Flights -------------------------------------------------------------------------------------
// They end exactly on the target, even if it moves. If the target is destroyed, they end at its last
// position.
Tween MoveTo(SceneObject& object, SceneObject& target, float duration);
Tween MoveTo(SceneObject& object, SceneObject& target, glm::vec3 targetPosLocalOffset, float duration);
// Flies in an arc of height `amplitude`, perpendicular to the direct path and to `forwardVector`. `rotate`
// turns the object along its path.
Tween MoveParabola(SceneObject& object, SceneObject& target, glm::vec3 targetPosLocalOffset,
                   glm::vec3 forwardVector, float amplitude, float duration, bool rotate = false);

// Reaches the end value halfway, then returns. Only for tweens of one second.
Func<float, float, float> ParabolaEase();

} // namespace velk
