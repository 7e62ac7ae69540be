#include "framework/data/rewards/CurrencyReward.h"

#include "framework/data/currency/Currency.h"

namespace velk
{

bool CurrencyReward::TryClaim(bool showNotification)
{
    Ref<Currency> wallet = Currency::Instance();
    if (_isClaimed || !wallet || !wallet->IsLoaded())
        return false;
    wallet->AddCurrency(_amount, true);
    _isClaimed = true;

    Ref<EventAggregator> events = AGame::Service<EventAggregator>();
    if (showNotification && events)
        events->Trigger(EventRewardCurrencyReceived(_amount, SpriteSize::RewardMinor));
    return true;
}

} // namespace velk
