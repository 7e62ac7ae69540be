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
constexpr const char* FullTerm = "hint_turbo_full";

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
        .Field("turboLine", &Self::_turboLine)
        .Field("nitroLine", &Self::_nitroLine)
        .Field("display", &Self::_speedUpDisplaySwitcher);
}

// Listens even while the window is closed: a watched video may be reported late.
void SpeedUpWindowController::OnCreate()
{
    FeatureWindowController::OnCreate();
    _videoButton->SignalVideoWatched.Add({this, &SpeedUpWindowController::OnVideoWatched});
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
    Listen(_speedEffect->SignalOnTimerStateChange(), &SpeedUpWindowController::ShowTime); // when it ends
    _isFull.reset();
    ShowTime();
    Listen(_closeButton->OnClick, &SpeedUpWindowController::CloseWithResult);
    Listen(_purchaseWithDiamondsButton->SignalOnPurchaseSuccess, &SpeedUpWindowController::OnPurchased);
}

void SpeedUpWindowController::OnTimeChanged(double secondsLeft)
{
    _speedUpDisplay->UpdateTimeDisplay(secondsLeft);
    _turboLine->SetActive(!_speedUpDisplay->IsNitroActive());
    _nitroLine->SetActive(_speedUpDisplay->IsNitroActive());
    // Time is sold only if all of it fits.
    const bool isFull =
        secondsLeft + SpeedMultiplier::SecondsPerActivation() > SpeedMultiplier::MaxDuration();
    if (std::exchange(_isFull, isFull) == isFull)
        return;
    if (isFull)
    {
        _videoButton->SuppressWithMessage(FullTerm);
        _purchaseWithDiamondsButton->DisableWithMessage(FullTerm);
    }
    else
    {
        _videoButton->ResetSuppression();
        _purchaseWithDiamondsButton->ReEnable();
    }
}

// ---- Adding time ------------------------------------------------------------------------------------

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
    ShowTime();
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
