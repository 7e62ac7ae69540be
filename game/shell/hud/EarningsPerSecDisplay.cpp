#include "game/shell/hud/EarningsPerSecDisplay.h"

#include "framework/data/currency/LargeCurrencyFormatter.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/mode/Managers.h"

namespace game
{
namespace
{

constexpr double ShortenedFrom = 1'000'000;

} // namespace

void EarningsPerSecDisplay::Describe(TypeBuilder<EarningsPerSecDisplay>& type)
{
    type.Base<AAutoGameModeBehaviour>().Field("text", &EarningsPerSecDisplay::EarningsDisplayText,
                                              Field::Main);
}

void EarningsPerSecDisplay::OnGameModeLinked()
{
    ListenInMode(GameMode->EarningArea()->OnEarningsPerSecondChanged, &EarningsPerSecDisplay::Refresh);
    Refresh();
}

void EarningsPerSecDisplay::Refresh()
{
    EarningsDisplayText->SetText(
        LargeCurrencyFormatter::Convert(GameMode->EarningArea()->GetEarningsPerSec(true), ShortenedFrom) +
        "/s");
}

} // namespace game
