#pragma once

#include <array>

#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/world/SpriteRenderer.h"
#include "framework/effects/core/FastUpdate.h"

namespace velk
{

// How a stretched canvas fits the screen.
class CanvasScalerSettings : public Asset
{
public:
    static void Describe(TypeBuilder<CanvasScalerSettings>& type);

    float RefrenceWidth = 540, RefrenceHeight = 960; // the size it is designed for, in canvas units
    float ShiftYTop = 0, ShiftYBottom = 0;           // screen pixels kept free: banners
    float DefaultZ = 90;
    float MaximumAspectRatio = 2.3f, MinimumAspectRatio = 1.5f; // width / height of the visible part
    bool BlackBorder = false;
};

// Stretches a canvas in the world over the whole screen, width and height independently. The canvas's mode
// must be `World` and its camera orthographic.
class CanvasScalerCustom : public UpdateInEditorCore
{
public:
    static void Describe(TypeBuilder<CanvasScalerCustom>& type);

    static Ref<CanvasScalerCustom> Instance(); // the newest
    static glm::vec3 CanvasScale();            // the last one applied; 1 before that

    void Refresh(); // after a change of the screen or the settings

    const CanvasScalerSettings& Settings() const { return *_settings; }
    glm::vec2 PixelsPerUnit() const { return _scale; }
    glm::vec2 Offset() const { return _offset; } // half of the space left around the content, pixels
    float ShiftY() const { return _shiftY; }     // pixels

    void OnCreate() override;
    void OnStart() override;
    void OnDestroy() override;

private:
    void RenderBorder();
    void RemoveBorder();

    Ref<Canvas> _canvas;
    Ref<Camera> _camera;
    Ref<CanvasScalerSettings> _settings;
    std::array<Ref<SceneObject>, 4> _bars; // top, bottom, left, right
    glm::vec2 _scale{1}, _offset{0};
    float _shiftY = 0;
};

// Keeps its object's proportions under the uneven stretch.
class ScaleConstantRatio : public Component
{
public:
    static void Describe(TypeBuilder<ScaleConstantRatio>& type);

    bool Enabled = true; // if false, stretched like everything else

    void OnFrame() override;
};

// Scales its object once by the canvas's scale.
class ScaleCustomByCanvas : public Component
{
public:
    void OnStart() override
    {
        Owner().SetLocalScale(Owner().LocalScale() * CanvasScalerCustom::CanvasScale());
    }
};

// Stretches its image over the whole screen.
class ScaleImageFullscreen : public Component
{
public:
    static void Describe(TypeBuilder<ScaleImageFullscreen>& type);

    bool EnabledCanvasShift = false; // covers only the part that isn't kept free
    bool AutoUpdate = true;

    void Refresh();
    void OnCreate() override { Refresh(); }
    void OnFrame() override
    {
        if (AutoUpdate)
            Refresh();
    }
};

// Makes room for a banner at the bottom of the screen: lists shrink and move up.
class CanvasScalerAdvanced : public Component
{
public:
    static void Describe(TypeBuilder<CanvasScalerAdvanced>& type);

    float _ShiftYBottom = 0; // height of the banner
    std::vector<Ref<SceneObject>> _ScrollItems;

    void Refresh(); // does nothing without a canvas on the same object
    void OnCreate() override;

private:
    float m_Height = 0; // of the screen, pixels
};

namespace ScreenSizeHelper
{
// The size of something on a screen of 160 dots per inch, as a fraction of a reference.
float GetDPIWitdth(float width, float screenWidthReference);
float GetDPIHeight(float height, float screenHeightReference);
double GetDevicePixelRatio();
} // namespace ScreenSizeHelper

} // namespace velk
