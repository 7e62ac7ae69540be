#include "framework/effects/tweens/TweenTypes.h"

#include "framework/effects/tweens/GraphicActions.h"
#include "framework/effects/tweens/RectTransformActions.h"
#include "framework/effects/tweens/TextActions.h"
#include "framework/effects/tweens/TransformActions.h"
#include "framework/effects/tweens/TweenAnimationController.h"
#include "framework/effects/tweens/TweenAnimationPreset.h"
#include "framework/effects/tweens/WorldActions.h"

namespace velk
{

// ---- Actions with fields of their own -----------------------------------------------------------

void TransformJumpTweenAction::Describe(TypeBuilder<TransformJumpTweenAction>& type)
{
    type.Base<AMoveTweenAction<glm::vec3>>()
        .Field("power", &TransformJumpTweenAction::JumpPower)
        .Field("jumps", &TransformJumpTweenAction::NumJumps);
}

void TransformLocalJumpTweenAction::Describe(TypeBuilder<TransformLocalJumpTweenAction>& type)
{
    type.Base<ASnappingTweenToAction<SceneObject, glm::vec3>>()
        .Field("power", &TransformLocalJumpTweenAction::JumpPower)
        .Field("jumps", &TransformLocalJumpTweenAction::NumJumps);
}

void RectTransformJumpAnchorPosTweenAction::Describe(TypeBuilder<RectTransformJumpAnchorPosTweenAction>& type)
{
    type.Base<ASnappingTweenToAction<SceneObject, glm::vec2>>()
        .Field("power", &RectTransformJumpAnchorPosTweenAction::JumpPower)
        .Field("jumps", &RectTransformJumpAnchorPosTweenAction::NumJumps);
}

void TransformLookAtTweenAction::Describe(TypeBuilder<TransformLookAtTweenAction>& type)
{
    type.Base<AMoveTweenAction<glm::vec3>>()
        .Field("axis", &TransformLookAtTweenAction::AxisConstraint)
        .Field("up", &TransformLookAtTweenAction::UpVector);
}

void ARotateTweenAction::Describe(TypeBuilder<ARotateTweenAction>& type)
{
    type.Base<ATweenToAction<SceneObject, glm::vec3>>().Field("mode", &ARotateTweenAction::RotateMode);
}

void RendererTextureOffsetTweenAction::Describe(TypeBuilder<RendererTextureOffsetTweenAction>& type)
{
    type.Base<ATweenToAction<Graphic, glm::vec2>>().Field(
        "shared", &RendererTextureOffsetTweenAction::UseSharedMaterial);
}

void LineRendererColorTweenAction::Describe(TypeBuilder<LineRendererColorTweenAction>& type)
{
    type.Base<ATweenObjectAction<LineRenderer>>()
        .Field("startFrom", &LineRendererColorTweenAction::StartColorA)
        .Field("endFrom", &LineRendererColorTweenAction::StartColorB)
        .Field("startTo", &LineRendererColorTweenAction::EndColorA)
        .Field("endTo", &LineRendererColorTweenAction::EndColorB);
}

void TrailRendererResizeTweenAction::Describe(TypeBuilder<TrailRendererResizeTweenAction>& type)
{
    type.Base<ATweenObjectAction<TrailRenderer>>()
        .Field("startWidth", &TrailRendererResizeTweenAction::ToStartWidth)
        .Field("endWidth", &TrailRendererResizeTweenAction::ToEndWidth);
}

// ---- Types that data may name -------------------------------------------------------------------

void RegisterTweenTypes(TypeRegistry& types)
{
    types.Module("framework.effects")
        .Add<TweenAnimationController, TweenAnimationPreset>()
        .Add<TweenSequenceSegment, TweenPresetSequenceSegment, SubSequenceTweenSequenceSegment>()
        .Add<ContextTweenSequenceSegment, ContextTweenPresetSequenceSegment>()
        .Add<ContextSubSequenceTweenSequenceSegment, IntervalTweenSequenceSegment>()
        .Add<CallbackTweenSequenceSegment, StatePresetTweenSequenceSegment>()
        // positions, sizes and rotations
        .Add<TransformMoveTweenAction, TransformMoveXTweenAction, TransformMoveYTweenAction>()
        .Add<TransformMoveZTweenAction, TransformLocalMoveTweenAction, TransformLocalMoveXTweenAction>()
        .Add<TransformLocalMoveYTweenAction, TransformLocalMoveZTweenAction, TransformScaleTweenAction>()
        .Add<TransformScaleXTweenAction, TransformScaleYTweenAction, TransformScaleZTweenAction>()
        .Add<TransformJumpTweenAction, TransformLocalJumpTweenAction, TransformLookAtTweenAction>()
        .Add<TransformRotateTweenAction, TransformRotateQuaternionTweenAction>()
        .Add<TransformLocalRotateTweenAction, TransformLocalRotateQuaternionTweenAction>()
        .Add<TransformPunchPositionTweenAction, TransformPunchRotationTweenAction>()
        .Add<TransformPunchScaleTweenAction, TransformShakePositionTweenAction>()
        .Add<TransformShakeRotationTweenAction, TransformShakeScaleTweenAction>()
        .Add<TransformBlendableMoveByTweenAction, TransformBlendableLocalMoveByTweenAction>()
        .Add<TransformBlendableRotateByTweenAction, TransformBlendableLocalRotateByTweenAction>()
        .Add<TransformBlendableScaleByTweenAction, TransformPathTweenAction, TransformLocalPathTweenAction>()
        // on canvases
        .Add<RectTransformAnchorPosTweenAction, RectTransformAnchorPosXTweenAction>()
        .Add<RectTransformAnchorPosYTweenAction, RectTransformAnchorMinTweenAction>()
        .Add<RectTransformAnchorMaxTweenAction, RectTransformJumpAnchorPosTweenAction>()
        .Add<RectTransformPivotTweenAction, RectTransformPivotXTweenAction, RectTransformPivotYTweenAction>()
        .Add<RectTransformPunchAnchorPosTweenAction, RectTransformShakeAnchorPosTweenAction>()
        .Add<RectTransformSizeDeltaTweenAction, LayoutElementFlexibleSizeTweenAction>()
        .Add<LayoutElementMinSizeTweenAction, LayoutElementPreferredSizeTweenAction>()
        .Add<ScrollRectNormalizedPosTweenAction, ScrollRectHorizontalNormalizedPosTweenAction>()
        .Add<ScrollRectVerticalNormalizedPosTweenAction, SliderValueTweenAction>()
        // pictures
        .Add<CanvasGroupFadeTweenAction, GraphicFadeTweenAction, GraphicColorTweenAction>()
        .Add<GraphicBlendableColorTweenAction, ImageFadeTweenAction, ImageFillAmountTweenAction>()
        .Add<ImageGradientColorTweenAction, ImageColorTweenAction, ImageBlendableColorTweenAction>()
        .Add<ImageSpriteSheetTweenAction, SpriteRendererColorTweenAction, SpriteRendererFadeTweenAction>()
        .Add<SpriteRendererGradientColorTweenAction, SpriteRendererBlendableColorTweenAction>()
        .Add<SpriteRendererSpriteSheetTweenAction, RendererTextureOffsetTweenAction>()
        // texts
        .Add<TextColorTweenAction, TextFadeTweenAction, TextBlendableColorTweenAction, TextTextTweenAction>()
        .Add<SdfTextColorTweenAction, SdfTextFaceColorTweenAction, SdfTextGlowColorTweenAction>()
        .Add<SdfTextOutlineColorTweenAction, SdfTextFaceFadeTweenAction, SdfTextFadeTweenAction>()
        .Add<SdfTextFontSizeTweenAction, SdfTextScaleTweenAction, SdfTextTextTweenAction>()
        .Add<SdfTextMaxVisibleCharactersTweenAction>()
        // cameras, lights, lines
        .Add<CameraAspectTweenAction, CameraFarClipPlaneTweenAction, CameraFieldOfViewTweenAction>()
        .Add<CameraNearClipPlaneTweenAction, CameraOrthoSizeTweenAction, CameraColorTweenAction>()
        .Add<CameraPixelRectTweenAction, CameraRectTweenAction, CameraShakePositionTweenAction>()
        .Add<CameraShakeRotationTweenAction, LightColorTweenAction, LightBlendableColorTweenAction>()
        .Add<LightIntensityTweenAction, LightShadowStrengthTweenAction, LineRendererColorTweenAction>()
        .Add<TrailRendererResizeTweenAction, TrailRendererTimeTweenAction>();
}

} // namespace velk
