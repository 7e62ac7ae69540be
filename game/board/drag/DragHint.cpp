#include "game/board/drag/DragHint.h"

#include "game/board/drag/SlotDragEvents.h"
#include "game/board/items/SlotUnitController.h"
#include "game/track/ABaseEarningArea.h"

namespace game
{

void DragHint::Describe(TypeBuilder<DragHint>& type)
{
    type.Base<Component>().Field("room", &DragHint::_room).Field("full", &DragHint::_full);
}

void DragHint::OnEnable()
{
    Component::OnEnable();
    Listen(SlotDragEvents::OnPreDragStart(), &DragHint::Refresh);
}

void DragHint::Refresh()
{
    const ABaseSlotController* slot = SlotDragEvents::CurrentlyDraggedSlot();
    const auto* unit = slot ? slot->ContentAs<SlotUnitController>() : nullptr;
    const bool isFull = unit && !unit->IsEarning() && GameMode::Current()->EarningArea()->IsFull();
    _room->SetActive(!isFull);
    _full->SetActive(isFull);
}

} // namespace game
