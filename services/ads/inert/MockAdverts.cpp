#include "services/ads/inert/MockAdverts.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"

namespace velk
{
namespace
{

// The coloured picture on a canvas of its own.
SceneObject& MakeOverlay(const Color& color)
{
    SceneObject& blocker = SceneObject::New("ScreenBlocker", nullptr, true);
    blocker.KeepAcrossSceneLoads();
    blocker.Add<Canvas>().SetMode(CanvasMode::Overlay);
    blocker.Add<GraphicRaycaster>();
    SceneObject& image = SceneObject::New("Image", &blocker, true);
    image.Add<Image>().SetColor(color);
    return image;
}

} // namespace

SceneObject& MockUtils::ShowBlockingOverlay(const Color& color)
{
    SceneObject& image = MakeOverlay(color);
    image.SetAnchors({0, 0}, {1, 1});
    image.SetSizeDelta({0, 0});
    return *image.Parent();
}

SceneObject& MockUtils::ShowBlockingOverlay(const Color& color, AnchorPresets anchor, PivotPresets pivot,
                                            glm::vec2 size)
{
    SceneObject& image = MakeOverlay(color);
    SetAnchor(image, anchor);
    SetPivot(image, pivot);
    image.SetSizeDelta(size);
    return *image.Parent();
}

} // namespace velk
