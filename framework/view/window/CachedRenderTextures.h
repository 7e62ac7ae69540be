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

    int Downsample = 2; // how many times each side is halved
    int Iterations = 2;
    BlurKernelSize KernelSize = BlurKernelSize::Medium;
    float Interpolation = 1; // growth of the radius with each iteration
    bool GammaCorrection = false;
    uint32_t LayerMask = ~0u; // layers of the cameras and objects in the picture
};

// Pictures of the screen for blurred backgrounds and transitions. The caller must release each one.
class CachedRenderTextures
{
public:
    static Ref<Texture> GetRenderTexture(glm::ivec2 size);

    // Returns null without a material.
    static Ref<Texture> CreateBackground(const Material* blur, const BlurSettings& settings = {});
    // Draws into the caller's texture.
    static bool CreateBackground(Texture& texture, const Material* blur, const BlurSettings& settings);
    static void ReleaseBackground(const Ref<Texture>& texture);

    static Ref<Texture> CreateScreenshot(int downsample = 0, bool gammaCorrection = true,
                                         uint32_t layerMask = ~0u);
    static void ReleaseScreenshot(const Ref<Texture>& texture) { ReleaseBackground(texture); }

    // Dispatched before and after each blurred picture is drawn, for anything that must not be in it.
    static Signal<>& SignalWillRenderBlurredBackground();
    static Signal<>& SignalBlurredBackgroundRenderingFinished();

    static const std::vector<Ref<Texture>>& ActiveRenderTextures(); // not yet released
};

} // namespace velk
