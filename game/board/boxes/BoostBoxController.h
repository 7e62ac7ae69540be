#pragma once

#include "engine/ui/Text.h"
#include "game/board/boxes/ABaseBoxController.h"

namespace game
{

// A box that holds a bonus and disappears after some seconds.
class BoostBoxController : public ABaseBoxController<BoostBoxSO>
{
public:
    static void Describe(TypeBuilder<BoostBoxController>& type);

    int GetBoxQuality() const override { return BoxQuality::BoostBox; }
    bool IsCurrentlyDraggable() const override { return CanBeOpened; }
    bool IsCurrentlyClickable() const override { return CanBeOpened; }
    bool CanCurrentlyReceiveDragEvents() const override { return CanBeOpened; }
    bool ProcessClick() override;

    void StartDestroyAnim(bool claimed);
    void OnSpawned() override;

    bool CanBeOpened = false;

protected:
    void OnInitialize(bool isOnLoad) override;

private:
    Routine ExpireRoutine();

    Ref<SceneObject> _timer; // shows how much time is left
    Ref<Image> _expirationFill;
    Ref<AText> _countdownNumber;
    RoutineHandle _expireRoutine;
};

} // namespace game
