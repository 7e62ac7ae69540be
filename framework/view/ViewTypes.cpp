#include "framework/view/ViewTypes.h"

#include "engine/core/Runtime.h"
#include "framework/view/behaviours/ParentViewBehaviour.h"
#include "framework/view/behaviours/SingleButtonViewBehaviour.h"
#include "framework/view/behaviours/ViewIdentifier.h"
#include "framework/view/boot/LoaderDisplay.h"
#include "framework/view/components/ViewComponentBehaviours.h"
#include "framework/view/lists/RectButton.h"
#include "framework/view/localization/LocalizationParams.h"
#include "framework/view/localization/LocalizationUniversalTranslation.h"
#include "framework/view/notifications/FadingNotificationController.h"
#include "framework/view/notifications/InGameNotificationManager.h"
#include "framework/view/paint/PaintAnim.h"
#include "framework/view/paint/Silhouette.h"
#include "framework/view/progress/BasicProgressBarController.h"
#include "framework/view/progress/ProgressBarDecorators.h"
#include "framework/view/screen/ChangeScreenButton.h"
#include "framework/view/screen/FadeTransitions.h"
#include "framework/view/screen/GlobalCamera.h"
#include "framework/view/screen/LowMemoryDetectionForPreload.h"
#include "framework/view/screen/PauseManager.h"
#include "framework/view/screen/SafeAreaController.h"
#include "framework/view/screen/ScreenManager.h"
#include "framework/view/screen/ScreenRoots.h"
#include "framework/view/screen/SwipeTransitions.h"
#include "framework/view/screen/TransitionManager.h"
#include "framework/view/state/StateBehaviours.h"
#include "framework/view/state/StateValuePresets.h"
#include "framework/view/toggles/ToggleList.h"
#include "framework/view/toggles/ToggleObserverButton.h"
#include "framework/view/toggles/ToggleState.h"
#include "framework/view/toggles/Toggles.h"
#include "framework/view/utils/FrameRateAnimatedToggleDisplay.h"
#include "framework/view/utils/FrameRateSetter.h"
#include "framework/view/window/WindowBlurredBackground.h"
#include "framework/view/window/WindowManager.h"
#include "framework/view/window/animation/TweenAnimations.h"
#include "framework/view/window/animation/WindowAnimationPresetsController.h"
#include "framework/view/window/animation/WindowAnimationSegments.h"
#include "framework/view/window/confirmation/ConfirmationWindowController.h"
#include "framework/view/window/utils/CloseWindowButton.h"
#include "framework/view/window/utils/MoveCanvasToWindowCamera.h"
#include "framework/view/window/utils/OpenWindowButton.h"
#include "framework/view/window/utils/QuitGameButton.h"

