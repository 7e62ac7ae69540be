#pragma once

#include "engine/motion/UiTweens.h"
#include "engine/ui/Camera.h"
#include "engine/world/Light.h"
#include "engine/world/LineRenderer.h"
#include "engine/world/TrailRenderer.h"
#include "engine/world/WorldTweens.h"
#include "framework/effects/tweens/ATweenObjectAction.h"

// Tween actions for cameras, lights, lines and trails.
namespace velk
{

// ---- Cameras -------------------------------------------------------------------------------------------

struct CameraAspectTweenAction : ATweenCallAction<Camera, float, TweenAspect>
{
};
struct CameraFarClipPlaneTweenAction : ATweenCallAction<Camera, float, TweenFar>
{
};
struct CameraNearClipPlaneTweenAction : ATweenCallAction<Camera, float, TweenNear>
{
};
struct CameraFieldOfViewTweenAction : ATweenCallAction<Camera, float, TweenFieldOfView>
{
};
struct CameraOrthoSizeTweenAction : ATweenCallAction<Camera, float, TweenOrthographicSize>
{
};
struct CameraColorTweenAction : ATweenCallAction<Camera, const Color&, TweenBackground>
{
};
struct CameraPixelRectTweenAction : ATweenCallAction<Camera, const Rect&, TweenPixelRect>
{
};

struct CameraRectTweenAction : ATweenToAction<Camera, Rect> // normalised
{
    Tween GetTween(Camera& camera) const override { return TweenViewport(camera, EndValue, Duration); }
};

struct CameraShakePositionTweenAction : ATweenShakeAction<Camera>
{
    Tween GetTween(Camera& camera) const override
    {
        return TweenShakePosition(camera.Owner(), Duration, Strength, Vibrato, Randomness, FadeOut);
    }
};

struct CameraShakeRotationTweenAction : ATweenShakeAction<Camera>
{
    Tween GetTween(Camera& camera) const override
    {
        return TweenShakeRotation(camera.Owner(), Duration, Strength, Vibrato, Randomness, FadeOut);
    }
};

// ---- Lights --------------------------------------------------------------------------------------------

struct LightColorTweenAction : ATweenCallAction<Light, const Color&, TweenColor>
{
};
struct LightBlendableColorTweenAction : ATweenCallAction<Light, const Color&, TweenBlendColor>
{
};
struct LightIntensityTweenAction : ATweenCallAction<Light, float, TweenIntensity>
{
};
struct LightShadowStrengthTweenAction : ATweenCallAction<Light, float, TweenShadowStrength>
{
};

// ---- Lines and trails ----------------------------------------------------------------------------------

// Animates from one pair of colours to another; the line's current colours don't matter.
struct LineRendererColorTweenAction : ATweenObjectAction<LineRenderer>
{
    static void Describe(TypeBuilder<LineRendererColorTweenAction>& type);
    Color StartColorA, StartColorB, EndColorA, EndColorB;

    Tween GetTween(LineRenderer& line) const override
    {
        return TweenColors(line, StartColorA, StartColorB, EndColorA, EndColorB, Duration);
    }
};

struct TrailRendererResizeTweenAction : ATweenObjectAction<TrailRenderer>
{
    static void Describe(TypeBuilder<TrailRendererResizeTweenAction>& type);
    float ToStartWidth = 0, ToEndWidth = 0;

    Tween GetTween(TrailRenderer& trail) const override
    {
        return TweenWidths(trail, ToStartWidth, ToEndWidth, Duration);
    }
};

struct TrailRendererTimeTweenAction : ATweenCallAction<TrailRenderer, float, TweenTime>
{
};

} // namespace velk
