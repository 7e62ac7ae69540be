#pragma once

#include "game/board/slots/ABaseSlotController.h"

namespace game
{

// A slot that is dragged together with what stands in it, and stays where it is let go.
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

    glm::vec2 _dragOffset{0.f}; // from the finger's hold to the slot, in screen pixels
};

} // namespace game
