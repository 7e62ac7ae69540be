#pragma once

#include <cstdint>
#include <vector>

#include "engine/core/Signal.h"
#include "engine/core/Type.h"
#include "engine/ui/Texture.h"
#include "framework/core/Engine.h"

namespace engine
{
class Material;
}

namespace velk
{

enum class BlurKernelSize
{
    Small = 0,
    Medium = 1,
    Big = 2
};

// How a picture is blurred: on a smaller copy, each iteration wider than the one before.
struct BlurSettings
{
    static void Describe(TypeBuilder<BlurSettings>& type);

    int Downsample = 2; // halvings of each side
    int Iterations = 2;
    BlurKernelSize KernelSize = BlurKernelSize::Medium;
    float Interpolation = 1; // growth of the radius with each iteration
    bool GammaCorrection = false;
    uint32_t LayerMask = ~0u; // of cameras and objects in the picture
};

// Pictures of the screen for blurred backgrounds and transitions. Whoever takes one gives it back.
class CachedRenderTextures
{
public:
    static Ref<Texture> GetRenderTexture(glm::ivec2 size);

    // None without a material.
    static Ref<Texture> CreateBackground(const Material* blur, const BlurSettings& settings = {});
    // Into a texture of the caller's.
    static bool CreateBackground(Texture& texture, const Material* blur, const BlurSettings& settings);
    static void ReleaseBackground(const Ref<Texture>& texture);

    static Ref<Texture> CreateScreenshot(int downsample = 0, bool gammaCorrection = true,
                                         uint32_t layerMask = ~0u);
    static void ReleaseScreenshot(const Ref<Texture>& texture) { ReleaseBackground(texture); }

    // Round the drawing of each blurred picture, for what must not be in it.
    static Signal<>& SignalWillRenderBlurredBackground();
    static Signal<>& SignalBlurredBackgroundRenderingFinished();

    static const std::vector<Ref<Texture>>& ActiveRenderTextures(); // taken and not yet given back
};

} // namespace velk
