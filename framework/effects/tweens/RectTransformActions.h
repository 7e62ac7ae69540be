#pragma once

#include "engine/motion/ObjectTweens.h"
#include "framework/effects/tweens/ATweenObjectAction.h"

// Places and sizes on canvases.
namespace velk
{

struct RectTransformAnchorPosTweenAction : ASnappingTweenToAction<SceneObject, glm::vec2>
{
    Tween GetTween(SceneObject& object) const override
    {
        return TweenAnchoredPosition(object, EndValue, Duration).Snap(Snapping);
    }
};

struct RectTransformAnchorPosXTweenAction : ASnappingTweenToAction<SceneObject>
{
    Tween GetTween(SceneObject& object) const override
    {
        return TweenAnchoredPosition(object, Along::X, EndValue, Duration).Snap(Snapping);
    }
};

struct RectTransformAnchorPosYTweenAction : ASnappingTweenToAction<SceneObject>
{
    Tween GetTween(SceneObject& object) const override
    {
        return TweenAnchoredPosition(object, Along::Y, EndValue, Duration).Snap(Snapping);
    }
};

struct RectTransformAnchorMinTweenAction : ASnappingTweenToAction<SceneObject, glm::vec2>
{
    Tween GetTween(SceneObject& object) const override
    {
        return TweenAnchorMin(object, EndValue, Duration).Snap(Snapping);
    }
};

struct RectTransformAnchorMaxTweenAction : ASnappingTweenToAction<SceneObject, glm::vec2>
{
    Tween GetTween(SceneObject& object) const override
    {
        return TweenAnchorMax(object, EndValue, Duration).Snap(Snapping);
    }
};

struct RectTransformSizeDeltaTweenAction : ASnappingTweenToAction<SceneObject, glm::vec2>
{
    Tween GetTween(SceneObject& object) const override
    {
        return TweenSizeDelta(object, EndValue, Duration).Snap(Snapping);
    }
};

struct RectTransformPivotTweenAction : ATweenToAction<SceneObject, glm::vec2>
{
    Tween GetTween(SceneObject& object) const override { return TweenPivot(object, EndValue, Duration); }
};

struct RectTransformPivotXTweenAction : ATweenToAction<SceneObject>
{
    Tween GetTween(SceneObject& object) const override
    {
        return TweenPivot(object, Along::X, EndValue, Duration);
    }
};

struct RectTransformPivotYTweenAction : ATweenToAction<SceneObject>
{
    Tween GetTween(SceneObject& object) const override
    {
        return TweenPivot(object, Along::Y, EndValue, Duration);
    }
};

struct RectTransformJumpAnchorPosTweenAction : ASnappingTweenToAction<SceneObject, glm::vec2>
{
    static void Describe(TypeBuilder<RectTransformJumpAnchorPosTweenAction>& type);
    float JumpPower = 0; // height
    int NumJumps = 0;

    Tween GetTween(SceneObject& object) const override
    {
        return TweenJumpAnchoredPosition(object, EndValue, JumpPower, NumJumps, Duration).Snap(Snapping);
    }
};

struct RectTransformPunchAnchorPosTweenAction : ATweenPunchAction<SceneObject, glm::vec2>
{
    Tween GetTween(SceneObject& object) const override
    {
        return TweenPunchAnchoredPosition(object, Punch, Duration, Vibrato, Elasticity).Snap(Snapping);
    }
};

struct RectTransformShakeAnchorPosTweenAction : ATweenShakeAction<SceneObject, float>
{
    Tween GetTween(SceneObject& object) const override
    {
        return TweenShakeAnchoredPosition(object, Duration, glm::vec2(Strength), Vibrato, Randomness, FadeOut)
            .Snap(Snapping);
    }
};

} // namespace velk
