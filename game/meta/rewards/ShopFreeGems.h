#pragma once

#include "engine/ui/Button.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "framework/data/timers/TimerController.h"
#include "game/Framework.h"
#include "game/model/windows/MultiplyRewardContext.h"

namespace game
{

// The remote value "shop_free_gems" may replace it.
struct ShopFreeGemsConfig
{
    static void Describe(TypeBuilder<ShopFreeGemsConfig>& type);
    void ApplyRemoteValue();

    int Amount = 3;
    float IntervalHrs = 8;
    int MinUnitLvl = 9; // for the badge, if no table says when features unlock
    int Multiplier = 0; // above 1: offers that many times as much for a video
};

// The shop's gift: a few diamonds every few hours.
class ShopFreeGems : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<ShopFreeGems>& type);

    static constexpr const char* TimerID = "shop_free_gems";

    void OnShow() override;

private:
    CurrencyAmount BaseAmount() const { return {CurrencyID::Diamonds, double(_config.Amount)}; }
    void OnTimerStateChanged(TimerState) { UpdateState(); }
    void UpdateState();
    void OnClaimClicked();
    void OnMultiplyAnswered(const WindowReturnData& answer);
    void OnFakeClaimClicked();
    void Claim(const CurrencyAmount& amount);

    Ref<CurrencyDisplay> _amountDisplay;
    Ref<TimerControllerInWindow> _timerController;
    ShopFreeGemsConfig _config;
    Ref<Button> _claimButton, _fakeClaimButton; // the second one may be null
    MultiplyRewardPreset _multiplyRewardContext;
};

} // namespace game