namespace velk
{

void RegisterViewTypes(TypeRegistry& types)
{
    Runtime::OnRuntimeStart(&FrameRateSetter::ApplySavedValue);
    types.Module("framework.view")
        .Add<EventBehaviour, ParentViewBehaviour, SingleButtonViewBehaviour>()
        .Add<ViewIdentifier, ViewStateNotifier>()
        // boot
        .Add<GameLoader, SceneLoadList, LoaderDisplay, LoaderDisplaySliced>()
        // screens
        .Add<ScreenManager, BaseScreenController, LowMemoryDetectionForPreload>()
        .Add<ScreenRootCanvasBehaviour, ScreenRootDeactivateBehaviour, ScreenRootDisableBehaviour>()
        .Add<ScreenRootBehaviour, ScreenRootParentBehaviour, ChangeScreenButton, PauseManager>()
        .Add<TransitionManager, FadeOutTransition, ScreenshotFadeOut>()
        .Add<SwipeTransition, ScreenshotSwipeTransition>()
        .Add<ImageSwipeTransitionController, CameraSwipeTransitionController, CameraCutout>()
        .Add<SafeAreaController, GlobalCamera, GlobalCameraLayerBehaviour, GlobalCameraLinkToCanvas>()
        .Add<GlobalCameraOverride, TopUIPositionTranslator, ViewCameraPositionTranslator>()
        .Add<ARegisterOverlay, GlobalCameraRegisterOverlay, WindowCamerasRegisterOverlay>()
        // paint
        .Add<PaintMaterialsManager, PaintAnim, LinkedPaintAnim, Silhouette>()
        // windows
        .Add<WindowManager, WindowDefinition, WindowPositionTranslator, BaseWindowController>()
        .Add<BoolReturnValue, IntReturnValue, StringReturnValue>()
        .Add<CloseWindowButton, OpenWindowButton, QuitGameButton, MoveCanvasToWindowCamera>()
        .Add<WindowBlurredBackground, ConfirmationWindowController, ConfirmationWindowSetup>()
        .Add<WindowAnimationPresetsController, TweenWindowAnimationPreset>()
        .Add<WindowAnimationController, WindowAnimationBridge, WindowTweenSegments>()
        .Add<ATweenAnimation, TweenScaleAnimation, TweenTranslateAnimation, TweenAnchoredPos3DAnimation>()
        .Add<TweenRotateAnimation, TweenCanvasGroupAnimation, TweenGraphicAlphaAnimation>()
        // notifications
        .Add<InGameNotificationManager, InGameNotificationView, FadingNotificationController>()
        // states
        .Add<StatePresetBehaviour, MultiStateSceneObjectBehaviour, MultiStatePresetBehaviour>()
        .Add<AnimatorPlayPreset, BehaviourEnabledPreset, CanvasGroupAlphaPreset, SceneObjectActivePreset>()
        .Add<GraphicColorPreset, GraphicMaterialPreset, GraphicStyleColorPreset, ImageSpritePreset>()
        .Add<RectTransformAnchoredPositionPreset, RectTransformPivotPreset, RectTransformSizeDeltaPreset>()
        .Add<SelectableInteractablePreset, TrailRendererEmittingPreset, StatePresetApply>()
        .Add<TransformPositionPreset, TransformRotationPreset, TransformScalePreset>()
        // toggles
        .Add<ToggleAnimator, ToggleBehaviour, ToggleSceneObject, ToggleImage, ToggleText>()
        .Add<ToggleItems, ToggleItemsGroup, ToggleState, ToggleObjectState, ToggleableStatePreset,
             ToggleByBoolVariable>()
        .Add<GlobalToggleState, ToggleStateExternalSwitcher, ToggleObserverButton, ToggleList>()
        // progress bars
        .Add<BasicProgressBarView, BasicProgressBarController, AnimatedProgressBarController>()
        .Add<DeltaProgressBarView, DeltaProgressBarViewSliced, DeltaProgressBarController>()
        .Add<AnchoredProgressBarFill, DeltaProgressBarColorController, ProgressBarGradientColorController>()
        .Add<ProgressBarPercentageDisplay, ProgressBarSegmentsController>()
        // texts
        .Add<LocalizationSingleIntParam, LocalizationSingleStringParam>()
        .Add<VariableDisplayLocalizationParamsManager, LocalizationUniversalParamProvider>()
        .Add<LocalizationUniversalTranslationPreset, LocalizationUniversalTranslationBehaviour>()
        .Add<LocalizationFormatTranslations>()
        // components that follow their view
        .Add<ViewAnimationBehaviour, ViewRectMask2DBehaviour, ViewTrailRendererBehaviour>()
        .Add<ViewAnimatorBehaviour, ViewParticlesBehaviour, ViewParticleSystemBehaviour>()
        .Add<ViewCanvasGroupBehaviour, ViewTextBehaviour, ViewCameraBehaviour, ViewUniversalBehaviour>()
        .Add<RectButton>()
        // settings
        .Add<FrameRateAnimatedToggleDisplay>();
}

} // namespace velk
