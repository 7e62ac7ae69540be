#pragma once

#include "framework/core/EventAggregator.h"
#include "framework/data/currency/CurrencyAmount.h"
#include "framework/data/currency/CurrencyDefinition.h"

namespace velk
{

class IReward
{
public:
    virtual ~IReward() = default;
    virtual bool IsClaimed() const = 0;
    // Pays once. Returns false if it has been paid before or can't be paid yet.
    virtual bool TryClaim(bool showNotification) = 0;
};

// Announces a reward that the player has received. The code that presents it calls back after showing it.
class AEventRewardReceived : public IEvent
{
public:
    explicit AEventRewardReceived(Action<> callbackOnClaimed)
        : CallbackOnClaimed(std::move(callbackOnClaimed))
    {
    }
    Action<> CallbackOnClaimed;
};

class EventRewardCurrencyReceived : public AEventRewardReceived
{
public:
    EventRewardCurrencyReceived(velk::CurrencyAmount amount, velk::SpriteSize size,
                                Action<> callbackOnClaimed = {})
        : AEventRewardReceived(std::move(callbackOnClaimed)), CurrencyAmount(amount), SpriteSize(size)
    {
    }
    velk::CurrencyAmount CurrencyAmount;
    velk::SpriteSize SpriteSize;
};

// One amount for the main wallet.
class CurrencyReward : public Tracked, public IReward
{
public:
    explicit CurrencyReward(CurrencyAmount amount) : _amount(amount) {}
    CurrencyReward(CurrencyID currency, double amount) : _amount{currency, amount} {}

    const CurrencyAmount& GetCurrencyAmount() const { return _amount; }
    bool IsClaimed() const override { return _isClaimed; }
    bool TryClaim(bool showNotification) override;

private:
    CurrencyAmount _amount;
    bool _isClaimed = false;
};

} // namespace velk
