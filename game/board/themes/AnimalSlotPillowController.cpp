#include "game/board/themes/AnimalSlotPillowController.h"

#include "framework/core/scene/ComponentExtensions.h"
#include "game/board/drag/SlotDragEvents.h"
#include "game/board/themes/AnimalSlotUnits.h"

namespace game
{
namespace
{

constexpr float LandingDuration = 0.2f; // seconds until a dropped animal has arrived

} // namespace

void AnimalSlotPillowController::Describe(TypeBuilder<AnimalSlotPillowController>& type)
{
    type.Base<AColorableView>()
        .Field("slot", &AnimalSlotPillowController::_parentSlot)
        .Field("animator", &AnimalSlotPillowController::_animator)
        .Field("images", &AnimalSlotPillowController::PillowImages)
        .Field("emptyColor", &AnimalSlotPillowController::DefaultPillowColor);
}

void AnimalSlotPillowController::OnShow()
{
    AColorableView::OnShow();
    Listen(_parentSlot->SignalOnSlotContentChanged, &AnimalSlotPillowController::OnContentChanged);
    Listen(SlotDragEvents::OnActualDragStart(), &AnimalSlotPillowController::OnDragStart);
    Listen(SlotDragEvents::OnActualDragEnd(), &AnimalSlotPillowController::OnDragEnd);
    SetOccupied(IsOccupied(), false);
    UpdateColor();
}

void AnimalSlotPillowController::OnContentChanged()
{
    _updateRoutine.Stop();
    SetOccupied(false, false);
    _updateRoutine = InvokeNextFrame(*this, {this, [this] { SetOccupied(IsOccupied(), true); }});
    UpdateColor();
}

void AnimalSlotPillowController::OnDragStart(ABaseSlotController& slot, PointerRecord&)
{
    if (&slot != _parentSlot)
        return;
    _updateRoutine.Stop();
    SetOccupied(false, true);
    UpdateColor();
}

void AnimalSlotPillowController::OnDragEnd(ABaseSlotController& slot, PointerRecord&)
{
    if (&slot == _parentSlot)
        _updateRoutine =
            InvokeAfterTime(*this, {this, &AnimalSlotPillowController::UpdateAnimated}, LandingDuration);
}

void AnimalSlotPillowController::UpdateAnimated()
{
    SetOccupied(IsOccupied(), true);
    UpdateColor();
}

void AnimalSlotPillowController::SetOccupied(bool occupied, bool animated)
{
    _animator->SetBool("IsOccupied", occupied);
    if (!animated)
        _animator->SetTrigger("Skip");
}

bool AnimalSlotPillowController::IsOccupied() const
{
    return _parentSlot->ContentAs<APillowSlotUnit>();
}

// ---- Colour -----------------------------------------------------------------------------------------

void AnimalSlotPillowController::UpdateColor()
{
    for (Image* image : PillowImages)
        Apply(image, PillowColor());
}

const UnitMaterial& AnimalSlotPillowController::PillowColor() const
{
    const auto* animal = _parentSlot->ContentAs<APillowSlotUnit>();
    const AUnitSkinDefinition* skin = animal ? animal->LinkedSkin() : nullptr;
    if (auto* newSkin = dynamic_cast<const AnimalSkinDefinitionNew*>(skin))
        return newSkin->PillowColor;
    if (auto* smolSkin = dynamic_cast<const AnimalSkinDefinitionSmol*>(skin))
        return smolSkin->PillowColor;
    return DefaultPillowColor;
}

} // namespace game
