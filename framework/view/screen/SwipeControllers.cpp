#include "framework/view/screen/SwipeControllers.h"

#include "framework/view/window/CachedRenderTextures.h"

namespace velk
{
namespace
{

glm::vec2 VectorOf(SwipeDirection direction)
{
    switch (direction)
    {
    case SwipeDirection::Left:
        return {-1, 0};
    case SwipeDirection::Right:
        return {1, 0};
    case SwipeDirection::Down:
        return {0, -1};
    case SwipeDirection::Up:
        return {0, 1};
    }
    throw ArgumentOutOfRange("direction", std::to_string(int(direction)));
}

} // namespace

glm::vec2 SwipeOffset(SwipeDirection direction, SwipeMode mode, float progress)
{
    return VectorOf(direction) * (mode == SwipeMode::Leaving ? progress : progress - 1);
}

// ---- Picture ------------------------------------------------------------------------------------

void ImageSwipeTransitionController::Describe(TypeBuilder<ImageSwipeTransitionController>& type)
{
    type.Field("color", &ImageSwipeTransitionController::Color)
        .Field("downsample", &ImageSwipeTransitionController::DownSample)
        .Field("ignoresLayers", &ImageSwipeTransitionController::ScreenshotIgnoresLayers);
}

void ImageSwipeTransitionController::PrepareAnimation()
{
    if (_screenshotTexture)
        return; // taken before the screens changed
    _image = ScreenTransitionUtils::GetOrCreateRawImage();
    if (!_image)
        return;
    _screenshotTexture = CachedRenderTextures::CreateScreenshot(DownSample, true, ~ScreenshotIgnoresLayers);
    _image->SetTexture(_screenshotTexture);
    _image->SetColor(Color);
    _image->SetEnabled(true);
}

void ImageSwipeTransitionController::Animate(float progress)
{
    const glm::vec2 offset = SwipeOffset(Direction, Mode, progress);
    if (_image)
        _image->Owner().SetAnchors(offset, offset + 1.f);
}

void ImageSwipeTransitionController::CleanUpAfterAnimation()
{
    if (_image)
    {
        _image->Owner().SetAnchors({0, 0}, {1, 1});
        _image->SetEnabled(false);
        _image->SetTexture(nullptr);
    }
    _image = nullptr;
    if (const Ref<Texture> texture = std::exchange(_screenshotTexture, nullptr))
        CachedRenderTextures::ReleaseScreenshot(texture);
}

// ---- Camera -------------------------------------------------------------------------------------

void CameraSwipeTransitionController::Describe(TypeBuilder<CameraSwipeTransitionController>& type)
{
    type.Base<Component>()
        .Implements<ISwipeTransitionController>()
        .Field("cutout", &CameraSwipeTransitionController::_cameraCutout)
        .Field("canvas", &CameraSwipeTransitionController::RootCanvas);
}

void CameraSwipeTransitionController::PrepareAnimation()
{
    _isPrepared = true;
    _cameraCutout->TakeSettingsSnapshot();
    // In world mode the canvas is drawn by the camera whose picture is cut.
    _prevRenderMode = RootCanvas->Mode();
    RootCanvas->SetMode(CanvasMode::World);
    if (auto* raycaster = RootCanvas->Get<GraphicRaycaster>())
    {
        _prevRaycasterEnabled = raycaster->IsEnabled();
        raycaster->SetEnabled(false);
    }
}

void CameraSwipeTransitionController::Animate(float progress)
{
    // The part of the display that the screen still covers, and the matching part of its picture.
    const glm::vec2 offset = SwipeOffset(Direction, Mode, progress);
    const Rect display = Rect(0, 0, 1, 1).Intersection({offset, glm::vec2(1)});
    _cameraCutout->ViewportCutoutRect = display;
    _cameraCutout->CameraCutoutRect = {display.Min - offset, display.Size};
    _cameraCutout->Apply();
}

void CameraSwipeTransitionController::CleanUpAfterAnimation()
{
    if (!std::exchange(_isPrepared, false))
        return;
    _cameraCutout->RestoreSettingsSnapshot();
    RootCanvas->SetMode(_prevRenderMode);
    if (auto* raycaster = RootCanvas->Get<GraphicRaycaster>())
        raycaster->SetEnabled(_prevRaycasterEnabled);
}

} // namespace velk
