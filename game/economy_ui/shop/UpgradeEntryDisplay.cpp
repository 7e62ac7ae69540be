#include "game/economy_ui/shop/UpgradeEntryDisplay.h"

#include "engine/motion/UiTweens.h"
#include "framework/core/scene/TweenShortcutExtensions.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/view/window/WindowManager.h"
#include "game/economy_ui/shop/ShopUpgradePurchaseWindowController.h"
#include "game/model/events/ShopUpgradeEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/hints/HintMessagesManager.h"
#include "game/shell/mode/ShopUpgradeTimer.h"
#include "game/shell/windows/WindowID.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/SoundModel.h"

namespace game
{
namespace
{

constexpr float CountDuration = 0.5f; // seconds
constexpr float FlashDuration = 0.06f;
constexpr float FlashFadeDuration = 0.1f;
constexpr float UpgradePunch = 0.25f, UpgradePunchDuration = 0.3f;
constexpr double MinSkippableSeconds = 10;

} // namespace

void UpgradeEntryDisplay::Describe(TypeBuilder<UpgradeEntryDisplay>& type)
{
    using Self = UpgradeEntryDisplay;
    type.Base<ListCell>()
        .Field("purchaseButtonAd", &Self::_purchaseButtonAd)
        .Field("purchaseButtonTimed", &Self::_purchaseButtonTimed)
        .Field("skipTimeAdButton", &Self::_skipTimeAdButton)
        .Field("claimButtonTimed", &Self::_claimButtonTimed)
        .Field("details", &Self::_detailsButton)
        .Field("price", &Self::_priceDisplay)
        .Field("skipTime", &Self::_skipButtonTimeSpanDisplay)
        .Field("duration", &Self::_upgradeDurationTimeSpanDisplay)
        .Field("badge", &Self::_numberAlertHint)
        .Field("timer", &Self::_timer)
        .Field("image", &Self::_image)
        .Field("flash", &Self::_flash)
        .Field("name", &Self::_nameLoc)
        .Field("level", &Self::_levelParam)
        .Field("currentValue", &Self::_currentLevelValue)
        .Field("nextValue", &Self::_nextLevelValue)
        .Field("timersEnabledToggle", &Self::_timersEnabledToggle)
        .Field("affordableToggle", &Self::_affordableToggle)
        .Field("ownedToggle", &Self::_ownedToggle)
        .Field("states", &Self::_stateBehaviour);
}

void UpgradeEntryDisplay::OnCreate()
{
    RemoteConfigFetcher::GetValueInto("shopupgrades_enable_timers", this,
                                      &UpgradeEntryDisplay::_timersEnabled);
}

void UpgradeEntryDisplay::OnEnable()
{
    if (Ref<Currency> wallet = Currency::Instance())
        Listen(wallet->SignalOnCurrencyChange, &UpgradeEntryDisplay::OnCurrencyChanged);
    Listen(_purchaseButtonAd->SignalVideoWatched, &UpgradeEntryDisplay::OnAdPurchaseVideoWatched);
    Listen(_purchaseButtonTimed->OnClick, &UpgradeEntryDisplay::OnTimedPurchaseClicked);
    Listen(_timer->SignalOnTimeChange(), &UpgradeEntryDisplay::ShowSkip);
    Listen(_skipTimeAdButton->SignalVideoStarted, &UpgradeEntryDisplay::OnSkipTimeVideoStarted);
    Listen(_skipTimeAdButton->SignalVideoWatched, &UpgradeEntryDisplay::OnSkipTimeVideoWatched);
    Listen(_claimButtonTimed->OnClick, &UpgradeEntryDisplay::OnClaimButtonTimedClicked);
    if (_detailsButton)
        Listen(_detailsButton->OnClick, &UpgradeEntryDisplay::ShowDetails);
}

void UpgradeEntryDisplay::OnDisable()
{
    _timer->SignalOnTimerStateChange().Remove({this, &UpgradeEntryDisplay::OnTimerStateChanged});
}

// ---- Display ------------------------------------------------------------------------------------

void UpgradeEntryDisplay::RefreshCellView()
{
    if (!Data)
        return;
    const std::string type = EnumName(Data->UpgType);
    _purchaseButtonAd->LocationID = "BuyUpgrade" + type;
    _purchaseButtonAd->SetBypassed(!ShopUpgradePurchaseWindowController::IsShopUpgradesCostVideos());
    _skipTimeAdButton->LocationID = "SkipUpgrade" + type;

    // A timer reports its state as soon as it gets an id, and the listener would refresh the list again.
    _timer->SignalOnTimerStateChange().Remove({this, &UpgradeEntryDisplay::OnTimerStateChanged});
    _timer->SetTimerID(ShopUpgradeTimer::ID(Data->UpgType));
    _timer->SignalOnTimerStateChange().Add({this, &UpgradeEntryDisplay::OnTimerStateChanged});

    const Ref<ShopUpgradeDefinition> definition = Economy->GetShopUpgradeDefinition(Data->UpgType);
    const GameModeTermSelector fallback("UI/" + type);
    _nameLoc->SetTerm((definition ? definition->NameTerm : fallback).Term());
    _image->SetSprite(GameMode->GameModeSkin()->GetUpgradeIconByType(Data->UpgType));

    const int level = CurrentLevel();
    Tween::KillOf(_currentLevelValue.Get()); // it may still be counting for the previous one
    _currentLevelValue->SetText(TextOf(ValueAt(level)));
    if (_levelParam && level > 0)
        _levelParam->SetValue(level);
    SetAlertNumber(0);
    _isAffordable = false;
    if (_timersEnabledToggle)
        _timersEnabledToggle->SetState(_timersEnabled);
    if (_detailsButton)
        _detailsButton->SetInteractable(!_timersEnabled);

    const State state = CurrentState();
    _stateBehaviour->ApplyState(state);
    if (state == State::Upgrading)
        ShowSkip(_timer->GetRemainingTimeInSeconds());
    if (state == State::MaxedOut)
        return;
    _nextLevel = level + 1;
    _nextLevelValue->SetText(TextOf(ValueAt(_nextLevel)));
    _upgradeDurationTimeSpanDisplay->SetTimeSpan(NextLevelDefinition().UpgradeDuration);
    if (!_timersEnabled) // without timers there is no duration
        _upgradeDurationTimeSpanDisplay->Owner().SetActive(false);
    if (state != State::Upgradable)
        return;
    if (_ownedToggle)
        _ownedToggle->SetState(level > 0);
    UpdatePurchasableState();
}

UpgradeEntryDisplay::State UpgradeEntryDisplay::CurrentState() const
{
    if (CurrentLevel() >= Economy->GetShopUpgradeMaxLevel(Data->UpgType))
        return State::MaxedOut;
    switch (_timer->State())
    {
    case TimerState::Running:
        return State::Upgrading;
    case TimerState::Expired:
        return State::Claimable;
    default:
        return State::Upgradable;
    }
}

void UpgradeEntryDisplay::UpdatePurchasableState()
{
    if (_nextLevel != CurrentLevel() + 1)
        return;
    _purchasePrice = Economy->GetShopUpgradePrice(Data->UpgType, _nextLevel);
    _isAffordable = Currency::Instance()->HasEnoughCurrency(_purchasePrice);
    if (_affordableToggle)
        _affordableToggle->SetState(_isAffordable);
    if (_isAffordable)
        _purchaseButtonAd->ResetSuppression();
    else
        _purchaseButtonAd->SuppressWithMessage(HintMessagesManager::InsufficientFundsTerm());
    _priceDisplay->SetCurrency(_purchasePrice);
    SetAlertNumber(Economy->GetNumAffordableUpgradeLevels(
        Data->UpgType, Currency::Instance()->GetCurrency(GameMode->PrimaryCurrency())));
}

void UpgradeEntryDisplay::SetAlertNumber(int number)
{
    if (_numberAlertHint)
        _numberAlertHint->SetAlertNumber(number);
}

const ShopUpgradeLevelDefinition& UpgradeEntryDisplay::NextLevelDefinition() const
{
    return Economy->GetShopUpgradeLevelDefinition(Data->UpgType, _nextLevel);
}

float UpgradeEntryDisplay::ValueAt(int level) const
{
    return level > 0 ? Economy->GetShopUpgradeValueAtLevel(Data->UpgType, level) : 0.f;
}

std::string UpgradeEntryDisplay::TextOf(float value) const
{
    return Economy->GetShopUpgradeDefinition(Data->UpgType)->ValueFormatter.FormatValue(value);
}

int UpgradeEntryDisplay::DurationSeconds() const
{
    return int(TimeSpan(NextLevelDefinition().UpgradeDuration).TotalSeconds());
}

// A video skips no more than the time left, and isn't offered for the last few seconds.
void UpgradeEntryDisplay::ShowSkip(double remainingSeconds)
{
    _skipTimeAdButton->Owner().SetActive(remainingSeconds >= MinSkippableSeconds);
    _skipButtonTimeSpanDisplay->SetTimeSpan(
        TimeSpan::FromSeconds(std::min(remainingSeconds, Economy->GetUpgradeSkipDuration().TotalSeconds())));
}

void UpgradeEntryDisplay::OnTimerStateChanged(TimerState)
{
    MergerGame::EventAggregator()->Trigger(EventRefreshUpgrades());
}

void UpgradeEntryDisplay::OnCurrencyChanged(CurrencyID currency, double, double, glm::vec3)
{
    if (Data && currency == GameMode->PrimaryCurrency() && CurrentState() == State::Upgradable)
        UpdatePurchasableState();
}

// ---- Purchases ----------------------------------------------------------------------------------

void UpgradeEntryDisplay::Celebrate()
{
    SoundModel::Play(&SoundModel::CashRegister);
    Tween::CompleteOf(&_image->Owner());
    BlendablePunchScale(_image->Owner(), glm::vec3(UpgradePunch), UpgradePunchDuration);
    if (!_flash)
        return;
    Tween::KillOf(_flash.Get());
    _flash->SetAlpha(1);
    _flash->Owner().SetActive(true);
    const Action<> hideFlash{this, [this] { _flash->Owner().SetActive(false); }};
    TweenFade(*_flash, 0, FlashFadeDuration).Delay(FlashDuration).OnComplete(hideFlash);
}

void UpgradeEntryDisplay::CountUpTo(int level)
{
    auto shown = std::make_shared<float>(ValueAt(level - 1));
    Tween::To([shown] { return *shown; },
              [this, shown](float value) {
                  *shown = value;
                  _currentLevelValue->SetText(TextOf(value));
              },
              ValueAt(level), CountDuration)
        .Ease(Ease::OutSine)
        .Target(_currentLevelValue);
    Tween::CompleteOf(&_currentLevelValue->Owner());
    BlendablePunchScale(_currentLevelValue->Owner(), glm::vec3(UpgradePunch), CountDuration);
}

template <class Event>
void UpgradeEntryDisplay::Announce(int level, int totalSeconds, int currentSeconds)
{
    EventAggregator& events = *MergerGame::EventAggregator();
    events.Trigger(Event(Data->UpgType, level, totalSeconds, currentSeconds));
    events.Trigger(EventRefreshUpgrades());
}

void UpgradeEntryDisplay::OnAdPurchaseVideoWatched()
{
    if (!Data || CurrentState() != State::Upgradable)
        return;
    if (!_isAffordable)
        return ShowInsufficientFundsHint(); // a button that needs no video doesn't say so itself
    const int level = _nextLevel;
    if (Economy->PurchaseShopUpgrade(Data->UpgType) != PurchaseUpgradeResult::Success)
        return;
    Celebrate();
    Announce<EventShopUpgradePurchase>(level, 0, 0);
    CountUpTo(level);
}

// Each step checks the state again: the second of two taps in one frame finds a running timer.
void UpgradeEntryDisplay::OnTimedPurchaseClicked()
{
    if (!Data || CurrentState() != State::Upgradable)
        return;
    if (!_isAffordable)
        return ShowInsufficientFundsHint();
    const int level = _nextLevel, duration = DurationSeconds();
    if (!Economy->PayForShopUpgrade(Data->UpgType))
        return;
    _timer->StartTimer(duration);
    Celebrate();
    Announce<EventShopUpgradePurchase>(level, duration, duration);
}

void UpgradeEntryDisplay::OnSkipTimeVideoStarted()
{
    _skipVideoTimerState = int(_timer->GetRemainingTimeInSeconds());
}

void UpgradeEntryDisplay::OnSkipTimeVideoWatched()
{
    const int remaining = std::exchange(_skipVideoTimerState, 0);
    if (!Data || CurrentState() != State::Upgrading)
        return;
    _timer->RemoveTime(Economy->GetUpgradeSkipDuration().TotalSeconds());
    Announce<EventShopUpgradeSkip>(_nextLevel, DurationSeconds(), remaining);
}

void UpgradeEntryDisplay::OnClaimButtonTimedClicked()
{
    if (!Data || CurrentState() != State::Claimable)
        return;
    const int level = _nextLevel, duration = DurationSeconds();
    _timer->RemoveExpiredTimer();
    Economy->ClaimShopUpgrade(Data->UpgType);
    Celebrate();
    Announce<EventShopUpgradeClaim>(level, duration, 0);
    CountUpTo(level);
}

// Levels bought in the details window take effect at once, so upgrades that take time don't open it.
void UpgradeEntryDisplay::ShowDetails()
{
    if (_timersEnabled || CurrentState() != State::Upgradable)
        return;
    MergerGame::WindowMgr()->OpenWindowOnRoot(
        WindowID::ShopUpgradePurchaseWindow,
        ShopUpgradePurchaseWindowContext{Economy->GetShopUpgradeDefinition(Data->UpgType), CurrentLevel()},
        {this, [](const WindowReturnData&) {
             if (Ref<EventAggregator> events = MergerGame::EventAggregator()) // null while the game quits
                 events->Trigger(EventRefreshUpgrades());
         }});
}

void UpgradeEntryDisplay::ShowInsufficientFundsHint()
{
    HintMessagesManager::Refuse(_priceDisplay->Owner(), HintMessagesManager::InsufficientFundsTerm());
}

} // namespace game
