#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Pointer.h"

namespace devtools
{

// An area with a thumb. When the player drags it, the object receives "OnDrag" with the point as a fraction
// of the area, from the lower left; "SetDragPoint" moves the thumb silently.
class Draggable : public engine::Component, public engine::IPointerDownHandler, public engine::IDragHandler
{
public:
    static void Describe(engine::TypeBuilder<Draggable>& type);

    void SetDragPoint(glm::vec3 point);
    void OnPointerDown(engine::PointerRecord& pointer) override { MoveTo(pointer); }
    void OnDrag(engine::PointerRecord& pointer) override { MoveTo(pointer); }

private:
    void MoveTo(const engine::PointerRecord& pointer);

    engine::Ref<engine::SceneObject> _thumb;
    bool _sidewaysOnly = false;
};

} // namespace devtools
