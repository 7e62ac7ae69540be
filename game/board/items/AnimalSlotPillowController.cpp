#include "game/board/items/AnimalSlotPillowController.h"

#include "game/board/drag/SlotDragEvents.h"
#include "game/board/items/SlotUnitController.h"
#include "game/skins/units/AnimalSkins.h"

namespace game
{
namespace
{

constexpr float ReturnDuration = 0.2f; // seconds: a dropped animal flies home first

} // namespace

void AnimalSlotPillowController::Describe(TypeBuilder<AnimalSlotPillowController>& type)
{
    type.Base<AColorableView>()
        .Field("animator", &AnimalSlotPillowController::_animator)
        .Field("pillows", &AnimalSlotPillowController::_pillowImages)
        .Field("color", &AnimalSlotPillowController::_defaultPillowColor);
}

void AnimalSlotPillowController::OnCreate()
{
    _parentSlot = GetInParents<ABaseSlotController>(true);
    AColorableView::OnCreate();
}

void AnimalSlotPillowController::OnShow()
{
    AColorableView::OnShow();
    Listen(_parentSlot->SignalOnSlotContentChanged, &AnimalSlotPillowController::OnContentChanged);
    Listen(SlotDragEvents::OnActualDragStart(), &AnimalSlotPillowController::OnDragStart);
    Listen(SlotDragEvents::OnActualDragEnd(), &AnimalSlotPillowController::OnDragEnd);
    SetIsOccupied(ColorOfAnimal(), false);
    UpdatePillowColor();
}

// Another animal gets a cushion of its own: the old one goes at once.
void AnimalSlotPillowController::OnContentChanged()
{
    _updating.Stop();
    SetIsOccupied(false, false);
    _updating = Start(UpdateAfter(0));
    UpdatePillowColor();
}

void AnimalSlotPillowController::OnDragStart(ABaseSlotController& dragged, PointerRecord&)
{
    if (&dragged != _parentSlot.Get())
        return;
    _updating.Stop();
    SetIsOccupied(false, true);
    UpdatePillowColor();
}

void AnimalSlotPillowController::OnDragEnd(ABaseSlotController& dragged, PointerRecord&)
{
    if (&dragged != _parentSlot.Get())
        return;
    _updating.Stop();
    _updating = Start(UpdateAfter(ReturnDuration));
}

Routine AnimalSlotPillowController::UpdateAfter(float seconds)
{
    if (seconds > 0)
        co_await Seconds(seconds);
    else
        co_await NextFrame();
    SetIsOccupied(ColorOfAnimal(), true);
    UpdatePillowColor();
}

const UnitMaterial* AnimalSlotPillowController::ColorOfAnimal() const
{
    auto* unit = _parentSlot->ContentAs<SlotUnitController>();
    const AUnitSkinDefinition* skin = unit ? unit->LinkedSkin() : nullptr;
    if (auto* animal = dynamic_cast<const AnimalSkinDefinitionNew*>(skin))
        return &animal->PillowColor;
    if (auto* little = dynamic_cast<const AnimalSkinDefinitionSmol*>(skin))
        return &little->PillowColor;
    return nullptr;
}

void AnimalSlotPillowController::SetIsOccupied(bool occupied, bool animate)
{
    _isOccupied = occupied;
    _animator->SetBool("IsOccupied", occupied);
    if (!animate)
        _animator->SetTrigger("Skip");
}

void AnimalSlotPillowController::UpdatePillowColor()
{
    const UnitMaterial* color = ColorOfAnimal();
    for (Image* image : _pillowImages)
        Apply(image, color ? *color : _defaultPillowColor);
}

} // namespace game
