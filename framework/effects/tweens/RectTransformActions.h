#pragma once

#include "engine/motion/ObjectTweens.h"
#include "framework/effects/tweens/ATweenObjectAction.h"

// Tween actions for positions and sizes on canvases.
namespace velk
{

struct RectTransformAnchorPosTweenAction
    : ASnappingTweenCallAction<SceneObject, glm::vec2, TweenAnchoredPosition>
{
};
struct RectTransformAnchorPosXTweenAction
    : ASnappingTweenAlongAction<SceneObject, Along::X, TweenAnchoredPosition>
{
};
struct RectTransformAnchorPosYTweenAction
    : ASnappingTweenAlongAction<SceneObject, Along::Y, TweenAnchoredPosition>
{
};
struct RectTransformAnchorMinTweenAction : ASnappingTweenCallAction<SceneObject, glm::vec2, TweenAnchorMin>
{
};
struct RectTransformAnchorMaxTweenAction : ASnappingTweenCallAction<SceneObject, glm::vec2, TweenAnchorMax>
{
};
struct RectTransformSizeDeltaTweenAction : ASnappingTweenCallAction<SceneObject, glm::vec2, TweenSizeDelta>
{
};
struct RectTransformPivotTweenAction : ATweenCallAction<SceneObject, glm::vec2, TweenPivot>
{
};
struct RectTransformPivotXTweenAction : ATweenAlongAction<SceneObject, Along::X, TweenPivot>
{
};
struct RectTransformPivotYTweenAction : ATweenAlongAction<SceneObject, Along::Y, TweenPivot>
{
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
