#pragma once

#include "engine/motion/Animator.h"
#include "game/board/items/BaseSlotItemController.h"

namespace game
{

// A crate with a unit in it. It opens when it is tapped or dragged, and by itself after a while.
class UnitBoxController : public ASlotItemController<UnitBoxSO>, public IHasUnitLevel
{
public:
    static void Describe(TypeBuilder<UnitBoxController>& type);

    // (box, at once): the unit takes its place while the box still plays its opening.
    static Signal<UnitBoxController&, bool>& OpenSignal();

    int GetUnitLevel() const override { return LinkedData()->UnitLevel; }
    int GetBoxQuality() const { return LinkedData()->BoxQuality; }
    bool IsBox() const override { return true; }
    void Open(bool immediately);
    void Despawn(); // at the end of the opening animation

    Sprite* GetDragSprite() const override;
    glm::vec2 GetDragSpriteSize() const override { return _boxImage->Owner().Size(); }
    bool IsCompatibleWith(const BaseSlotItemController* other) const override;
    bool IsCurrentlyDraggable() const override { return _canBeOpened; }
    bool IsCurrentlyClickable() const override { return _canBeOpened; }
    bool CanCurrentlyReceiveDragEvents() const override;
    bool ProcessClick() override;
    void OnPreDragStart() override;
    void OnAnySlotDragEnd() override {}
    void OnSpawned() override;

protected:
    void OnInitialize(bool isOnLoad) override;

private:
    Routine AutoOpenRoutine();

    Ref<Image> _boxImage;
    Ref<Animator> _animator;
    RoutineHandle _autoOpen;
    bool _canBeOpened = false;
};

} // namespace game
