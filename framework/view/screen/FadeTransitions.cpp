#include "framework/view/screen/FadeTransitions.h"

#include "framework/view/window/CachedRenderTextures.h"

namespace velk
{

void FadeOutTransition::Describe(TypeBuilder<FadeOutTransition>& type)
{
    type.Base<AScreenTransition>()
        .Field("sprite", &FadeOutTransition::OptionalSprite)
        .Field("color", &FadeOutTransition::Color)
        .Field("hideDuration", &FadeOutTransition::HideDuration)
        .Field("hideEase", &FadeOutTransition::HidingEase)
        .Field("showDuration", &FadeOutTransition::ShowDuration)
        .Field("showEase", &FadeOutTransition::ShowingEase);
}

Routine FadeOutTransition::OnOldScreenClosing(Ref<ScreenDetail>)
{
    _image = ScreenTransitionUtils::GetOrCreateImage();
    if (!_image)
        co_return;
    _image->SetSprite(OptionalSprite);
    _image->SetColor(Color.WithAlpha(0));
    _image->SetEnabled(true);
    const Action<float> cover{this, &FadeOutTransition::Cover};
    co_await Advance(HideDuration, HidingEase, cover);
}

Routine FadeOutTransition::Animate(bool)
{
    const Action<float> uncover{this, &FadeOutTransition::Uncover};
    if (_image)
        co_await Advance(ShowDuration, ShowingEase, uncover);
    Cleanup();
}

void FadeOutTransition::Cleanup()
{
    if (_image)
        _image->SetEnabled(false);
    _image = nullptr;
}

void ScreenshotFadeOut::Describe(TypeBuilder<ScreenshotFadeOut>& type)
{
    type.Base<AScreenTransition>()
        .Field("color", &ScreenshotFadeOut::Color)
        .Field("downsample", &ScreenshotFadeOut::DownSample)
        .Field("ignoresLayers", &ScreenshotFadeOut::ScreenshotIgnoresLayers)
        .Field("duration", &ScreenshotFadeOut::ShowDuration)
        .Field("ease", &ScreenshotFadeOut::ShowingEase);
}

Routine ScreenshotFadeOut::OnOldScreenClosing(Ref<ScreenDetail>)
{
    _image = ScreenTransitionUtils::GetOrCreateRawImage();
    if (!_image)
        co_return;
    _screenshotTexture = CachedRenderTextures::CreateScreenshot(DownSample, true, ~ScreenshotIgnoresLayers);
    _image->SetTexture(_screenshotTexture);
    _image->SetColor(Color);
    _image->SetEnabled(true);
}

Routine ScreenshotFadeOut::Animate(bool)
{
    const Action<float> uncover{this, &ScreenshotFadeOut::Uncover};
    if (_image)
        co_await Advance(ShowDuration, ShowingEase, uncover);
    Cleanup();
}

void ScreenshotFadeOut::Cleanup()
{
    if (_image)
    {
        _image->SetEnabled(false);
        _image->SetTexture(nullptr);
    }
    _image = nullptr;
    if (const Ref<Texture> texture = std::exchange(_screenshotTexture, nullptr))
        CachedRenderTextures::ReleaseScreenshot(texture);
}

} // namespace velk
