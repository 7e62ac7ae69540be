#include "game/board/drag/SlotDragEvents.h"

#include "engine/core/RunStatic.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "framework/view/window/WindowManager.h"
#include "game/board/drag/GuidedPointerRecords.h"
#include "game/shell/boot/MergerGame.h"

namespace game
{
namespace
{

struct Drag
{
    Ref<ABaseSlotController> Slot; // whose press began the drag
    Ref<PointerRecord> Gesture;    // the pointer that pressed it
    bool IsActual = false;         // the finger moved
    SlotDragEvents::DragSignal PreStart, ActualStart, Continue, PreEnd, ActualEnd;
};

RunStatic<Drag> TheDrag;

} // namespace

void SlotDragEvents::Describe(TypeBuilder<SlotDragEvents>& type)
{
    type.Base<Component>()
        .Implements<IPointerDownHandler, IPointerUpHandler, IBeginDragHandler, IDragHandler,
                    IEndDragHandler>();
}

SlotDragEvents::DragSignal& SlotDragEvents::OnPreDragStart()
{
    return TheDrag->PreStart;
}

SlotDragEvents::DragSignal& SlotDragEvents::OnActualDragStart()
{
    return TheDrag->ActualStart;
}

SlotDragEvents::DragSignal& SlotDragEvents::OnDragContinue()
{
    return TheDrag->Continue;
}

SlotDragEvents::DragSignal& SlotDragEvents::OnPreDragEnd()
{
    return TheDrag->PreEnd;
}

SlotDragEvents::DragSignal& SlotDragEvents::OnActualDragEnd()
{
    return TheDrag->ActualEnd;
}

ABaseSlotController* SlotDragEvents::CurrentlyDraggedSlot()
{
    return TheDrag->Slot;
}

bool SlotDragEvents::IsActualDragInProgress()
{
    return TheDrag->IsActual;
}

bool SlotDragEvents::IsOver(const PointerRecord& pointer, const SceneObject& object)
{
    return std::ranges::any_of(pointer.Hovered, [&](const Ref<SceneObject>& hovered) {
        return hovered && hovered->IsChildOf(object);
    });
}

void SlotDragEvents::OnCreate()
{
    _slotController = Get<ABaseSlotController>();
    if (auto windows = MergerGame::WindowMgr())
        windows->OnWindowEventSignal().Add({this, &SlotDragEvents::OnWindowEvent});
}

void SlotDragEvents::OnPointerDown(PointerRecord& pointer)
{
    _hasMoved = false;
    if (!_slotController->IsCurrentlyDraggable() || CurrentlyDraggedSlot())
        return;
    TheDrag->Slot = _slotController;
    TheDrag->Gesture = &pointer;
    // A pressed box turns into its unit in this call. Only later changes of the slot end the drag.
    OnPreDragStart().Dispatch(*_slotController, pointer);
    _slotController->SignalOnSlotContentChanged.Add({this, &SlotDragEvents::InterruptDrag});
}

// A finger and the hand that plays by itself may be on the board at once, even on the same slot. Only the one
// whose press began the drag can continue it.
bool SlotDragEvents::IsDraggedBy(const PointerRecord& pointer) const
{
    return CurrentlyDraggedSlot() == _slotController.Get() && TheDrag->Gesture.Get() == &pointer;
}

void SlotDragEvents::OnBeginDrag(PointerRecord& pointer)
{
    _hasMoved = true;
    if (!IsDraggedBy(pointer))
        return;
    _dragPointer = &pointer;
    TheDrag->IsActual = true;
    OnActualDragStart().Dispatch(*_slotController, pointer);
}

void SlotDragEvents::OnDrag(PointerRecord& pointer)
{
    if (!IsDraggedBy(pointer))
        return;
    ClampEventDataPosition(pointer);
    OnDragContinue().Dispatch(*_slotController, pointer);
}

void SlotDragEvents::OnPointerUp(PointerRecord& pointer)
{
    if (!IsDraggedBy(pointer))
        return ClickUndraggableItem(pointer);
    _slotController->SignalOnSlotContentChanged.Remove({this, &SlotDragEvents::InterruptDrag});
    ClampEventDataPosition(pointer);
    TheDrag->Slot = nullptr;
    OnPreDragEnd().Dispatch(*_slotController, pointer);
}

// Remote configuration may forbid dragging units that are on the track. A tap still calls them back.
void SlotDragEvents::ClickUndraggableItem(PointerRecord& pointer)
{
    if (!_hasMoved && !_slotController->IsCurrentlyDraggable() && _slotController->IsCurrentlyClickable() &&
        IsOver(pointer, Owner()))
        _slotController->OnClicked(pointer);
}

void SlotDragEvents::OnEndDrag(PointerRecord& pointer)
{
    if (_dragPointer.Get() != &pointer)
        return;
    _dragPointer = nullptr;
    TheDrag->IsActual = false;
    OnActualDragEnd().Dispatch(*_slotController, pointer);
}

// If the mode keeps dragged items within an area, moves the pointer to the nearest point inside it.
void SlotDragEvents::ClampEventDataPosition(PointerRecord& pointer)
{
    Ref<GameMode> mode = GameMode::Current();
    if (!mode || !mode->SlotManager() || !mode->DragClampArea ||
        dynamic_cast<TutorialPointerEventData*>(&pointer))
        return;
    const Rect area = ScreenRectOf(*mode->DragClampArea, mode->MainCanvas()->WorldCamera());
    const glm::vec2 clamped = glm::clamp(pointer.Position, area.Min, area.Max());
    if (clamped == pointer.Position)
        return;
    pointer.Position = clamped;
    pointer.Hovered = GameMode::GetRaycastHoveredSceneObjects(pointer);
}

// The release is marked as used, so it has no effect: the item stays where it is.
void SlotDragEvents::InterruptDrag()
{
    const Ref<PointerRecord> pointer = TheDrag->Gesture;
    if (!pointer || !IsDraggedBy(*pointer))
        return;
    pointer->Used = true;
    OnPointerUp(*pointer);
    OnEndDrag(*pointer);
}

void SlotDragEvents::OnWindowEvent(WindowEventType, WindowDetail*)
{
    if (!MergerGame::WindowMgr()->OpenedWindows().empty())
        InterruptDrag();
}

} // namespace game
