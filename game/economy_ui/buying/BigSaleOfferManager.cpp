#include "game/economy_ui/buying/BigSaleOfferManager.h"

#include <algorithm>

#include "engine/base/Random.h"
#include "framework/core/helpers/DateTimeHelper.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/remote/CredibleNumber.h"
#include "framework/data/timers/TimerManager.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/OfferEvents.h"
#include "game/model/events/UnitEvents.h"
#include "game/shell/boot/MergerGame.h"

namespace game
{

void BigSaleConfig::Describe(TypeBuilder<BigSaleConfig>& type)
{
    type.Field("Enabled", &BigSaleConfig::Enabled)
        .Field("OfferedUnitCount", &BigSaleConfig::OfferedUnitCount)
        .Field("DiamondCost", &BigSaleConfig::DiamondCost)
        .Field("CooldownSeconds", &BigSaleConfig::CooldownSeconds)
        .Field("TriggerChance", &BigSaleConfig::TriggerChance)
        .Field("MinUnitLevel", &BigSaleConfig::MinUnitLevel);
}

void BigSaleOfferManager::Describe(TypeBuilder<BigSaleOfferManager>& type)
{
    type.Base<GameModeService<BigSaleOfferManager>>().Field("window",
                                                            &BigSaleOfferManager::_bigSaleWindowDefinition);
}

Saved<DateTime>& BigSaleOfferManager::LastBigSaleTriggerTime() const
{
    return GameMode->Economy().State().LastBigSaleOfferTriggerTime;
}

bool BigSaleOfferManager::IsBigSaleReady()
{
    const BigSaleConfig& config = _configRemote.Value();
    return DateTimeHelper::SecondsSince(LastBigSaleTriggerTime(), TimerManager::Now()) >=
               config.CooldownSeconds &&
           GameMode->Economy().LifetimeLastUnitLevelDiscovered() >= config.MinUnitLevel;
}

bool BigSaleOfferManager::TryTriggerBigSale(int unitLevel)
{
    const BigSaleConfig& config = _configRemote.Value();
    if (!GameMode || !config.Enabled || !IsBigSaleReady())
        return false;
    const CurrencyAmount price = GameMode->Economy().GetUnitCoinPrice(unitLevel);
    if (!Currency::Instance()->HasEnoughCurrency(price) || random::Range(0.f, 1.f) > config.TriggerChance)
        return false;

    constexpr int MaxUnits = 100, MaxCost = 10'000; // a remote value may be anything
    const BigSaleContext offer{
        GameMode, unitLevel,
        RemoteIfCredible("big_sale_config.OfferedUnitCount", BigSaleConfig().OfferedUnitCount,
                         config.OfferedUnitCount, 1, MaxUnits),
        RemoteIfCredible("big_sale_config.DiamondCost", 0, config.DiamondCost, 0, MaxCost)};
    auto settle = [this, mode = GameMode, price](const WindowReturnData& answer) {
        if (mode)
            Settle(*mode, price, answer);
    };
    const Ref<WindowDetail> window =
        MergerGame::WindowMgr()->OpenWindowOnRoot(_bigSaleWindowDefinition.Get(), offer);
    if (!window)
        return false;
    window->CallOnClosing({this, settle});
    LastBigSaleTriggerTime() = TimerManager::Now();
    return true;
}

// A player who declines still gets the one unit they were buying.
void BigSaleOfferManager::Settle(game::GameMode& mode, const CurrencyAmount& price,
                                 const WindowReturnData& answer)
{
    const BigSaleResult* result = answer.Result.TryGet<BigSaleResult>();
    if (!result)
        return;
    const bool isDeclined = result->ResultType == BigSaleResultType::Declined;
    if (isDeclined && !Currency::Instance()->HasEnoughCurrency(price))
        return; // a second tap has bought another one meanwhile
    EventAggregator& events = *MergerGame::EventAggregator();
    events.Trigger(EventBigSaleResult(*result));
    Currency::Instance()->SpendCurrency(price, true);

    for (int i = 0; i < (isDeclined ? 1 : result->Context.UnitCount); ++i)
        mode.UnitBoxManager()->SpawnBoxWhenSlotAvailable(result->Context.UnitLevel, ShopBox);
    if (isDeclined)
        return;
    EventUnitRewardReceived received;
    received.UnitLevel = result->Context.UnitLevel;
    events.Trigger(received);
}

} // namespace game
