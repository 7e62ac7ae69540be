#pragma once

#include "framework/data/rewards/CurrencyReward.h"
#include "game/model/economy/ShopUpgradeDefinition.h"

namespace game
{

// One level of a shop upgrade was claimed.
struct EventShopUpgradeReceived : AEventRewardReceived
{
    EventShopUpgradeReceived(game::UpgradeType type, int level, Action<> callbackOnClaimed = {})
        : AEventRewardReceived(std::move(callbackOnClaimed)), UpgradeType(type), Level(level)
    {
    }
    game::UpgradeType UpgradeType;
    int Level;
};

// What analytics report about an upgrade that takes time.
struct AEventShopUpgradeAnalytics : IEvent
{
    AEventShopUpgradeAnalytics(game::UpgradeType type, int level, int totalTimerSeconds,
                               int currentTimerSeconds)
        : UpgradeType(type), Level(level), TotalTimerSeconds(totalTimerSeconds),
          CurrentTimerSeconds(currentTimerSeconds)
    {
    }
    game::UpgradeType UpgradeType;
    int Level;
    int TotalTimerSeconds;
    int CurrentTimerSeconds;
};

struct EventShopUpgradePurchase : AEventShopUpgradeAnalytics
{
    using AEventShopUpgradeAnalytics::AEventShopUpgradeAnalytics;
};

struct EventShopUpgradeClaim : AEventShopUpgradeAnalytics
{
    using AEventShopUpgradeAnalytics::AEventShopUpgradeAnalytics;
};

struct EventShopUpgradeSkip : AEventShopUpgradeAnalytics
{
    using AEventShopUpgradeAnalytics::AEventShopUpgradeAnalytics;
};

// Tells lists of upgrades to refresh.
struct EventRefreshUpgrades : IEvent
{
};

} // namespace game
