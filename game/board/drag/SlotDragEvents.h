#pragma once

#include "framework/view/window/IWindowManager.h"
#include "game/board/slots/ABaseSlotController.h"

namespace game
{

// Turns touches of a slot into the board's drag signals. One slot is dragged at a time.
//
// A press raises OnPreDragStart. Once the finger moves, OnActualDragStart follows, then OnDragContinue.
// Lifting the finger raises OnPreDragEnd and, after an actual drag, OnActualDragEnd.
class SlotDragEvents : public Component,
                       public IPointerDownHandler,
                       public IPointerUpHandler,
                       public IBeginDragHandler,
                       public IDragHandler,
                       public IEndDragHandler
{
public:
    static void Describe(TypeBuilder<SlotDragEvents>& type);

    using DragSignal = Signal<ABaseSlotController&, PointerRecord&>;
    static DragSignal& OnPreDragStart();
    static DragSignal& OnActualDragStart();
    static DragSignal& OnDragContinue();
    static DragSignal& OnPreDragEnd();
    static DragSignal& OnActualDragEnd();
    static ABaseSlotController* CurrentlyDraggedSlot();
    static bool IsActualDragInProgress();

    // Whether the pointer is over the object or something on it.
    static bool IsOver(const PointerRecord& pointer, const SceneObject& object);

    void OnCreate() override;
    void OnPointerDown(PointerRecord& pointer) override;
    void OnPointerUp(PointerRecord& pointer) override;
    void OnBeginDrag(PointerRecord& pointer) override;
    void OnDrag(PointerRecord& pointer) override;
    void OnEndDrag(PointerRecord& pointer) override;

private:
    void InterruptDrag();
    void ClickUndraggableItem(PointerRecord& pointer);
    static void ClampEventDataPosition(PointerRecord& pointer);
    void OnWindowEvent(WindowEventType type, WindowDetail* detail);
    bool IsDraggedBy(const PointerRecord& pointer) const;

    Ref<ABaseSlotController> _slotController;
    bool _hasMoved = false;          // since the press, even if that began no drag
    Ref<PointerRecord> _dragPointer; // the gesture that drags this slot, until its drag ends
};

} // namespace game
