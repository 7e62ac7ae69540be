#include "framework/view/window/WindowBlurredBackground.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Capture.h"
#include "framework/view/window/BaseWindowController.h"

namespace velk
{

void WindowBlurredBackground::Describe(TypeBuilder<WindowBlurredBackground>& type)
{
    type.Base<AWindowBlurredBackground>()
        .Field("blurMaterial", &WindowBlurredBackground::BlurMaterial, Field::Main)
        .Field("blur", &WindowBlurredBackground::Blur)
        .Field("updateEachFrame", &WindowBlurredBackground::UpdateEachFrame)
        .Operation("CreateBackground", &WindowBlurredBackground::CreateBackground)
        .Operation("ReleaseBackground", &WindowBlurredBackground::ReleaseBackground);
}

void WindowBlurredBackground::OnEnable()
{
    AWindowBlurredBackground::OnEnable();
    _rawImage = Get<RawImage>();
    if (_rawImage)
        _rawImage->SetEnabled(_renderTexture != nullptr);
    Capture::OnPicturesLost().Add({this, &WindowBlurredBackground::Refresh});
}

void WindowBlurredBackground::OnDisable()
{
    AWindowBlurredBackground::OnDisable();
    Capture::OnPicturesLost().Remove({this, &WindowBlurredBackground::Refresh});
    if (_rawImage)
        _rawImage->SetEnabled(false);
}

void WindowBlurredBackground::CreateBackground()
{
    if (!BlurMaterial)
        return;
    const Ref<Texture> previous = std::exchange(_renderTexture, nullptr);
    if (_rawImage)
        _rawImage->SetEnabled(false); // not in its own picture
    _renderTexture = CachedRenderTextures::CreateBackground(BlurMaterial, Blur);
    if (previous)
        CachedRenderTextures::ReleaseBackground(previous);
    if (_rawImage)
    {
        _rawImage->SetTexture(_renderTexture);
        _rawImage->SetEnabled(true);
    }
}

void WindowBlurredBackground::ReleaseBackground()
{
    if (!_renderTexture)
        return;
    if (_rawImage)
    {
        _rawImage->SetTexture(nullptr);
        _rawImage->SetEnabled(false);
    }
    CachedRenderTextures::ReleaseBackground(std::exchange(_renderTexture, nullptr));
}

void WindowBlurredBackground::OnFrame()
{
    if (UpdateEachFrame)
        Refresh();
}

// Draws the picture anew, without the window that stands before it.
void WindowBlurredBackground::Refresh()
{
    if (!_renderTexture)
        return;
    const auto* window = GetInParents<BaseWindowController>();
    CanvasGroup* group = window ? window->Get<CanvasGroup>() : nullptr;
    const float alpha = group ? group->Alpha() : 1;
    if (group)
        group->SetAlpha(0);
    CreateBackground();
    if (group)
        group->SetAlpha(alpha);
}

void WindowBlurredBackground::OnDestroy()
{
    AWindowBlurredBackground::OnDestroy();
    ReleaseBackground();
    BlurMaterial = nullptr;
}

} // namespace velk
