#include "game/guidance/tutorials/TutorialUtils.h"

#include "engine/ui/Canvas.h"
#include "framework/view/window/BaseWindowController.h"
#include "game/shell/screen/MainScreenController.h"

namespace game::TutorialUtils
{
namespace
{

const SceneObject& RootCanvasOf(const SceneObject& object)
{
    return Canvas::Of(object)->Root().Owner();
}

} // namespace

CanvasPlacement GetCanvasPlacement(const SceneObject& object)
{
    const SceneObject& root = RootCanvasOf(object);
    return {root.InverseTransformPoint(object.Position()),
            object.Size() * glm::abs(glm::vec2(object.LossyScale() / root.LossyScale()))};
}

void MatchPosition(SceneObject& object, const SceneObject* original)
{
    if (!original)
        throw ArgumentNull("template");
    const CanvasPlacement placement = GetCanvasPlacement(*original);
    const SceneObject& root = RootCanvasOf(object);
    object.SetPivot(original->Pivot());
    object.SetPosition(root.TransformPoint(placement.Point));
    object.SetSizeDelta(placement.Size * glm::vec2(root.LossyScale() / object.LossyScale()));
}

bool IsBehindWindow(const SceneObject& object)
{
    if (const auto* window = object.GetInParents<BaseWindowController>(true))
        return !window->HasFocus();
    const Ref<MainScreenController> screen = MainScreenController::Instance();
    return screen && !screen->HasFocus();
}

} // namespace game::TutorialUtils
