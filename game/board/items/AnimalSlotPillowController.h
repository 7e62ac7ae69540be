#pragma once

#include "engine/motion/Animator.h"
#include "game/board/slots/ABaseSlotController.h"
#include "game/skins/views/AColorableView.h"

namespace game
{

// The cushion in a slot: it comes when an animal sits down there, in the animal's colour.
class AnimalSlotPillowController : public AColorableView
{
public:
    static void Describe(TypeBuilder<AnimalSlotPillowController>& type);

    bool IsOccupied() const { return _isOccupied; }

    void OnCreate() override;
    void OnShow() override;

private:
    void OnContentChanged();
    void OnDragStart(ABaseSlotController& dragged, PointerRecord& pointer);
    void OnDragEnd(ABaseSlotController& dragged, PointerRecord& pointer);
    Routine UpdateAfter(float seconds); // 0: in the next frame

    const UnitMaterial* ColorOfAnimal() const; // null: there is none
    void SetIsOccupied(bool occupied, bool animate);
    void UpdatePillowColor();

    Ref<ABaseSlotController> _parentSlot; // above it
    Ref<Animator> _animator;
    std::vector<Ref<Image>> _pillowImages;
    UnitMaterial _defaultPillowColor;
    bool _isOccupied = false;
    RoutineHandle _updating;
};

} // namespace game
