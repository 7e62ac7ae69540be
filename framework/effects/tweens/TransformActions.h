#pragma once

#include <optional>

#include "engine/motion/ObjectTweens.h"
#include "framework/effects/tweens/ATweenObjectAction.h"

// Tween actions for the position, size and rotation of scene objects. Angles are in degrees.
namespace velk
{

// ---- In the world: to a stored point, or to where another object is -----------------------------

enum class PositionTargetType
{
    Value,
    Transform
};

// Another object's position is read when the tween is created: a moving one isn't followed. Value is a point,
// or one of its coordinates.
template <class Value>
class AMoveTweenAction : public ASnappingTweenToAction<SceneObject, Value>
{
public:
    static void Describe(TypeBuilder<AMoveTweenAction>& type)
    {
        type.template Base<ASnappingTweenToAction<SceneObject, Value>>()
            .Field("towards", &AMoveTweenAction::_TargetType)
            .Field("target", &AMoveTweenAction::Target);
    }
    PositionTargetType _TargetType = PositionTargetType::Value;
    Ref<SceneObject> Target;

protected:
    // Empty if the other object is missing.
    std::optional<glm::vec3> GetEndValue() const
    {
        if (_TargetType == PositionTargetType::Value)
            return glm::vec3(this->EndValue);
        return Target ? std::optional(Target->Position()) : std::nullopt;
    }
};

struct TransformMoveTweenAction : AMoveTweenAction<glm::vec3>
{
    Tween GetTween(SceneObject& object) const override
    {
        const auto end = GetEndValue();
        return end ? TweenMove(object, *end, Duration).Snap(Snapping) : Tween();
    }
};

template <Along Axis>
struct AMoveAlongTweenAction : AMoveTweenAction<float>
{
    Tween GetTween(SceneObject& object) const override
    {
        const auto end = GetEndValue();
        return end ? TweenMove(object, Axis, (*end)[int(Axis)], Duration).Snap(Snapping) : Tween();
    }
};
struct TransformMoveXTweenAction : AMoveAlongTweenAction<Along::X>
{
};
struct TransformMoveYTweenAction : AMoveAlongTweenAction<Along::Y>
{
};
struct TransformMoveZTweenAction : AMoveAlongTweenAction<Along::Z>
{
};

struct TransformJumpTweenAction : AMoveTweenAction<glm::vec3>
{
    static void Describe(TypeBuilder<TransformJumpTweenAction>& type);
    float JumpPower = 0; // height
    int NumJumps = 0;

    Tween GetTween(SceneObject& object) const override
    {
        const auto end = GetEndValue();
        return end ? TweenJump(object, *end, JumpPower, NumJumps, Duration).Snap(Snapping) : Tween();
    }
};

// Turns the object until its front faces the point.
struct TransformLookAtTweenAction : AMoveTweenAction<glm::vec3>
{
    static void Describe(TypeBuilder<TransformLookAtTweenAction>& type);
    engine::AxisConstraint AxisConstraint = engine::AxisConstraint::None;
    glm::vec3 UpVector{0, 1, 0};

    Tween GetTween(SceneObject& object) const override
    {
        const auto point = GetEndValue();
        return point ? TweenLookAt(object, *point, Duration, AxisConstraint, UpVector) : Tween();
    }
};

// ---- In its parent ------------------------------------------------------------------------------

struct TransformLocalMoveTweenAction : ASnappingTweenCallAction<SceneObject, glm::vec3, TweenLocalMove>
{
};

struct TransformLocalMoveXTweenAction : ASnappingTweenAlongAction<SceneObject, Along::X, TweenLocalMove>
{
};
struct TransformLocalMoveYTweenAction : ASnappingTweenAlongAction<SceneObject, Along::Y, TweenLocalMove>
{
};
struct TransformLocalMoveZTweenAction : ASnappingTweenAlongAction<SceneObject, Along::Z, TweenLocalMove>
{
};

struct TransformLocalJumpTweenAction : ASnappingTweenToAction<SceneObject, glm::vec3>
{
    static void Describe(TypeBuilder<TransformLocalJumpTweenAction>& type);
    float JumpPower = 0;
    int NumJumps = 0;

