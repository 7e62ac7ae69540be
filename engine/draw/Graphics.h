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
        float PixelScale =
            1.f; // window pixels per reference pixel (1080 wide): chooses how large pictures are kept
    };

    // Without a renderer everything is noted by a RecordingRenderer.
    static void Start(std::unique_ptr<IRenderer> renderer, const Options& options);
    static void Stop();
    static bool IsRunning(); // between the two
    static bool Draws();     // pictures come out, not only notes

    static IRenderer& Renderer();
    static TextureId Pages();

    // True when new pictures found no room. Others made it; whatever is seen has to ask for its pictures
    // again.
    static bool MakeRoom();
    // Before drawing: sends new glyphs and pictures to the renderer.
    static void Upload();

    static float PixelScale();
    static void SetPixelScale(float scale); // when the window grows
};

} // namespace engine::draw
