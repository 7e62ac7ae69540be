#include "game/board/drag/DragHint.h"

#include "game/board/drag/SlotDragEvents.h"
#include "game/board/items/SlotUnitController.h"
#include "game/track/AEarningArea.h"

namespace game
{

void DragHint::Describe(TypeBuilder<DragHint>& type)
{
    type.Base<SwitchDuringDrag>().Field("room", &DragHint::_roomHint).Field("full", &DragHint::_fullHint);
}

void DragHint::OnEnable()
{
    SwitchDuringDrag::OnEnable();
    Listen(ABaseSlotController::SignalOnContentChanged(), &DragHint::OnContentChanged);
}

void DragHint::OnPreDragStart(ABaseSlotController& slot, PointerRecord& pointer)
{
    _pointer = &pointer;
    SceneObject* hint = GetHintFor(slot);
    if (!hint)
        return SwitchBack();
    _roomHint->SetActive(hint == _roomHint.Get());
    _fullHint->SetActive(hint == _fullHint.Get());
    SwitchDuringDrag::OnPreDragStart(slot, pointer);
}

void DragHint::OnPreDragEnd(ABaseSlotController& slot, PointerRecord& pointer)
{
    _pointer = nullptr;
    if (_fullHint->IsActiveSelf() && SlotDragEvents::IsActualDragInProgress())
        SwitchBack(); // a full road refuses the unit with a message of its own
    else
        SwitchDuringDrag::OnPreDragEnd(slot, pointer);
}

// A crate turns into its car while it is pressed.
void DragHint::OnContentChanged(ABaseSlotController& slot)
{
    if (_pointer && &slot == SlotDragEvents::CurrentlyDraggedSlot())
        OnPreDragStart(slot, *_pointer);
}

SceneObject* DragHint::GetHintFor(const ABaseSlotController& slot) const
{
    const auto* unit = slot.ContentAs<SlotUnitController>();
    const Ref<GameMode> mode = GameMode::Current();
    if (!unit || !mode)
        return nullptr;
    const ABaseEarningArea& area = *mode->EarningArea();
    if (!dynamic_cast<const AEarningArea*>(&area)) // without a road, the hint is about merging
        return unit->Level() < mode->Definition()->GetMaxUnitLevel() ? _roomHint.Get() : nullptr;
    if (unit->IsEarning() || area.DisableTrackInteraction())
        return nullptr;
    return area.IsFull() ? _fullHint : _roomHint;
}

} // namespace game
