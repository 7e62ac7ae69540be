#include "game/economy_ui/hud/EarningsPerSecDisplay.h"

#include "engine/motion/Tween.h"
#include "framework/data/currency/LargeCurrencyFormatter.h"
#include "game/shell/mode/GameMode.h"
#include "game/track/AEarningArea.h"

namespace game
{
namespace
{

constexpr double ShorteningThreshold = 1'000'000;
constexpr float EarningsCountDuration = 0.4f; // seconds

} // namespace

void EarningsPerSecDisplay::Describe(TypeBuilder<EarningsPerSecDisplay>& type)
{
    type.Base<AAutoGameModeBehaviour>().Field("text", &EarningsPerSecDisplay::EarningsDisplayText,
                                              Field::Main);
}

void EarningsPerSecDisplay::OnGameModeLinked()
{
    ListenInMode(GameMode->EarningArea()->OnEarningsPerSecondChanged, &EarningsPerSecDisplay::Refresh);
    Tween::KillOf(this); // it may still be counting for the previous mode
    Show(GameMode->EarningArea()->GetEarningsPerSec(true));
}

void EarningsPerSecDisplay::Refresh()
{
    Tween::KillOf(this);
    Tween::To([this] { return _shownEarnings; }, [this](double value) { Show(value); },
              GameMode->EarningArea()->GetEarningsPerSec(true), EarningsCountDuration)
        .Ease(Ease::OutSine)
        .Target(this);
}

void EarningsPerSecDisplay::Show(double earnings)
{
    _shownEarnings = earnings;
    EarningsDisplayText->SetText(LargeCurrencyFormatter::Convert(earnings, ShorteningThreshold) + "/s");
}

} // namespace game
