#include "framework/view/window/CachedRenderTextures.h"

#include "engine/core/RunStatic.h"
#include "engine/draw/Shader.h"
#include "engine/ui/Capture.h"
#include "engine/ui/Material.h"
#include "engine/ui/Screen.h"

namespace velk
{
namespace
{

constexpr draw::PropertyId RadiusID = draw::PropertyIdOf("_Radius");

RunStatic<std::vector<Ref<Texture>>> Active;
RunStatic<Signal<>> WillRender, RenderingFinished;

glm::ivec2 ScreenSize(int halvings)
{
    const glm::ivec2 size(Screen::Size());
    return glm::max(glm::ivec2(size.x >> halvings, size.y >> halvings), glm::ivec2(1));
}

void SetGammaCorrection(bool on)
{
    draw::Shaders::SetGlobalKeyword("GAMMA_CORRECTION", on);
}

} // namespace

void BlurSettings::Describe(TypeBuilder<BlurSettings>& type)
{
    type.Name("BlurSettings")
        .Field("downsample", &BlurSettings::Downsample)
        .Field("iterations", &BlurSettings::Iterations)
        .Field("kernelSize", &BlurSettings::KernelSize)
        .Field("interpolation", &BlurSettings::Interpolation)
        .Field("gammaCorrection", &BlurSettings::GammaCorrection)
        .Field("layerMask", &BlurSettings::LayerMask);
}

Ref<Texture> CachedRenderTextures::GetRenderTexture(glm::ivec2 size)
{
    return Active->emplace_back(Texture::Temporary(size));
}

Ref<Texture> CachedRenderTextures::CreateBackground(const Material* blur, const BlurSettings& settings)
{
    if (!blur)
        return nullptr;
    Ref<Texture> texture = GetRenderTexture(ScreenSize(0));
    CreateBackground(*texture, blur, settings);
    return texture;
}

bool CachedRenderTextures::CreateBackground(Texture& texture, const Material* blur,
                                            const BlurSettings& settings)
{
    if (!blur)
        return false;
    WillRender->Dispatch();
    Capture::RenderCameras(texture, settings.LayerMask);
    RenderingFinished->Dispatch();

    const glm::ivec2 size = ScreenSize(settings.Downsample & 31); // larger shifts are undefined
    const Ref<Texture> small = Texture::Temporary(size), other = Texture::Temporary(size);
    Blit(&texture, small, blur);
    SetGammaCorrection(settings.GammaCorrection);
    Material kernel(*blur);
    const int firstPass = 2 * int(settings.KernelSize) + 1;
    for (int i = 0; i < settings.Iterations; ++i)
    {
        kernel.SetFloat(RadiusID, float(i + 1) * settings.Interpolation);
        Blit(small, other, &kernel, firstPass);
        Blit(other, small, &kernel, firstPass + 1);
    }
    Blit(small, &texture);
    small->Release();
    other->Release();
    return true;
}

void CachedRenderTextures::ReleaseBackground(const Ref<Texture>& texture)
{
    std::erase(*Active, texture);
    if (texture)
        texture->Release();
}

Ref<Texture> CachedRenderTextures::CreateScreenshot(int downsample, bool gammaCorrection, uint32_t layerMask)
{
    Ref<Texture> texture = GetRenderTexture(ScreenSize(downsample));
    Capture::RenderCameras(*texture, layerMask);
    SetGammaCorrection(gammaCorrection);
    return texture;
}

Signal<>& CachedRenderTextures::SignalWillRenderBlurredBackground()
{
    return *WillRender;
}

Signal<>& CachedRenderTextures::SignalBlurredBackgroundRenderingFinished()
{
    return *RenderingFinished;
}

const std::vector<Ref<Texture>>& CachedRenderTextures::ActiveRenderTextures()
{
    return *Active;
}

} // namespace velk
