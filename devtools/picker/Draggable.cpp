#include "devtools/picker/Draggable.h"

#include <glm/common.hpp>

#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"

namespace devtools
{

using namespace engine;

void Draggable::Describe(TypeBuilder<Draggable>& type)
{
    type.Base<Component>()
        .Implements<IPointerDownHandler, IDragHandler>()
        .Field("thumb", &Draggable::_thumb, Field::Main)
        .Field("sidewaysOnly", &Draggable::_sidewaysOnly)
        .Operation("SetDragPoint", &Draggable::SetDragPoint);
}

void Draggable::SetDragPoint(glm::vec3 point)
{
    const glm::vec2 anchor(point.x, _sidewaysOnly ? _thumb->AnchorMin().y : point.y);
    _thumb->SetAnchors(anchor, anchor);
}

void Draggable::MoveTo(const PointerRecord& pointer)
{
    const Canvas* canvas = Canvas::Of(Owner());
    const Rect area = Owner().GetRect();
    const auto position =
        ScreenToLocalPoint(Owner(), pointer.Position, canvas ? canvas->WorldCamera() : nullptr);
    if (!position || area.Size.x <= 0 || area.Size.y <= 0)
        return;
    const glm::vec3 point(glm::clamp((*position - area.Min) / area.Size, 0.f, 1.f), 0);
    SetDragPoint(point);
    Owner().SendMessage("OnDrag", point);
}

} // namespace devtools
