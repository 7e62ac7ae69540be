#pragma once

#include "framework/core/EventAggregator.h"
#include "game/model/economy/ShopUpgradeDefinition.h"

namespace game
{

enum class PrestigeUpgradeType
{
    EarningsPercentage = 1,
    UnitPriceDiscount = 2,
    Speed = 3,
    OfflineEarningsMaxHourlyBonus = 4,
    Autoplay = 5,
    TurboTime = 6,
    FreeDiamondsBonusAmount = 7,
    UpgradesDiscount = 8,
    QuestBonus = 9
};

struct EventTownKeysObtained : IEvent
{
    EventTownKeysObtained(bool adWatched, int numKeysReceived, double gemsSpent)
        : AdWatched(adWatched), NumKeysReceived(numKeysReceived), GemsSpent(gemsSpent)
    {
    }
    bool AdWatched;
    int NumKeysReceived;
    double GemsSpent;
};

struct EventTownToolsObtained : IEvent
{
    EventTownToolsObtained(bool adWatched, double gemsSpent, double toolsReceivedAmount)
        : AdWatched(adWatched), GemsSpent(gemsSpent), ToolsReceivedAmount(toolsReceivedAmount)
    {
    }
    bool AdWatched;
    double GemsSpent;
    double ToolsReceivedAmount;
};

struct EventOnCurrentlyOpenedTownIdChanged : IEvent
{
};

struct EventOnTownStatusPointsChanged : IEvent
{
    EventOnTownStatusPointsChanged(int newStatusPointsAmount, bool levelUp, bool animate)
        : NewStatusPointsAmount(newStatusPointsAmount), LevelUp(levelUp), Animate(animate)
    {
    }
    int NewStatusPointsAmount;
    bool LevelUp;
    bool Animate;
};

struct BuildingReachedMaxLevel : IEvent
{
};

struct EventWorkshopUpgradePurchased : IEvent
{
    EventWorkshopUpgradePurchased(WorkshopUpgradeType upgradeType, int level)
        : UpgradeType(upgradeType), Level(level)
    {
    }
    WorkshopUpgradeType UpgradeType;
    int Level;
};

struct EventOnNextUpgBtnShowingAllowed : IEvent
{
    explicit EventOnNextUpgBtnShowingAllowed(int newlyAllowedIndex) : NewlyAllowedIndex(newlyAllowedIndex) {}
    int NewlyAllowedIndex;
};

struct EventOnPrestigeUpgradeValueChanged : IEvent
{
    EventOnPrestigeUpgradeValueChanged(PrestigeUpgradeType upgradeType, float newValue,
                                       bool upgradeReachedMaxAmount)
        : UpgradeType(upgradeType), NewValue(newValue), UpgradeReachedMaxAmount(upgradeReachedMaxAmount)
    {
    }
    PrestigeUpgradeType UpgradeType;
    float NewValue;
    bool UpgradeReachedMaxAmount;
};

struct EventPrestigeUpgradeLevelChanged : IEvent
{
    EventPrestigeUpgradeLevelChanged(PrestigeUpgradeType upgradeType, int newLevel)
        : UpgradeType(upgradeType), NewLevel(newLevel)
    {
    }
    PrestigeUpgradeType UpgradeType;
    int NewLevel;
};

} // namespace game
