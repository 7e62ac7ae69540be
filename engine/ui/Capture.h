#pragma once

#include "engine/ui/Material.h"
#include "engine/ui/Texture.h"
#include <cstdint>
#include <string>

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
    static bool SaveScreenshot(const std::string& file);
};

} // namespace engine
