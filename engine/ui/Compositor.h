#pragma once

// Inside engine/ui only: which buffers are drawn through which camera, in which order.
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
    // The whole frame into the window: all cameras in order, then the overlays.
    static void DrawFrame();

    // One camera into its target, up to date. What was in the target shows where the camera has no
    // background, unless it is cleared first. The material replaces everybody's own.
    static void RenderNow(Camera& camera, bool clearFirst = false, const draw::Material* material = nullptr);

    // Places, sizes and corners as they are at this moment.
    static void BringUpToDate();
};

} // namespace engine
