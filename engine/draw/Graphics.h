#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/draw/Texture.h"

namespace engine::draw
{

class IRenderer;

// What all drawing code shares: the renderer and the one texture whose pages hold atlases and glyphs.
class Graphics
{
public:
    struct Options
    {
        std::string ArtFolder; // atlases
        std::string FontFolder;
        std::string ShaderFolder = "content/shaders";
        // Window pixels per reference pixel (1080 wide): determines how large pictures are kept.
        float PixelScale = 1.f;
    };

    // Without a renderer, a RecordingRenderer records everything.
    static void Start(std::unique_ptr<IRenderer> renderer, const Options& options);
    static void Stop();
    static bool IsRunning();       // between Start and Stop
    static bool HasRealRenderer(); // false if drawing is only recorded

    static IRenderer& Renderer();
    static TextureId Pages();

    // Returns true if new pictures had no room. Others have then made room for them, and everything visible
    // must ask for its pictures again.
    static bool MakeRoom();
    // Call before drawing: sends new glyphs and pictures to the renderer.
    static void Upload();

    static float PixelScale();
    static void SetPixelScale(float scale); // when the window grows
};

} // namespace engine::draw
