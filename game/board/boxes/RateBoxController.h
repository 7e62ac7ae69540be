#pragma once

#include "game/board/boxes/ABaseBoxController.h"

namespace game
{

// Invites the player to rate the game. If ignored, it disappears and asks another time.
class RateBoxController : public ABaseBoxController<RateBoxSO>
{
public:
    int GetBoxQuality() const override { return BoxQuality::RateBox; }
    bool IsCurrentlyDraggable() const override { return true; }
    bool IsCurrentlyClickable() const override { return true; }
    bool CanCurrentlyReceiveDragEvents() const override { return false; }
    bool ProcessClick() override;
    void OnSpawned() override;
    void OnDespawned() override;

    void CancelAutoRemove() { _autoRemove.Stop(); }
    void PostponeAndRemove();

private:
    Routine AutoRemoveRoutine();

    RoutineHandle _autoRemove;
};

} // namespace game