    Tween GetTween(SceneObject& object) const override
    {
        return TweenLocalJump(object, EndValue, JumpPower, NumJumps, Duration).Snap(Snapping);
    }
};

struct TransformScaleTweenAction : ATweenCallAction<SceneObject, glm::vec3, TweenScale>
{
};

struct TransformScaleXTweenAction : ATweenAlongAction<SceneObject, Along::X, TweenScale>
{
};
struct TransformScaleYTweenAction : ATweenAlongAction<SceneObject, Along::Y, TweenScale>
{
};
struct TransformScaleZTweenAction : ATweenAlongAction<SceneObject, Along::Z, TweenScale>
{
};

// ---- Rotation -----------------------------------------------------------------------------------

class ARotateTweenAction : public ATweenToAction<SceneObject, glm::vec3>
{
public:
    static void Describe(TypeBuilder<ARotateTweenAction>& type);
    engine::RotateMode RotateMode = engine::RotateMode::Fast;
};

struct TransformRotateTweenAction : ARotateTweenAction
{
    Tween GetTween(SceneObject& object) const override
    {
        return TweenRotate(object, EndValue, Duration, RotateMode);
    }
};

struct TransformLocalRotateTweenAction : ARotateTweenAction
{
    Tween GetTween(SceneObject& object) const override
    {
        return TweenLocalRotate(object, EndValue, Duration, RotateMode);
    }
};

struct TransformRotateQuaternionTweenAction : ATweenCallAction<SceneObject, glm::quat, TweenRotate>
{
};
struct TransformLocalRotateQuaternionTweenAction : ATweenCallAction<SceneObject, glm::quat, TweenLocalRotate>
{
};

// ---- Punches and shakes -------------------------------------------------------------------------

struct TransformPunchPositionTweenAction : ATweenPunchAction<SceneObject>
{
    Tween GetTween(SceneObject& object) const override
    {
        return TweenPunchPosition(object, Punch, Duration, Vibrato, Elasticity).Snap(Snapping);
    }
};

struct TransformPunchRotationTweenAction : ATweenPunchAction<SceneObject>
{
    Tween GetTween(SceneObject& object) const override
    {
        return TweenPunchRotation(object, Punch, Duration, Vibrato, Elasticity);
    }
};

struct TransformPunchScaleTweenAction : ATweenPunchAction<SceneObject>
{
    Tween GetTween(SceneObject& object) const override
    {
        return TweenPunchScale(object, Punch, Duration, Vibrato, Elasticity);
    }
};

struct TransformShakePositionTweenAction : ATweenShakeAction<SceneObject>
{
    Tween GetTween(SceneObject& object) const override
    {
        return TweenShakePosition(object, Duration, Strength, Vibrato, Randomness, FadeOut).Snap(Snapping);
    }
};

struct TransformShakeRotationTweenAction : ATweenShakeAction<SceneObject>
{
    Tween GetTween(SceneObject& object) const override
    {
        return TweenShakeRotation(object, Duration, Strength, Vibrato, Randomness, FadeOut);
    }
};

struct TransformShakeScaleTweenAction : ATweenShakeAction<SceneObject, float>
{
    Tween GetTween(SceneObject& object) const override
    {
        return TweenShakeScale(object, Duration, glm::vec3(Strength), Vibrato, Randomness, FadeOut);
    }
};

// ---- By an amount, added to whatever else moves the object --------------------------------------

struct TransformBlendableMoveByTweenAction : ASnappingTweenCallAction<SceneObject, glm::vec3, TweenMoveBy>
{
};
struct TransformBlendableLocalMoveByTweenAction
    : ASnappingTweenCallAction<SceneObject, glm::vec3, TweenLocalMoveBy>
{
};

// The names of these three promise something else, but content relies on what they do.
struct TransformPathTweenAction : ASnappingTweenCallAction<SceneObject, glm::vec3, TweenLocalMoveBy>
{
};
struct TransformBlendableScaleByTweenAction
    : ASnappingTweenCallAction<SceneObject, glm::vec3, TweenLocalMoveBy>
{
};
struct TransformLocalPathTweenAction : ATweenCallAction<SceneObject, glm::vec3, TweenScaleBy>
{
};

struct TransformBlendableRotateByTweenAction : ARotateTweenAction
{
    Tween GetTween(SceneObject& object) const override
    {
        return TweenRotateBy(object, EndValue, Duration, RotateMode);
    }
};

struct TransformBlendableLocalRotateByTweenAction : ARotateTweenAction
{
    Tween GetTween(SceneObject& object) const override
    {
        return TweenLocalRotateBy(object, EndValue, Duration, RotateMode);
    }
};

} // namespace velk
