#include "framework/effects/core/ScreenshotHelper.h"

#include "engine/ui/Camera.h"
#include "engine/ui/Screen.h"
#include "engine/ui/Texture.h"
#include "framework/core/helpers/BlurHelper.h"

namespace velk
{

Ref<Sprite> ScreenshotHelper::TakeScreenshot(int widthSize, int blurRadius, int blurIterations)
{
    Camera* camera = Camera::Main();
    if (!camera)
        return nullptr;
    const Ref<Texture> originalTarget = camera->TargetTexture();
    const Ref<Texture> picture =
        Texture::Temporary({widthSize, int(Screen::Height() / Screen::Width() * float(widthSize))});
    camera->SetTargetTexture(picture);
    camera->RenderNow();
    camera->SetTargetTexture(originalTarget);
    const Ref<Texture> blurred = BlurHelper::Blur(picture, blurRadius, blurIterations);
    picture->Release();
    return Make<Sprite>(blurred);
}

} // namespace velk
