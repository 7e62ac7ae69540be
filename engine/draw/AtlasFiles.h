#pragma once

#include <string>

#include "engine/draw/Texture.h"

namespace engine::draw
{

// The files that the build makes from the game's art: `sprites.json` and the pages it lists.
class AtlasFiles
{
public:
    // The files are read when the first picture is asked for, so that starting costs nothing.
    static void SetFolder(std::string folder);

    // Where a page is drawn from. Its pixels are read before it is first drawn.
    static TextureView Use(int page);
    static void Reload(); // for another scale
    static void Forget(); // the renderer is gone, and its textures with it
    // The shared pages that have been unused longest give their places to pages without one. Everything
    // visible must then ask for its pictures again.
    static void MakeRoom();

    static int RendererVersion();  // increases with each Forget
    static int PlacementVersion(); // increases when pages may have moved
};

} // namespace engine::draw
