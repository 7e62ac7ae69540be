#include "game/meta/rewards/ShopFreeGems.h"

#include "framework/data/currency/Currency.h"
#include "framework/data/remote/CredibleNumber.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/view/window/WindowManager.h"
#include "game/model/events/OfferEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/hints/HintMessagesManager.h"
#include "game/shell/windows/WindowID.h"

namespace game
{
namespace
{

constexpr int MaxFreeGems = 1000;
constexpr float MinIntervalHours = 0.01f, MaxIntervalHours = 24 * 365;

} // namespace

void ShopFreeGemsConfig::Describe(TypeBuilder<ShopFreeGemsConfig>& type)
{
    type.Field("amount", &ShopFreeGemsConfig::Amount)
        .Field("interval_hrs", &ShopFreeGemsConfig::IntervalHrs)
        .Field("min_lvl", &ShopFreeGemsConfig::MinUnitLvl)
        .Field("multiplier", &ShopFreeGemsConfig::Multiplier);
}

void ShopFreeGemsConfig::ApplyRemoteValue()
{
    ShopFreeGemsConfig remote;
    if (!RemoteConfigFetcher::GetValueImmediately("shop_free_gems").TryGetTypedValue(remote))
        return;
    // A gift must never take anything, and never come twice in a row.
    remote.Amount = RemoteIfCredible("shop_free_gems.amount", Amount, remote.Amount, 1, MaxFreeGems);
    remote.IntervalHrs = RemoteIfCredible("shop_free_gems.interval_hrs", IntervalHrs, remote.IntervalHrs,
                                          MinIntervalHours, MaxIntervalHours);
    remote.Multiplier =
        RemoteIfCredible("shop_free_gems.multiplier", Multiplier, remote.Multiplier, 0, MaxCredibleFactor);
    *this = remote;
}

void ShopFreeGems::Describe(TypeBuilder<ShopFreeGems>& type)
{
    type.Base<AViewBehaviour>()
        .Field("amount", &ShopFreeGems::_amountDisplay)
        .Field("timer", &ShopFreeGems::_timerController)
        .Field("config", &ShopFreeGems::_config)
        .Field("claim", &ShopFreeGems::_claimButton)
        .Field("fakeClaim", &ShopFreeGems::_fakeClaimButton)
        .Field("multiplyReward", &ShopFreeGems::_multiplyRewardContext);
}

void ShopFreeGems::OnShow()
{
    AViewBehaviour::OnShow();
    _config.ApplyRemoteValue();
    _multiplyRewardContext.Multiplier = _config.Multiplier;
    Listen(_timerController->SignalOnTimerStateChange(), &ShopFreeGems::OnTimerStateChanged);
    Listen(_claimButton->OnClick, &ShopFreeGems::OnClaimClicked);
    if (_fakeClaimButton)
        Listen(_fakeClaimButton->OnClick, &ShopFreeGems::OnFakeClaimClicked);
    UpdateState();
}

void ShopFreeGems::UpdateState()
{
    _amountDisplay->SetCurrency(BaseAmount());
    const bool isReady = _timerController->State() != TimerState::Running;
    _claimButton->Owner().SetActive(isReady);
    if (_fakeClaimButton)
        _fakeClaimButton->Owner().SetActive(!isReady);
}

void ShopFreeGems::OnClaimClicked()
{
    if (_timerController->State() == TimerState::Running)
        return;
    if (_config.Multiplier > 1)
    {
        if (const Ref<WindowDetail> window = MergerGame::WindowMgr()->OpenWindowOnRoot(
                WindowID::MultiplyReward, _multiplyRewardContext.GetContextInstance(BaseAmount())))
            window->CallOnClosing({this, &ShopFreeGems::OnMultiplyAnswered});
        return;
    }
    Claim(BaseAmount());
    MergerGame::EventAggregator()->Trigger(EventFreeGemsClaimResult(BaseAmount().Value, {}, false));
}

void ShopFreeGems::OnMultiplyAnswered(const WindowReturnData& answer)
{
    const Ref<EventAggregator> events = MergerGame::EventAggregator();
    if (!events)
        return; // it closes because the game is quitting
    MultiplyRewardResult result;
    // A second window may have been open for the same gift.
    if (!answer.TryCastResult(result) || _timerController->State() == TimerState::Running)
    {
        events->Trigger(EventFreeGemsClaimResult(0, {}, true));
        return;
    }
    const CurrencyAmount amount = result.Multiplied ? result.MultipliedRewardAmount : result.BaseRewardAmount;
    Claim(amount);
    events->Trigger(EventFreeGemsClaimResult(amount.Value, result.Multiplied, false));
}

void ShopFreeGems::Claim(const CurrencyAmount& amount)
{
    constexpr float SecondsPerHour = 60 * 60;
    Currency::Instance()->AddCurrency(amount, true);
    _timerController->StartTimer(double(_config.IntervalHrs * SecondsPerHour));
}

void ShopFreeGems::OnFakeClaimClicked()
{
    HintMessagesManager::Refuse(_fakeClaimButton->Owner(), HintMessagesManager::TryAgainLaterTerm());
}

} // namespace game
