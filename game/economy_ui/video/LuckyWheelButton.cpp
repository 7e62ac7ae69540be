#include "game/economy_ui/video/LuckyWheelButton.h"

#include "game/shell/wheel/LuckyWheel.h"

namespace game
{

void LuckyWheelButton::OnShow()
{
    AHighlightButton::OnShow();
    if (Ref<RegeneratingCurrency> spins = LuckyWheel::AdsPerDay())
    {
        Listen(spins->SignalOnValueChanged, &LuckyWheelButton::UpdateHighlight);
        UpdateHighlight();
    }
}

void LuckyWheelButton::UpdateHighlight()
{
    SetHighlight(LuckyWheel::AdsPerDay()->CurrentValue() > 0);
}

} // namespace game
