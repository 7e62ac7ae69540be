#pragma once

#include "game/board/boxes/ABaseBoxController.h"

namespace game
{

// A crate with a unit in it. It opens when it is tapped or dragged, and by itself after a while.
class UnitBoxController : public ABaseBoxController<UnitBoxSO>, public IHasUnitLevel
{
public:
    static void Describe(TypeBuilder<UnitBoxController>& type);

    // (box, immediately): the unit takes the slot while the box still plays its opening animation.
    static Signal<UnitBoxController&, bool>& OpenSignal();

    int GetUnitLevel() const override { return LinkedData()->UnitLevel; }
    int GetBoxQuality() const override { return LinkedData()->BoxQuality; }
    void Open(bool immediately);
    void CancelAutoOpen() { _autoOpen.Stop(); } // it then waits for a tap

    Sprite* GetDragSprite() const override;
    bool IsCompatibleWith(const BaseSlotItemController* other) const override;
    bool IsCurrentlyDraggable() const override { return _canBeOpened; }
    bool IsCurrentlyClickable() const override { return _canBeOpened; }
    bool CanCurrentlyReceiveDragEvents() const override;
    bool ProcessClick() override;
    void OnPreDragStart() override;
    void OnDragStart() override {} // it is open by then
    void OnAnySlotDragEnd() override {}
    void OnSpawned() override;

private:
    Routine AutoOpenRoutine();

    RoutineHandle _autoOpen;
    bool _canBeOpened = false;
};

} // namespace game
