#pragma once

#include "engine/ui/Canvas.h"
#include "engine/ui/Pointer.h"
#include "framework/view/screen/CameraCutout.h"
#include "framework/view/screen/ScreenTransitionUtils.h"

namespace velk
{

// The direction in which the content moves.
enum class SwipeDirection
{
    Left = 0,
    Right = 1,
    Down = 2,
    Up = 3
};

enum class SwipeMode
{
    Arriving = 0,
    Leaving = 1
};

// How far a screen is from its place, in screen sizes, after the fraction `progress` of its movement.
glm::vec2 SwipeOffset(SwipeDirection direction, SwipeMode mode, float progress);

// Moves one of the two screens of a swipe.
class ISwipeTransitionController
{
public:
    virtual ~ISwipeTransitionController() = default;
    virtual void PrepareAnimation() = 0;
    virtual void Animate(float progress) = 0; // 0 to 1
    virtual void CleanUpAfterAnimation() = 0;

    SwipeDirection Direction = SwipeDirection::Left;
    SwipeMode Mode = SwipeMode::Arriving;
};

// Moves a frozen picture of the screen.
class ImageSwipeTransitionController : public Tracked, public ISwipeTransitionController
{
public:
    static void Describe(TypeBuilder<ImageSwipeTransitionController>& type);

    engine::Color Color;
    int DownSample = 0; // how many times each side of the picture is halved
    uint32_t ScreenshotIgnoresLayers = 0;

    void PrepareAnimation() override;
    void Animate(float progress) override;
    void CleanUpAfterAnimation() override;

private:
    Ref<RawImage> _image;
    Ref<Texture> _screenshotTexture;
};

// Moves the picture of a screen that has its own camera. Sits next to the screen's controller.
class CameraSwipeTransitionController : public Component, public ISwipeTransitionController
{
public:
    static void Describe(TypeBuilder<CameraSwipeTransitionController>& type);

    Ref<Canvas> RootCanvas;

    void PrepareAnimation() override;
    void Animate(float progress) override;
    void CleanUpAfterAnimation() override;

private:
    Ref<CameraCutout> _cameraCutout;
    CanvasMode _prevRenderMode = CanvasMode::Camera;
    bool _prevRaycasterEnabled = false;
    bool _isPrepared = false;
};

} // namespace velk
