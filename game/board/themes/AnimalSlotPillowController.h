#pragma once

#include "engine/motion/Animator.h"
#include "game/board/slots/ABaseSlotController.h"
#include "game/skins/views/AColorableView.h"

namespace game
{

// The pillow on a slot: pressed flat and coloured by the animal that lies on it.
class AnimalSlotPillowController : public AColorableView
{
public:
    static void Describe(TypeBuilder<AnimalSlotPillowController>& type);

    std::vector<Ref<Image>> PillowImages;
    UnitMaterial DefaultPillowColor;

    void OnShow() override;

private:
    void OnContentChanged();
    void OnDragStart(ABaseSlotController& slot, PointerRecord& pointer);
    void OnDragEnd(ABaseSlotController& slot, PointerRecord& pointer);
    void UpdateAnimated();
    void SetOccupied(bool occupied, bool animated);
    bool IsOccupied() const;
    void UpdateColor();
    const UnitMaterial& PillowColor() const;

    Ref<ABaseSlotController> _parentSlot;
    Ref<Animator> _animator;
    RoutineHandle _updateRoutine;
};

} // namespace game
