#include "framework/view/ViewTypes.h"

#include "framework/view/window/BaseWindowController.h"
#include "framework/view/window/WindowBlurredBackground.h"
#include "framework/view/window/WindowDefinition.h"
#include "framework/view/window/WindowManager.h"
#include "framework/view/window/animation/TweenAnimations.h"
#include "framework/view/window/animation/WindowAnimationPresetsController.h"
#include "framework/view/window/animation/WindowAnimationSegments.h"

namespace velk
{

void RegisterViewTypes(engine::TypeRegistry& types)
{
    types.Module("framework.view")
        .Add<BaseWindowController, WindowBlurredBackground, WindowDefinition, WindowManager>()
        .Add<WindowAnimationPresetsController, TweenWindowAnimationPreset, WindowAnimationController,
             WindowAnimationBridge, WindowTweenSegments>()
        .Add<ATweenAnimation, TweenScaleAnimation, TweenTranslateAnimation, TweenAnchoredPos3DAnimation,
             TweenRotateAnimation, TweenCanvasGroupAnimation, TweenGraphicAlphaAnimation>();
}

} // namespace velk
