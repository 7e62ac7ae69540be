#include "game/meta/rewards/RewardFactory.h"

#include <algorithm>

#include "game/board/UnitStore.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/meta/rewards/MergerSimpleRewardsUtils.h"
#include "game/model/economy/Economy.h"
#include "game/model/events/SpeedEvents.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/track/OfflineEarnings.h"

namespace game
{
namespace
{

// An amount of one currency. The amount announced is the amount paid.
class AMergerCurrencyReward : public IMergerReward
{
public:
    AMergerCurrencyReward(CurrencyID currency, double value, SpriteSize size)
        : _reward(Make<CurrencyReward>(currency, value)), _rewardSize(size)
    {
    }
    SpriteSize RewardSize() const override { return _rewardSize; }
    double Amount() const override { return _reward->GetCurrencyAmount().Value; }
    bool IsClaimed() const override { return _reward->IsClaimed(); }
    bool TryClaim(bool showNotification) override { return _reward->TryClaim(showNotification); }

private:
    Ref<CurrencyReward> _reward;
    SpriteSize _rewardSize;
};

class RewardTimeSkip : public AMergerCurrencyReward
{
public:
    RewardTimeSkip(double coins, SpriteSize size) : AMergerCurrencyReward(CurrencyID::Coins, coins, size) {}
    game::RewardType RewardType() const override { return game::RewardType::TimeSkip; }
};

class RewardDiamonds : public AMergerCurrencyReward
{
public:
    RewardDiamonds(double diamonds, SpriteSize size)
        : AMergerCurrencyReward(CurrencyID::Diamonds, diamonds, size)
    {
    }
    game::RewardType RewardType() const override { return game::RewardType::Diamonds; }
};

// A reward that can be shown but not granted.
class RewardTools : public AMergerCurrencyReward
{
public:
    RewardTools(double tools, SpriteSize size) : AMergerCurrencyReward(CurrencyID::TownTools, tools, size) {}
    game::RewardType RewardType() const override { return game::RewardType::TownTools; }
    bool TryClaim(bool) override { return false; }
};

// A reward that isn't money.
class AItemReward : public IMergerReward
{
public:
    AItemReward(int amount, SpriteSize size) : _amount(amount), _rewardSize(size) {}
    SpriteSize RewardSize() const override { return _rewardSize; }
    double Amount() const override { return _amount; }
    bool IsClaimed() const override { return _isClaimed; }
    bool TryClaim(bool showNotification) override
    {
        if (_isClaimed)
            return false;
        _isClaimed = true; // before any listener is called
        _isClaimed = Grant(*GameMode::Current(), _amount, showNotification);
        return _isClaimed;
    }

protected:
    virtual bool Grant(GameMode& mode, int amount, bool showNotification) = 0; // false: can't be given now

private:
    int _amount;
    SpriteSize _rewardSize;
    bool _isClaimed = false;
};

class RewardGoldenBoxes : public AItemReward
{
public:
    using AItemReward::AItemReward;
    game::RewardType RewardType() const override { return game::RewardType::Cars; }

protected:
    bool Grant(GameMode& mode, int boxes, bool showNotification) override
    {
        mode.UnitBoxManager()->RequestGoldenBoxDelivery(boxes, showNotification);
        return true;
    }
};

class RewardSpeedUp : public AItemReward
{
public:
    using AItemReward::AItemReward;
    game::RewardType RewardType() const override { return game::RewardType::SpeedUp; }

protected:
    bool Grant(GameMode& mode, int seconds, bool showNotification) override
    {
        MergerSimpleRewardsUtils::GrantDoubleSpeed(seconds);
        if (showNotification)
            MergerGame::EventAggregator()->Trigger(
                EventSpeedUpNotify(mode.EarningArea()->DoubleSpeed()->IsNitroActive()));
        return true;
    }
};

class RewardUnit : public AItemReward
{
public:
    using AItemReward::AItemReward;
    game::RewardType RewardType() const override { return game::RewardType::Unit; }

protected:
    bool Grant(GameMode& mode, int amount, bool) override
    {
        const int level = RewardFactory::UnitLevelOf(mode, amount);
        UnitStore& store = *mode.UnitStore();
        if (store.AreSlotsFull() && !store.TryFreeUpSlot(level, true, true, true, true))
            return false;
        Ref<ABaseSlotController> slot;
        return store.GrantFreeUnit(level, UnitStore::NoBox, {}, slot);
    }
};

} // namespace

Ref<IMergerReward> RewardFactory::BuildReward(RewardType rewardType, double amount, SpriteSize rewardSize)
{
    constexpr double MaxCount = 1e6; // a remote value may be anything
    const int count = int(std::clamp(amount, -MaxCount, MaxCount));
    switch (rewardType)
    {
    case RewardType::TimeSkip:
        return Make<RewardTimeSkip>(amount, rewardSize);
    case RewardType::Diamonds:
        return Make<RewardDiamonds>(amount, rewardSize);
    case RewardType::TownTools:
        return Make<RewardTools>(amount, rewardSize);
    case RewardType::Cars:
        return Make<RewardGoldenBoxes>(count, rewardSize);
    case RewardType::SpeedUp:
        return Make<RewardSpeedUp>(count, rewardSize);
    case RewardType::Unit:
        return Make<RewardUnit>(count, rewardSize);
    default:
        throw ArgumentOutOfRange("rewardType", std::to_string(int(rewardType)));
    }
}

int RewardFactory::UnitLevelOf(GameMode& mode, int amount)
{
    return std::clamp(mode.Economy().LifetimeLastUnitLevelDiscovered() + amount, 1,
                      mode.Definition()->GetMaxUnitLevel());
}

void ConfigRewardDefinition::Describe(TypeBuilder<ConfigRewardDefinition>& type)
{
    type.Field("reward_type", &ConfigRewardDefinition::RewardType)
        .Field("reward_value", &ConfigRewardDefinition::RewardValue);
}

} // namespace game
