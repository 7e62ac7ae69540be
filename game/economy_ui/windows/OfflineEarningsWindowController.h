#pragma once

#include "engine/motion/Curve.h"
#include "engine/ui/Button.h"
#include "engine/ui/Localize.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "framework/view/progress/AnchoredProgressBarFill.h"
#include "framework/view/state/StatePreset.h"
#include "game/economy_ui/buying/PurchaseWithDiamondsButton.h"
#include "game/economy_ui/video/VideoButtons.h"
#include "game/shell/windows/WindowControllerExtended.h"
#include "game/track/OfflineEarnings.h"

namespace game
{

// Welcomes the player back with what was earned meanwhile, and offers more of it for a video or diamonds. It
// doesn't pay anything itself: it closes with the player's choice.
class OfflineEarningsWindowController : public WindowControllerExtendedOf<OfflineEarningsContext>
{
public:
    static void Describe(TypeBuilder<OfflineEarningsWindowController>& type);

    float EaseDuration() const { return _easeDuration; }

    void PrepareToOpenWindow(const OfflineEarningsContext& context) override;
    void OnShow() override;
    void HandleBackKeyPress() override { OnClaimed(); }

private:
    void OnOfferIncreased(const OfflineEarningsContext& context) { PrepareToOpenWindow(Context = context); }
    void DisplayCurrency(CurrencyDisplay* display, const CurrencyAmount& amount, float duration);
    void OnClaimed();
    void OnTutorialClaimed();
    void OnVideoWatched() { CloseWindow(OfflineEarningsResult::DoubledForVideo); }
    void OnBought() { CloseWindow(OfflineEarningsResult::TripledForDiamonds); }

    Ref<Button> _claimButton, _closeButton;
    Ref<Button> _tutorialClaimButton; // may be null
    Ref<CurrencyDisplay> _earningsAmountDisplay, _multipliedEarningsAmountDisplay;
    Ref<CurrencyDisplay> _claimedAmountDisplay; // the amount again, on the button; may be null
    std::vector<Ref<AText>> _multiplierDisplays;
    Ref<LocalizationParameters> _videoMultiplierLocalizeParam, _diamondsMultiplierLocalizeParam; // PARAM1
    Ref<VideoButton> _videoRewardButton;
    Ref<PurchaseWithDiamondsButton> _diamondRewardButton;
    BaseStatePreset _layoutDefault, _layoutWithLimit;
    bool _useEase = true;
    float _easeDuration = 3; // seconds
    float _easeDurationMultiplied = 5;
    float _scaleFactor = 1.1f;
};

// Shows how much of the longest paid absence was used.
class OfflineEarningsLimitDisplay : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<OfflineEarningsLimitDisplay>& type);
    void OnShow() override;

private:
    void ShowAbsence(const OfflineEarningsContext& context);

    Ref<AnchoredProgressBarFill> _progressBar;
    Ref<AText> _offlineDurationText;
    Ref<LocalizationParameters> _limitHintText; // PARAM1: the limit
    float _tweenDuration = 0;                   // seconds
};

} // namespace game
