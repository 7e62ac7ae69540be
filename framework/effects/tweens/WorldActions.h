#pragma once

#include "engine/motion/UiTweens.h"
#include "engine/ui/Camera.h"
#include "engine/world/Light.h"
#include "engine/world/LineRenderer.h"
#include "engine/world/TrailRenderer.h"
#include "engine/world/WorldTweens.h"
#include "framework/effects/tweens/ATweenObjectAction.h"

// Cameras, lights, lines and trails.
namespace velk
{

// ---- Cameras
// ------------------------------------------------------------------------------------------------

struct CameraAspectTweenAction : ATweenToAction<Camera>
{
    Tween GetTween(Camera& camera) const override { return TweenAspect(camera, EndValue, Duration); }
};

struct CameraFarClipPlaneTweenAction : ATweenToAction<Camera>
{
    Tween GetTween(Camera& camera) const override { return TweenFar(camera, EndValue, Duration); }
};

struct CameraNearClipPlaneTweenAction : ATweenToAction<Camera>
{
    Tween GetTween(Camera& camera) const override { return TweenNear(camera, EndValue, Duration); }
};

struct CameraFieldOfViewTweenAction : ATweenToAction<Camera>
{
    Tween GetTween(Camera& camera) const override { return TweenFieldOfView(camera, EndValue, Duration); }
};

struct CameraOrthoSizeTweenAction : ATweenToAction<Camera>
{
    Tween GetTween(Camera& camera) const override
    {
        return TweenOrthographicSize(camera, EndValue, Duration);
    }
};

struct CameraColorTweenAction : ATweenToAction<Camera, Color>
{
    Tween GetTween(Camera& camera) const override { return TweenBackground(camera, EndValue, Duration); }
};

struct CameraPixelRectTweenAction : ATweenToAction<Camera, Rect>
{
    Tween GetTween(Camera& camera) const override { return TweenPixelRect(camera, EndValue, Duration); }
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

// ---- Lights
// -------------------------------------------------------------------------------------------------

struct LightColorTweenAction : ATweenToAction<Light, Color>
{
    Tween GetTween(Light& light) const override { return TweenColor(light, EndValue, Duration); }
};

struct LightBlendableColorTweenAction : ATweenToAction<Light, Color>
{
    Tween GetTween(Light& light) const override { return TweenBlendColor(light, EndValue, Duration); }
};

struct LightIntensityTweenAction : ATweenToAction<Light>
{
    Tween GetTween(Light& light) const override { return TweenIntensity(light, EndValue, Duration); }
};

struct LightShadowStrengthTweenAction : ATweenToAction<Light>
{
    Tween GetTween(Light& light) const override { return TweenShadowStrength(light, EndValue, Duration); }
};

// ---- Lines and trails
// ---------------------------------------------------------------------------------------

// From one pair of colours to the other; those that the line has don't count.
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

struct TrailRendererTimeTweenAction : ATweenToAction<TrailRenderer>
{
    Tween GetTween(TrailRenderer& trail) const override { return TweenTime(trail, EndValue, Duration); }
};

} // namespace velk
