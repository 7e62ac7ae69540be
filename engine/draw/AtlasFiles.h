#pragma once

#include <string>

#include "engine/draw/Texture.h"

namespace engine::draw
{

// The files that the build makes from the game's art: `sprites.json` and the pages it lists.
class AtlasFiles
{
public:
    // Read on the first question for a picture, so that starting costs nothing.
    static void SetFolder(std::string folder);

    // Where a page is drawn from. Its pixels are read before it is first drawn.
    static TextureView Use(int page);
    static void Reload(); // at another scale
    static void Forget(); // the renderer is gone, and its textures with it
    // Shared pages out of use longest give their places to those that have none. Then whatever is seen has to
    // ask for its pictures again.
    static void MakeRoom();

    static int Run();       // grows with each Forget
    static int Placement(); // grows when pages may lie elsewhere
};

} // namespace engine::draw
