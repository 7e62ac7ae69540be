#include "game/economy_ui/speedup/SpeedUpDisplay.h"

#include <algorithm>
#include <cmath>

#include "framework/core/helpers/DateTimeHelper.h"
#include "game/model/events/SpeedEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"

namespace game
{
namespace
{

float FractionOfMax(double seconds)
{
    return std::clamp(float(seconds / SpeedMultiplier::MaxDuration()), 0.f, 1.f);
}

} // namespace

// ---- Nitro zone -------------------------------------------------------------------------------------

void NitroDisplayController::Describe(TypeBuilder<NitroDisplayController>& type)
{
    type.Base<AViewBehaviour>()
        .Field("fill", &NitroDisplayController::_nitroFillImage, Field::Main)
        .Field("min", &NitroDisplayController::_rangeMin)
        .Field("max", &NitroDisplayController::_rangeMax);
}

void NitroDisplayController::PrepareFor(SpeedMultiplier& speedEffect)
{
    _speedEffect = &speedEffect;
    UpdateFill();
}

void NitroDisplayController::OnShow()
{
    AViewBehaviour::OnShow();
    _economy = &GameMode::Current()->Economy();
    Listen(_economy->SignalOnShopUpgradePurchased, &NitroDisplayController::OnUpgradePurchased);
}

void NitroDisplayController::OnHide()
{
    _economy = nullptr;
    AViewBehaviour::OnHide();
}

void NitroDisplayController::OnUpgradePurchased(UpgradeType type, int)
{
    if (type == UpgradeType::Nitro)
        UpdateFill();
}

void NitroDisplayController::UpdateFill()
{
    if (_speedEffect)
        _nitroFillImage->SetFillAmount(
            std::lerp(_rangeMax, _rangeMin, FractionOfMax(_speedEffect->GetNitroThreshold())));
}

// ---- Gauge ------------------------------------------------------------------------------------------

void SpeedUpDisplay::Describe(TypeBuilder<SpeedUpDisplay>& type)
{
    using Self = SpeedUpDisplay;
    type.Base<AViewBehaviour>()
        .Field("time", &Self::_timeRemainingDisplay)
        .Field("nitroTime", &Self::_nitroTimeRemainingDisplay)
        .Field("bar", &Self::_timeRemainingBar)
        .Field("animator", &Self::_bottleAnimator)
        .Field("nitro", &Self::_nitroDisplay)
        .Field("min", &Self::_rangeMin)
        .Field("max", &Self::_rangeMax)
        .Field("arrow", &Self::_arrow)
        .Field("arrowMin", &Self::_arrowRotationMin)
        .Field("arrowMax", &Self::_arrowRotationMax);
}

void SpeedUpDisplay::PrepareFor(SpeedMultiplier& speedEffect)
{
    const Action<TimerState> forget{this, &SpeedUpDisplay::ForgetEndedNitro};
    if (_speedEffect)
        _speedEffect->SignalOnTimerStateChange().Remove(forget);
    _speedEffect = &speedEffect;
    _speedEffect->SignalOnTimerStateChange().Add(forget);
    if (_nitroDisplay)
        _nitroDisplay->PrepareFor(speedEffect);
}

// Called even while the window is closed: the nitro that runs when it opens again may be another one.
void SpeedUpDisplay::ForgetEndedNitro()
{
    if (_nitroActive && !_speedEffect->IsNitroActive())
        SetAnimatorBool("Nitro", _nitroActive = false);
}

void SpeedUpDisplay::SetAnimatorBool(const char* name, bool value)
{
    if (_bottleAnimator)
        _bottleAnimator->SetBool(name, value);
}

void SpeedUpDisplay::UpdateTimeDisplay(double secondsLeft)
{
    const double left = std::max(secondsLeft, 0.0);
    const std::string text = DateTimeHelper::TimeToIntervalDigital(left, ":");
    _timeRemainingDisplay->SetText(text.empty() ? "00:00" : text);
    if (_timeRemainingBar)
        _timeRemainingBar->SetFillAmount(std::lerp(_rangeMin, _rangeMax, FractionOfMax(left)));
    if (_arrow)
        _arrow->SetLocalEuler({0, 0, std::lerp(_arrowRotationMin, _arrowRotationMax, FractionOfMax(left))});

    const bool isActive = left > 0;
    if (_speedActive != isActive)
        SetAnimatorBool("Active", _speedActive = isActive);

    const bool isNitro = _speedEffect->IsNitroActive();
    if (_nitroActive != isNitro)
    {
        SetAnimatorBool("Nitro", _nitroActive = isNitro);
        if (isNitro)
            MergerGame::EventAggregator()->Trigger(EventNitroActivated());
    }
    if (!_nitroTimeRemainingDisplay)
        return;
    _nitroTimeRemainingDisplay->Owner().SetActive(_nitroActive);
    if (_nitroActive)
        _nitroTimeRemainingDisplay->SetText(DateTimeHelper::TimeToIntervalDigital(
            std::max(left - _speedEffect->GetNitroThreshold(), 0.0), ":"));
}

} // namespace game
