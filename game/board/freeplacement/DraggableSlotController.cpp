#include "game/board/freeplacement/DraggableSlotController.h"

#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "game/board/drag/SlotDragEvents.h"
#include "game/board/freeplacement/ZooSlotManager.h"
#include "game/model/tutorials/ITutorialsManager.h"

namespace game
{

void DraggableSlotController::OnContentChanged()
{
    SlotController::OnContentChanged();
    const ABaseSlotController* dragged = SlotDragEvents::CurrentlyDraggedSlot();
    const bool isDragging = SlotDragEvents::IsActualDragInProgress() && dragged;
    SetRaycastTarget(Content() && (!isDragging || (dragged != this && IsCompatibleWith(*dragged))));
}

// During a drag, only compatible slots can be hit.
void DraggableSlotController::OnAnySlotDragStart(ABaseSlotController& dragged, PointerRecord& pointer)
{
    if (&dragged == this)
    {
        const Camera* camera = Canvas::Of(Owner())->WorldCamera();
        const SceneObject& dragPivot = Content() ? Content()->GetDragPivot() : Owner();
        _dragOffset =
            WorldToScreenPoint(camera, Owner().Position()) - WorldToScreenPoint(camera, dragPivot.Position());
        SetRaycastTarget(false);
    }
    else
        SetRaycastTarget(IsCompatibleWith(dragged));
    SlotController::OnAnySlotDragStart(dragged, pointer);
}

void DraggableSlotController::OnAnySlotDragContinue(ABaseSlotController& dragged, PointerRecord& pointer)
{
    if (&dragged == this && !IsAnyTutorialActive())
        FollowPointer(pointer.Position);
    SlotController::OnAnySlotDragContinue(dragged, pointer);
}

void DraggableSlotController::FollowPointer(glm::vec2 pointer)
{
    Ref<GameMode> mode = GameMode::Current();
    const auto* board = mode ? dynamic_cast<const ZooSlotManager*>(mode->SlotManager().Get()) : nullptr;
    const glm::vec2 screen = board ? board->ClampDragPosition(pointer + _dragOffset) : pointer + _dragOffset;
    if (const auto local = ScreenToLocalPoint(*Owner().Parent(), screen, Canvas::Of(Owner())->WorldCamera()))
        Owner().SetLocalPosition({*local, 0});
}

void DraggableSlotController::OnAnySlotDragEnd(ABaseSlotController& dragged, PointerRecord& pointer)
{
    SetRaycastTarget(Content() != nullptr);
    SlotController::OnAnySlotDragEnd(dragged, pointer);
}

} // namespace game
