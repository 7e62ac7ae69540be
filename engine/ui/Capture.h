#pragma once

#include <cstdint>
#include <string>

#include <glm/vec2.hpp>

#include "engine/core/Signal.h"
#include "engine/ui/Texture.h"

namespace engine
{

// Pictures of the screen for blurred backgrounds and transitions. Only screenshots include overlay canvases.
class Capture
{
public:
    // Draws all enabled cameras whose object's layer is in the mask, in order, each showing only those
    // layers. Updates layout and changed graphics first.
    static void RenderCameras(Texture& target, uint32_t layerMask = ~0u);

    // Writes the finished picture as the player sees it, overlays included, as a PNG file. Logs and returns
    // false if it can't. A headless game draws it at the given size, in software if there is no GPU.
    static bool SaveScreenshot(const std::string& file, glm::ivec2 headlessSize = {1080, 1920});

    // Dispatched when another renderer has begun to draw: pictures made at run time are now empty, and their
    // owners must make them again.
    static Signal<>& OnPicturesLost();
};

} // namespace engine
