#pragma once

#include "game/board/boxes/ABaseBoxController.h"

namespace game
{

// Opens the window for promotion codes.
class PromoCodeBoxController : public ABaseBoxController<PromoCodeBoxSO>
{
public:
    static void Describe(TypeBuilder<PromoCodeBoxController>& type);

    int GetBoxQuality() const override { return BoxQuality::PromoCodeBox; }
    bool IsCurrentlyDraggable() const override { return true; }
    bool IsCurrentlyClickable() const override { return true; }
    bool CanCurrentlyReceiveDragEvents() const override { return false; }
    bool ProcessClick() override;
    void OnSpawned() override;

private:
    Ref<SceneObject> _alertIcon;
};

} // namespace game
