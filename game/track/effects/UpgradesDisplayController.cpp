#include "game/track/effects/UpgradesDisplayController.h"

#include "engine/base/NumberText.h"
#include "game/model/economy/Economy.h"
#include "game/track/ABaseEarningArea.h"

namespace game
{
namespace
{

void ShowFactor(const Ref<SceneObject>& badge, const Ref<AText>& text, double factor)
{
    if (badge)
        badge->SetActive(factor > 1);
    text->SetText("x" + FormatNumber(factor, "0.00"));
}

} // namespace

void UpgradesDisplayController::Describe(TypeBuilder<UpgradesDisplayController>& type)
{
    using Self = UpgradesDisplayController;
    type.Base<AGameModeBehaviour>()
        .Field("earnings", &Self::_earningsGO)
        .Field("speed", &Self::_speedGO)
        .Field("earningsText", &Self::_earningsDisplay)
        .Field("speedText", &Self::_speedDisplay);
}

void UpgradesDisplayController::Initialize()
{
    ABaseEarningArea& area = *GameMode->EarningArea();
    Listen(GameMode->Economy().SignalOnUpdateEarnings, &UpgradesDisplayController::UpdateEarnings);
    Listen(area.OnSpeedMultiplierUpdated, &UpgradesDisplayController::UpdateSpeed);
    if (area.EarningsMultiplier())
        Listen(area.EarningsMultiplier()->SignalOnTimerStateChange(),
               &UpgradesDisplayController::UpdateEarnings);
    if (area.DoubleSpeed())
        Listen(area.DoubleSpeed()->SignalOnTimerStateChange(), &UpgradesDisplayController::UpdateSpeed);
    UpdateEarnings();
    UpdateSpeed();
}

void UpgradesDisplayController::UpdateEarnings()
{
    const Ref<TemporaryMultiplier>& multiplier = GameMode->EarningArea()->EarningsMultiplier();
    double factor = GameMode->Economy().EarningsMod();
    if (multiplier && multiplier->IsActive())
        factor *= double(multiplier->MultiplierValue());
    ShowFactor(_earningsGO, _earningsDisplay, factor);
}

void UpgradesDisplayController::UpdateSpeed()
{
    ShowFactor(_speedGO, _speedDisplay, double(GameMode->EarningArea()->GetSpeedFactor()));
}

} // namespace game
