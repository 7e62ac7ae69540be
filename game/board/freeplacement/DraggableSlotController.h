#pragma once

#include "game/board/slots/ABaseSlotController.h"

namespace game
{

// A slot that is dragged together with its content and stays where it is dropped.
class DraggableSlotController : public SlotController
{
public:
    bool CanCurrentlyReceiveDragEvents() const override
    {
        return Content() && SlotController::CanCurrentlyReceiveDragEvents();
    }
    bool AllowsSwapping() const override { return false; }

protected:
    void OnContentChanged() override;
    void OnAnySlotDragStart(ABaseSlotController& dragged, PointerRecord& pointer) override;
    void OnAnySlotDragContinue(ABaseSlotController& dragged, PointerRecord& pointer) override;
    void OnAnySlotDragEnd(ABaseSlotController& dragged, PointerRecord& pointer) override;

private:
    void FollowPointer(glm::vec2 pointer);

    glm::vec2 _dragOffset{0.f}; // from the point that the finger holds to the slot, in screen pixels
};

} // namespace game
