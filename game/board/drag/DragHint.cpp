#include "game/board/drag/DragHint.h"

#include "game/board/drag/SlotDragEvents.h"
#include "game/board/items/SlotUnitController.h"
#include "game/track/AEarningArea.h"

namespace game
{

void DragHint::Describe(TypeBuilder<DragHint>& type)
{
    type.Base<SwitchDuringDrag>().Field("room", &DragHint::_room).Field("full", &DragHint::_full);
}

void DragHint::OnEnable()
{
    SwitchDuringDrag::OnEnable();
    Listen(ABaseSlotController::SignalOnContentChanged(), &DragHint::OnContentChanged);
}

void DragHint::OnPreDragStart(ABaseSlotController& slot, PointerRecord& pointer)
{
    _pointer = &pointer;
    SceneObject* line = LineFor(slot);
    if (!line)
        return SwitchBack();
    _room->SetActive(line == _room.Get());
    _full->SetActive(line == _full.Get());
    SwitchDuringDrag::OnPreDragStart(slot, pointer);
}

void DragHint::OnPreDragEnd(ABaseSlotController& slot, PointerRecord& pointer)
{
    _pointer = nullptr;
    if (_full->IsActiveSelf() && SlotDragEvents::IsActualDragInProgress())
        SwitchBack(); // the road itself shows that it is full
    else
        SwitchDuringDrag::OnPreDragEnd(slot, pointer);
}

// A crate turns into its car while it is pressed.
void DragHint::OnContentChanged(ABaseSlotController& slot)
{
    if (_pointer && &slot == SlotDragEvents::CurrentlyDraggedSlot())
        OnPreDragStart(slot, *_pointer);
}

SceneObject* DragHint::LineFor(const ABaseSlotController& slot) const
{
    const auto* unit = slot.ContentAs<SlotUnitController>();
    const Ref<GameMode> mode = GameMode::Current();
    if (!unit || !mode)
        return nullptr;
    const ABaseEarningArea& area = *mode->EarningArea();
    if (!dynamic_cast<const AEarningArea*>(&area)) // without a road, the hint is about merging
        return unit->Level() < mode->Definition()->GetMaxUnitLevel() ? _room.Get() : nullptr;
    if (unit->IsEarning() || area.DisableTrackInteraction())
        return nullptr;
    return area.IsFull() ? _full : _room;
}

} // namespace game
