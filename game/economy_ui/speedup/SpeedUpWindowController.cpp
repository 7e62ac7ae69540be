#include "game/economy_ui/speedup/SpeedUpWindowController.h"

#include "framework/core/helpers/DateTimeHelper.h"
#include "game/model/events/SpeedEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{
namespace
{

constexpr float FreeSeconds = 30;

} // namespace

void SpeedUpWindowController::Describe(TypeBuilder<SpeedUpWindowController>& type)
{
    using Self = SpeedUpWindowController;
    type.Base<FeatureWindowController>()
        .Operation("FirstTimeFreeActivation", &Self::FirstTimeFreeActivation)
        .Field("close", &Self::_closeButton)
        .Field("video", &Self::_videoButton)
        .Field("diamonds", &Self::_purchaseWithDiamondsButton)
        .Field("secondsPerActivation", &Self::_secPerActivationDisplay)
        .Field("timePerActivation", &Self::SecPerActivationParams)
        .Field("display", &Self::_speedUpDisplaySwitcher);
}

void SpeedUpWindowController::PrepareToOpenWindow(const Any& context)
{
    FeatureWindowController::PrepareToOpenWindow(context);
    _speedUpActivated = false;
    _speedUpDisplay = _speedUpDisplaySwitcher->SetCurrentInstance<SpeedUpDisplay>(
        GameMode::Current()->GameModeSkin()->SpeedUpDisplayTemplate);
    if (const auto* typed = context.TryGet<SpeedUpWindowContext>())
    {
        _speedEffect = typed->SpeedEffect;
        _speedUpDisplay->PrepareFor(*_speedEffect);
    }
    const std::string added =
        "+" + DateTimeHelper::TimeToIntervalDigital(double(SpeedMultiplier::SecondsPerActivation()), ":");
    if (_secPerActivationDisplay)
        _secPerActivationDisplay->SetText(added);
    if (SecPerActivationParams)
        SecPerActivationParams->SetParameterValue("PARAM1", added);
}

void SpeedUpWindowController::OnShow()
{
    FeatureWindowController::OnShow();
    Listen(_speedEffect->SignalOnTimeChange(), &SpeedUpWindowController::OnTimeChanged);
    OnTimeChanged(_speedEffect->GetRemainingTimeInSeconds());
    Listen(_closeButton->OnClick, &SpeedUpWindowController::CloseWithResult);
    Listen(_videoButton->SignalVideoWatched, &SpeedUpWindowController::OnVideoWatched);
    Listen(_purchaseWithDiamondsButton->SignalOnPurchaseSuccess, &SpeedUpWindowController::OnPurchased);
}

// ---- More time --------------------------------------------------------------------------------------

void SpeedUpWindowController::OnVideoWatched()
{
    Activate(float(SpeedMultiplier::SecondsPerActivation()), true, 0);
}

void SpeedUpWindowController::OnPurchased()
{
    Activate(float(SpeedMultiplier::SecondsPerActivation()), false,
             _purchaseWithDiamondsButton->DiamondCost());
}

void SpeedUpWindowController::FirstTimeFreeActivation()
{
    Activate(FreeSeconds, std::nullopt, 0);
}

void SpeedUpWindowController::Activate(float seconds, std::optional<bool> adWatched, double gemsSpent)
{
    _speedEffect->AddTimeOrStart(seconds);
    OnTimeChanged(_speedEffect->GetRemainingTimeInSeconds());
    _speedUpActivated = true;
    MergerGame::EventAggregator()->Trigger(
        EventSpeedUpActivated(adWatched, gemsSpent, seconds, _speedEffect->MultiplierValue()));
}

// ---- Closing ----------------------------------------------------------------------------------------

void SpeedUpWindowController::HandleBackKeyPress()
{
    CloseWithResult();
}

void SpeedUpWindowController::CloseWithResult()
{
    CloseWindow(SpeedUpWindowResult{_speedUpActivated, _speedUpDisplay->IsNitroActive()});
}

} // namespace game
