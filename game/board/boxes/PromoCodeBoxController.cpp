#include "game/board/boxes/PromoCodeBoxController.h"

#include "engine/motion/ObjectTweens.h"
#include "framework/view/window/WindowManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/windows/WindowID.h"

namespace game
{
namespace
{

constexpr float AlertPopDuration = 0.5f; // seconds

} // namespace

void PromoCodeBoxController::Describe(TypeBuilder<PromoCodeBoxController>& type)
{
    type.Base<ABaseBoxController<PromoCodeBoxSO>>().Field("alert", &PromoCodeBoxController::_alertIcon);
}

void PromoCodeBoxController::OnSpawned()
{
    ABoxController::OnSpawned();
    _alertIcon->SetLocalScale(0);
    TweenScale(*_alertIcon, glm::vec3(1), AlertPopDuration).Ease(Ease::OutBack);
}

bool PromoCodeBoxController::ProcessClick()
{
    if (WindowManager& windows = *MergerGame::WindowMgr(); !windows.GetOpenedWindow(WindowID::PromoCode))
        windows.OpenWindowOnRoot(WindowID::PromoCode);
    return true;
}

} // namespace game
