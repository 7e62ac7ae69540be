#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "framework/data/timers/TimerController.h"
#include "framework/view/localization/LocalizationParams.h"
#include "framework/view/state/StateBehaviours.h"
#include "framework/view/toggles/AToggleableBehaviour.h"
#include "game/economy_ui/shop/ScrollerEntry.h"
#include "game/economy_ui/video/VideoButtons.h"
#include "game/shell/displays/TimeSpanDisplay.h"
#include "game/shell/hud/AffordableShopUpgradesNumberAlert.h"

namespace game
{

// A permanent upgrade: what it does now, what the next level does, and its price. With timers, a level is
// paid for, takes some time, which videos shorten, and is then claimed. Without them it takes effect at once.
class UpgradeEntryDisplay : public AScrollerEntryDisplay<UpgradeEntryData>
{
public:
    static void Describe(TypeBuilder<UpgradeEntryDisplay>& type);

    bool IsAffordable() const { return _isAffordable; }
    Button* PurchaseButtonAd() const { return _purchaseButtonAd->GetButton(); }
    // The one that is visible.
    Button* PurchaseButton() const
    {
        return _timersEnabled ? _purchaseButtonTimed.Get() : PurchaseButtonAd();
    }

    void RefreshCellView() override;
    void UpdatePurchasableState();
    void SetAlertNumber(int number);

    void OnCreate() override;
    void OnEnable() override;
    void OnDisable() override;

private:
    enum class State // named in content
    {
        Upgradable,
        Upgrading,
        Claimable,
        MaxedOut
    };

    int CurrentLevel() const { return Economy->GetShopUpgradeCurrentLevel(Data->UpgType); }
    const ShopUpgradeLevelDefinition& NextLevelDefinition() const;
    float ValueAt(int level) const;
    std::string TextOf(float value) const;
    State CurrentState() const;
    int DurationSeconds() const;

    void ShowSkip(double remainingSeconds);
    void OnTimerStateChanged(TimerState state);
    void OnCurrencyChanged(CurrencyID currency, double newValue, double difference, glm::vec3 position);
    void OnAdPurchaseVideoWatched();
    void OnTimedPurchaseClicked();
    void OnSkipTimeVideoStarted();
    void OnSkipTimeVideoWatched();
    void OnClaimButtonTimedClicked();
    void ShowDetails();
    void ShowInsufficientFundsHint();
    void Celebrate();
    void CountUpTo(int level);
    template <class Event>
    void Announce(int level, int totalSeconds, int currentSeconds);

    Ref<VideoButton> _purchaseButtonAd, _skipTimeAdButton;
    Ref<Button> _purchaseButtonTimed, _claimButtonTimed;
    Ref<Button> _detailsButton; // may be null
    Ref<CurrencyDisplay> _priceDisplay;
    Ref<TimeSpanDisplay> _skipButtonTimeSpanDisplay, _upgradeDurationTimeSpanDisplay;
    Ref<NumberAlertHintDisplay> _numberAlertHint; // may be null
    Ref<ITimerController> _timer;
    Ref<Image> _image;
    Ref<Image> _flash; // shown briefly after a purchase; may be null
    Ref<Localize> _nameLoc;
    Ref<AText> _currentLevelValue, _nextLevelValue;
    Ref<LocalizationSingleIntParam> _levelParam;                                     // may be null
    Ref<AToggleableBehaviour> _timersEnabledToggle, _affordableToggle, _ownedToggle; // may be null
    Ref<AMultiStateBehaviour> _stateBehaviour;

    int _nextLevel = 0;
    CurrencyAmount _purchasePrice;
    bool _timersEnabled = false;
    bool _isAffordable = false;
    int _skipVideoTimerState = 0; // seconds left when the video began
};

} // namespace game
