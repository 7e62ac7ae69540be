#pragma once

// Internal to engine/ui: which buffers are drawn through which camera, in which order.
namespace engine
{

namespace draw
{
class Material;
}

class Camera;

class Compositor
{
public:
    // Draws the whole frame into the window: all cameras in order, then the overlays.
    static void DrawFrame();

    // Draws one camera into its target, after updating everything. Where the camera has no background, the
    // target's old content stays visible unless it is cleared first. The material, if any, replaces those of
    // all graphics.
    static void RenderNow(Camera& camera, bool clearFirst = false, const draw::Material* material = nullptr);

    // Updates positions, sizes and vertices to the current state.
    static void BringUpToDate();
};

} // namespace engine
