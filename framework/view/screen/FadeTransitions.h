#pragma once

#include "framework/view/screen/AScreenTransition.h"
#include "framework/view/screen/ScreenTransitionUtils.h"

namespace velk
{

// A colour covers the old screen and uncovers the new one.
class FadeOutTransition : public AScreenTransition
{
public:
    static void Describe(TypeBuilder<FadeOutTransition>& type);

    Ref<Sprite> OptionalSprite;
    engine::Color Color{0, 0, 0, 1};
    float HideDuration = 0.5f; // seconds
    Ease HidingEase = Ease::OutQuad;
    float ShowDuration = 0.3f;
    Ease ShowingEase = Ease::InQuad;

    Ref<AScreenTransition> Copy() const override { return Clone(*this); }
    Routine OnOldScreenClosing(Ref<ScreenDetail> oldScreen) override;
    Routine OnNewScreenLoaded(Ref<ScreenDetail>) override { co_return; }
    bool DisposeOldScreenBeforeAnimation() const override { return true; }
    Routine Animate(bool forward) override;
    void Cleanup() override;

private:
    void Cover(float progress) { ScreenTransitionUtils::SetAlpha(_image, progress); }
    void Uncover(float progress) { ScreenTransitionUtils::SetAlpha(_image, 1 - progress); }

    Ref<Image> _image;
};

// The old screen freezes and fades away over the new one.
class ScreenshotFadeOut : public AScreenTransition
{
public:
    static void Describe(TypeBuilder<ScreenshotFadeOut>& type);

    engine::Color Color;
    int DownSample = 0; // how many times each side of the picture is halved
    uint32_t ScreenshotIgnoresLayers = 0;
    float ShowDuration = 0.3f;
    Ease ShowingEase = Ease::InQuad;

    Ref<AScreenTransition> Copy() const override { return Clone(*this); }
    Routine OnOldScreenClosing(Ref<ScreenDetail> oldScreen) override;
    Routine OnNewScreenLoaded(Ref<ScreenDetail>) override { co_return; }
    bool DisposeOldScreenBeforeAnimation() const override { return true; }
    Routine Animate(bool forward) override;
    void Cleanup() override;

private:
    void Uncover(float progress) { ScreenTransitionUtils::SetAlpha(_image, 1 - progress); }

    Ref<RawImage> _image;
    Ref<Texture> _screenshotTexture;
};

} // namespace velk
