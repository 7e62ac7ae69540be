#include "game/economy_ui/video/LuckyWheelButton.h"

#include "framework/view/window/WindowManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/wheel/LuckyWheel.h"
#include "game/shell/windows/WindowID.h"

namespace game
{

void LuckyWheelButton::Describe(TypeBuilder<LuckyWheelButton>& type)
{
    type.Base<AViewBehaviour>()
        .Field("highlights", &LuckyWheelButton::HighlightObjects)
        .Field("animator", &LuckyWheelButton::HighlightAnimator)
        .Field("button", &LuckyWheelButton::Button);
}

void LuckyWheelButton::OnShow()
{
    AViewBehaviour::OnShow();
    Listen(Button->OnClick, &LuckyWheelButton::OpenWheel);
    if (Ref<RegeneratingCurrency> spins = LuckyWheel::AdsPerDay())
    {
        Listen(spins->SignalOnValueChanged, &LuckyWheelButton::UpdateHighlight);
        UpdateHighlight();
    }
}

void LuckyWheelButton::OpenWheel()
{
    MergerGame::WindowMgr()->OpenWindowOnRoot(WindowID::LuckyWheel);
}

void LuckyWheelButton::UpdateHighlight()
{
    const bool hasSpins = LuckyWheel::AdsPerDay()->CurrentValue() > 0;
    for (const Ref<SceneObject>& object : HighlightObjects)
        if (object)
            object->SetActive(hasSpins);
    if (HighlightAnimator)
        HighlightAnimator->SetEnabled(hasSpins);
}

} // namespace game
