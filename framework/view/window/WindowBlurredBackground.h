#pragma once

#include "engine/ui/Material.h"
#include "engine/ui/RawImage.h"
#include "framework/view/window/AWindowBlurredBackground.h"
#include "framework/view/window/CachedRenderTextures.h"

namespace velk
{

// Shows a blurred picture of what was on the screen when its window opened. Sits next to a RawImage, which is
// hidden while there is no picture.
class WindowBlurredBackground : public AWindowBlurredBackground
{
public:
    static void Describe(TypeBuilder<WindowBlurredBackground>& type);

    Ref<Material> BlurMaterial; // if null, there is no background
    BlurSettings Blur;
    bool UpdateEachFrame = false; // draws everything twice

    void CreateBackground() override;
    void ReleaseBackground() override;
    void SetLayerMask(uint32_t mask) override { Blur.LayerMask = mask; }

    void OnEnable() override;
    void OnFrame() override;
    void OnDisable() override;
    void OnDestroy() override;

private:
    void Refresh();

    Ref<RawImage> _rawImage;
    Ref<Texture> _renderTexture;
    double _captureTime = 0; // on the clock of `Time::UnscaledNow`
};

} // namespace velk
