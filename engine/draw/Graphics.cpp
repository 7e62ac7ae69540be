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
    bool HasRealRenderer = false; // a RecordingRenderer needs no pixels
};

GraphicsState& GetGraphicsState()
{
    // Never destroyed automatically: at exit, the drawing context is gone before statics are destroyed.
    static GraphicsState& state = *new GraphicsState;
    return state;
}

} // namespace

void Graphics::Start(std::unique_ptr<IRenderer> renderer, const Options& options)
{
    Stop();
    GraphicsState& state = GetGraphicsState();
    state.HasRealRenderer = renderer != nullptr;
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
    GetSharedPages().Clear();
    GetGraphicsState() = {};
}

bool Graphics::IsRunning()
{
    return GetGraphicsState().Renderer != nullptr;
}

bool Graphics::HasRealRenderer()
{
    return GetGraphicsState().HasRealRenderer;
}

IRenderer& Graphics::Renderer()
{
    GraphicsState& state = GetGraphicsState();
    if (!state.Renderer)
        state.Renderer = std::make_unique<RecordingRenderer>();
    return *state.Renderer;
}

TextureId Graphics::Pages()
{
    return GetSharedPages().Texture();
}

bool Graphics::MakeRoom()
{
    if (!GetGraphicsState().HasRealRenderer || GetSharedPages().MissingPlaces() <= 0)
        return false;
    AtlasFiles::MakeRoom();
    GlyphPages::ReallocateNewestPage();
    return true;
}

void Graphics::Upload()
{
    if (!GetGraphicsState().HasRealRenderer)
        return;
    GetSharedPages().Upload();
    GlyphPages::Upload();
}

float Graphics::PixelScale()
{
    return GetGraphicsState().PixelScale;
}

void Graphics::SetPixelScale(float scale)
{
    GetGraphicsState().PixelScale = scale;
    // Half-size pictures take a quarter of the memory and are read faster; a window half as wide as
    // the reference shows them pixel for pixel.
    const int skipped = scale <= 0.5f ? 1 : 0;
    if (skipped == GetSharedPages().SkippedLevels())
        return;
    GetSharedPages().SetSkippedLevels(skipped);
    AtlasFiles::Reload();
}

} // namespace engine::draw
