#include "game/economy_ui/windows/OfflineEarningsWindowController.h"

#include <algorithm>

#include "engine/motion/ObjectTweens.h"
#include "framework/core/helpers/DateTimeHelper.h"
#include "game/shell/ads/InterstitialDisplayManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/skins/SoundModel.h"

namespace game
{
void OfflineEarningsWindowController::Describe(TypeBuilder<OfflineEarningsWindowController>& type)
{
    using Self = OfflineEarningsWindowController;
    type.Base<WindowControllerExtended>()
        .Field("claim", &Self::_claimButton)
        .Field("close", &Self::_closeButton)
        .Field("tutorialClaim", &Self::_tutorialClaimButton)
        .Field("amount", &Self::_earningsAmountDisplay)
        .Field("multiplied", &Self::_multipliedEarningsAmountDisplay)
        .Field("multipliers", &Self::_multiplierDisplays)
        .Field("claimed", &Self::_claimedAmountDisplay)
        .Field("videoMultiplier", &Self::_videoMultiplierLocalizeParam)
        .Field("diamondsMultiplier", &Self::_diamondsMultiplierLocalizeParam)
        .Field("video", &Self::_videoRewardButton)
        .Field("diamonds", &Self::_diamondRewardButton)
        .Field("layoutDefault", &Self::_layoutDefault)
        .Field("layoutWithLimit", &Self::_layoutWithLimit)
        .Field("ease", &Self::_useEase)
        .Field("duration", &Self::_easeDuration)
        .Field("durationMultiplied", &Self::_easeDurationMultiplied)
        .Field("scale", &Self::_scaleFactor);
}

void OfflineEarningsWindowController::PrepareToOpenWindow(const OfflineEarningsContext& context)
{
    const OfflineEarningsSettings& settings = OfflineEarnings::Settings();
    const int videoFactor = std::max(settings.VideoMultiplier, 1);
    if (_diamondRewardButton)
        _diamondRewardButton->SetDiamondCost(settings.DiamondCost);
    for (const Ref<AText>& text : _multiplierDisplays)
        text->SetText("x" + std::to_string(videoFactor));
    if (_videoMultiplierLocalizeParam)
        _videoMultiplierLocalizeParam->SetParameterValue("PARAM1", std::to_string(videoFactor));
    if (_diamondsMultiplierLocalizeParam)
        _diamondsMultiplierLocalizeParam->SetParameterValue("PARAM1",
                                                            std::to_string(settings.DiamondMultiplier));
    DisplayCurrency(_earningsAmountDisplay, context.Amount, _easeDuration);
    DisplayCurrency(_claimedAmountDisplay, context.Amount, _easeDuration);
    DisplayCurrency(_multipliedEarningsAmountDisplay, double(videoFactor) * context.Amount,
                    _easeDurationMultiplied);
    (IsOfflineEarningsLimit(context.LimitSeconds) ? _layoutWithLimit : _layoutDefault).Apply();
    if (context.AllowInterstitialOnClose)
        SuppressInterstitialsOnClose = !*context.AllowInterstitialOnClose;
    SoundModel::Play(&SoundModel::CashRegister);
}

void OfflineEarningsWindowController::DisplayCurrency(CurrencyDisplay* display, const CurrencyAmount& amount,
                                                      float duration)
{
    if (!display)
        return;
    Tween::KillOf(display, true); // it may still be counting for the previous absence
    display->SetCurrency(amount.ID, _useEase ? 0 : amount.Value);
    if (!_useEase)
        return;
    auto count = [this, display, amount, duration] {
        Tween::Sequence()
            .Append(Tween::To([display] { return display->Amount(); },
                              [display](double value) { display->SetCurrency(value); }, amount.Value,
                              duration)
                        .Ease(Ease::OutCubic))
            .Join(TweenScale(display->Owner(), _scaleFactor, duration / 2).Loops(2, LoopType::Yoyo))
            .Target(display);
    };
    DoWhenShown({this, count});
}

void OfflineEarningsWindowController::OnShow()
{
    WindowControllerExtendedOf<OfflineEarningsContext>::OnShow();
    if (Context.GameMode)
        Listen(Context.GameMode->OfflineEarningsManager()->OnOfferIncreased,
               &OfflineEarningsWindowController::OnOfferIncreased);
    Listen(_claimButton->OnClick, &OfflineEarningsWindowController::OnClaimed);
    Listen(_closeButton->OnClick, &OfflineEarningsWindowController::OnClaimed);
    if (_tutorialClaimButton)
        Listen(_tutorialClaimButton->OnClick, &OfflineEarningsWindowController::OnTutorialClaimed);
    if (_videoRewardButton)
        Listen(_videoRewardButton->SignalVideoWatched, &OfflineEarningsWindowController::OnVideoWatched);
    if (_diamondRewardButton)
        Listen(_diamondRewardButton->SignalOnPurchaseSuccess, &OfflineEarningsWindowController::OnBought);
}

void OfflineEarningsWindowController::OnTutorialClaimed()
{
    constexpr double InterstitialDelayAfterTutorial = 30; // seconds without interstitials
    if (auto interstitials = AGame::Service<InterstitialDisplayManager>())
        interstitials->Cooldown.SetUnlessAlreadyLonger(InterstitialDelayAfterTutorial);
    CloseWindow(OfflineEarningsResult::TutorialClaim);
}

void OfflineEarningsWindowController::OnClaimed()
{
    CloseWindow(OfflineEarningsResult::ClaimedBaseValue);
    if (!SuppressInterstitialsOnClose)
        MergerGame::EventAggregator()->Trigger(EventOfflineEarningsDeclined());
}

// ---- The limit --------------------------------------------------------------------------------------

void OfflineEarningsLimitDisplay::Describe(TypeBuilder<OfflineEarningsLimitDisplay>& type)
{
    type.Base<AViewBehaviour>()
        .Field("bar", &OfflineEarningsLimitDisplay::_progressBar)
        .Field("duration", &OfflineEarningsLimitDisplay::_offlineDurationText)
        .Field("limit", &OfflineEarningsLimitDisplay::_limitHintText);
}

void OfflineEarningsLimitDisplay::OnShow()
{
    AViewBehaviour::OnShow();
    auto* window =
        dynamic_cast<OfflineEarningsWindowController*>(GetParentViewBehaviour(ViewBehaviourParentType::Root));
    if (!window || !IsOfflineEarningsLimit(window->Context.LimitSeconds))
    {
        Owner().SetActive(false);
        return;
    }
    _tweenDuration = window->EaseDuration();
    if (window->Context.GameMode)
        Listen(window->Context.GameMode->OfflineEarningsManager()->OnOfferIncreased,
               &OfflineEarningsLimitDisplay::ShowAbsence);
    ShowAbsence(window->Context);
}

void OfflineEarningsLimitDisplay::ShowAbsence(const OfflineEarningsContext& context)
{
    const double limit = context.LimitSeconds;
    const double used = std::min(context.OfflineDurationSeconds, limit);
    AnchoredProgressBarFill* bar = _progressBar;
    bar->SetFillAmount(0);
    Tween::KillOf(this); // it may still be filling for the previous absence
    Tween::To([bar] { return bar->FillAmount(); }, [bar](float fill) { bar->SetFillAmount(fill); },
              float(used / limit), _tweenDuration)
        .Ease(Ease::OutCubic)
        .Target(this);
    _offlineDurationText->SetText(DateTimeHelper::TimeToStringHighest2(used, " ") +
                                  (used >= limit ? " (MAX)" : ""));
    if (_limitHintText)
        _limitHintText->SetParameterValue("PARAM1", DateTimeHelper::TimeToStringRelevantValues(limit, " "));
}

} // namespace game
