#pragma once

// Inside engine/ui only: which buffers are drawn through which camera, in which order.
namespace engine
{

class Camera;

class Compositor
{
public:
    // The whole frame into the window: all cameras in order, then the overlays.
    static void DrawFrame();

    // One camera into its target, up to date. What was in the target shows where the camera has no
    // background, unless it is cleared first.
    static void RenderNow(Camera& camera, bool clearFirst = false);

    // Places, sizes and corners as they are at this moment.
    static void BringUpToDate();
};

} // namespace engine
