#include "engine/draw/Graphics.h"

#include "engine/draw/AtlasFiles.h"
#include "engine/draw/Font.h"
#include "engine/draw/GlyphPages.h"
#include "engine/draw/RecordingRenderer.h"
#include "engine/draw/Shader.h"
#include "engine/draw/SharedPages.h"

namespace engine::draw
{
namespace
{

struct GraphicsState
{
    std::unique_ptr<IRenderer> Renderer;
    float PixelScale = 1.f;
    bool Draws = false; // a RecordingRenderer needs no pixels
};

GraphicsState& TheGraphics()
{
    // Never destroyed automatically: at exit, the drawing context is gone before statics are destroyed.
    static GraphicsState& state = *new GraphicsState;
    return state;
}

} // namespace

void Graphics::Start(std::unique_ptr<IRenderer> renderer, const Options& options)
{
    Stop();
    GraphicsState& state = TheGraphics();
    state.Draws = renderer != nullptr;
    state.Renderer = renderer ? std::move(renderer) : std::make_unique<RecordingRenderer>();
    if (!options.ArtFolder.empty())
        AtlasFiles::SetFolder(options.ArtFolder);
    if (!options.FontFolder.empty())
        Fonts::SetFolder(options.FontFolder);
    if (!options.ShaderFolder.empty())
        Shaders::SetFolder(options.ShaderFolder);
    SetPixelScale(options.PixelScale);
}

void Graphics::Stop()
{
    AtlasFiles::Forget();
    GlyphPages::Forget();
    ThePages().Clear();
    TheGraphics() = {};
}

bool Graphics::IsRunning()
{
    return TheGraphics().Renderer != nullptr;
}

bool Graphics::Draws()
{
    return TheGraphics().Draws;
}

IRenderer& Graphics::Renderer()
{
    GraphicsState& state = TheGraphics();
    if (!state.Renderer)
        state.Renderer = std::make_unique<RecordingRenderer>();
    return *state.Renderer;
}

TextureId Graphics::Pages()
{
    return ThePages().Texture();
}

bool Graphics::MakeRoom()
{
    if (!TheGraphics().Draws || ThePages().Missing() <= 0)
        return false;
    AtlasFiles::MakeRoom();
    GlyphPages::TakeRoom();
    return true;
}

void Graphics::Upload()
{
    if (!TheGraphics().Draws)
        return;
    ThePages().Upload();
    GlyphPages::Upload();
}

float Graphics::PixelScale()
{
    return TheGraphics().PixelScale;
}

void Graphics::SetPixelScale(float scale)
{
    TheGraphics().PixelScale = scale;
    // Half-size pictures take a quarter of the memory and are read faster; a window half as wide as
    // the reference shows them pixel for pixel.
    const int skipped = scale <= 0.5f ? 1 : 0;
    if (skipped == ThePages().SkippedLevels())
        return;
    ThePages().SetSkippedLevels(skipped);
    AtlasFiles::Reload();
}

} // namespace engine::draw
