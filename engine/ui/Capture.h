#pragma once

#include <cstdint>
#include <string>

#include <glm/vec2.hpp>

#include "engine/core/Signal.h"
#include "engine/ui/Texture.h"

namespace engine
{

// Pictures of the screen for blurred backgrounds and transitions. Overlay canvases are never in them.
class Capture
{
public:
    // All enabled cameras whose object's layer is in the mask, in order, each showing only those layers.
    // Layout and changed graphics are brought up to date first.
    static void RenderCameras(Texture& target, uint32_t layerMask = ~0u);

    // The finished picture as the player sees it, overlay included; written as PNG. False: logged.
    // Headless it is drawn in that size, by software where there is no GPU.
    static bool SaveScreenshot(const std::string& file, glm::ivec2 headlessSize = {1080, 1920});

    // Another renderer has begun to draw: pictures made at run time are empty, whoever made them makes them
    // again.
    static Signal<>& OnPicturesLost();
};

} // namespace engine
