#pragma once

#include "engine/core/SceneObject.h"
#include "engine/motion/Tween.h"

// Ready-made tweens of an object's position, size and rotation. Each has the object as its target, so that
// `Tween::KillOf(&object)` ends them all. Angles are in degrees.
namespace engine
{

enum class Along : uint8_t
{
    X,
    Y,
    Z
};

enum class RotateMode : uint8_t
{
    Fast,          // the shortest way
    FastBeyond360, // the numbers as they are: 720 turns twice
    WorldAxisAdd,  // adds the rotation, about the world's axes
    LocalAxisAdd   // adds the rotation, about its own axes
};

// Restricts a turn towards a point.
enum class AxisConstraint : uint8_t
{
    None = 0,
    X = 2,
    Y = 4,
    Z = 8,
    W = 16
};

Tween TweenMove(SceneObject& object, glm::vec3 end, float seconds); // in the world
Tween TweenMove(SceneObject& object, Along axis, float end, float seconds);
Tween TweenLocalMove(SceneObject& object, glm::vec3 end, float seconds);
Tween TweenLocalMove(SceneObject& object, Along axis, float end, float seconds);
Tween TweenScale(SceneObject& object, glm::vec3 end, float seconds);
Tween TweenScale(SceneObject& object, float end, float seconds); // all axes
Tween TweenScale(SceneObject& object, Along axis, float end, float seconds);
Tween TweenRotate(SceneObject& object, glm::vec3 degrees, float seconds, RotateMode mode = RotateMode::Fast);
Tween TweenRotate(SceneObject& object, glm::quat end, float seconds);
Tween TweenLocalRotate(SceneObject& object, glm::vec3 degrees, float seconds,
                       RotateMode mode = RotateMode::Fast);
Tween TweenLocalRotate(SceneObject& object, glm::quat end, float seconds);
Tween TweenLookAt(SceneObject& object, glm::vec3 point, float seconds,
                  AxisConstraint constraint = AxisConstraint::None, glm::vec3 up = {0.f, 1.f, 0.f});

Tween TweenJump(SceneObject& object, glm::vec3 end, float power, int jumps, float seconds);
Tween TweenLocalJump(SceneObject& object, glm::vec3 end, float power, int jumps, float seconds);

// These are local, and return to the start.
Tween TweenPunchPosition(SceneObject& object, glm::vec3 punch, float seconds, int vibrato = 10,
                         float elasticity = 1.f);
Tween TweenPunchRotation(SceneObject& object, glm::vec3 punch, float seconds, int vibrato = 10,
                         float elasticity = 1.f);
Tween TweenPunchScale(SceneObject& object, glm::vec3 punch, float seconds, int vibrato = 10,
                      float elasticity = 1.f);
Tween TweenShakePosition(SceneObject& object, float seconds, glm::vec3 strength = glm::vec3(3.f),
                         int vibrato = 10, float randomness = 90.f, bool fadeOut = true);
Tween TweenShakeRotation(SceneObject& object, float seconds, glm::vec3 strength = glm::vec3(3.f),
                         int vibrato = 10, float randomness = 90.f, bool fadeOut = true);
Tween TweenShakeScale(SceneObject& object, float seconds, glm::vec3 strength = glm::vec3(3.f),
                      int vibrato = 10, float randomness = 90.f, bool fadeOut = true);

// Blendable: they add to each other and to whatever else moves the object.
Tween TweenMoveBy(SceneObject& object, glm::vec3 offset, float seconds); // in the world
Tween TweenLocalMoveBy(SceneObject& object, glm::vec3 offset, float seconds);
Tween TweenScaleBy(SceneObject& object, glm::vec3 change, float seconds);
// The first rotates about the world's axes, the second about the object's own. `Fast` leaves out whole turns.
Tween TweenRotateBy(SceneObject& object, glm::vec3 degrees, float seconds,
                    RotateMode mode = RotateMode::FastBeyond360);
Tween TweenLocalRotateBy(SceneObject& object, glm::vec3 degrees, float seconds,
                         RotateMode mode = RotateMode::FastBeyond360);
Tween TweenPunchRotationBy(SceneObject& object, glm::vec3 punch, float seconds, int vibrato = 10,
                           float elasticity = 1.f);

// ---- Rectangles -----------------------------------------------------------------------------------
Tween TweenAnchoredPosition(SceneObject& object, glm::vec2 end, float seconds); // keeps z
Tween TweenAnchoredPosition(SceneObject& object, glm::vec3 end, float seconds);
Tween TweenAnchoredPosition(SceneObject& object, Along axis, float end, float seconds);
Tween TweenAnchorMin(SceneObject& object, glm::vec2 end, float seconds);
Tween TweenAnchorMax(SceneObject& object, glm::vec2 end, float seconds);
Tween TweenPivot(SceneObject& object, glm::vec2 end, float seconds);
Tween TweenPivot(SceneObject& object, Along axis, float end, float seconds);
Tween TweenSizeDelta(SceneObject& object, glm::vec2 end, float seconds);
Tween TweenSizeDelta(SceneObject& object, Along axis, float end, float seconds);
Tween TweenJumpAnchoredPosition(SceneObject& object, glm::vec2 end, float power, int jumps, float seconds);
Tween TweenPunchAnchoredPosition(SceneObject& object, glm::vec2 punch, float seconds, int vibrato = 10,
                                 float elasticity = 1.f);
Tween TweenShakeAnchoredPosition(SceneObject& object, float seconds, glm::vec2 strength = glm::vec2(3.f),
                                 int vibrato = 10, float randomness = 90.f, bool fadeOut = true);

} // namespace engine
