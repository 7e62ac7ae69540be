#pragma once

#include <optional>

#include "framework/data/currency/CurrencyAmount.h"
#include "game/model/events/TownEvents.h"

namespace game
{

// The picture of a building.
enum class TownBuildingID
{
    Airport_1 = 1,
    Brickyard_1 = 2,
    Brickyard_2 = 3,
    Brickyard_3 = 4,
    Church_1 = 5,
    Cinema_1 = 6,
    Cinema_2 = 7,
    Cinema_3 = 8,
    Factory_1 = 9,
    Factory_2 = 10,
    Factory_3 = 11,
    Farm_1 = 12,
    Gas_1 = 13,
    Hospital_1 = 14,
    Hospital_2 = 15,
    Hospital_3 = 16,
    Hotel_1 = 17,
    Hotel_2 = 18,
    Hotel_3 = 19,
    Stadium_1 = 20,
    Stadium_2 = 21,
    Stadium_3 = 22,
    Store_1 = 23,
    Store_2 = 24,
    Store_3 = 25,
    University_1 = 26,
    University_2 = 27,
    University_3 = 28,
    Villa_1 = 29,
    Wheel_1 = 30
};

enum class TownParcelState
{
    EMPTY = 1,
    UNDER_CONSTRUCTION = 2,
    FINISHED = 3
};

enum class TownParcelUpgradeButtonState
{
    HIDDEN = 1,
    IDLE = 2,
    READY = 3,
    HAMMER = 4
};

struct TownBuildingLevelDefinition
{
    static void Describe(TypeBuilder<TownBuildingLevelDefinition>& type);

    int GetLevelUpDiaReward() const { return _levelUpDiaReward; } // gems

    double RequiredToolsAmount = 0;
    TownBuildingID BuildingSpriteID = TownBuildingID(0);

private:
    int _levelUpDiaReward = 0;
};

struct TownBuildingDefinition
{
    static void Describe(TypeBuilder<TownBuildingDefinition>& type);

    // Levels start at 0. For one outside the list, this returns the nearest row.
    const TownBuildingLevelDefinition& GetLevelDefinition(int levelToFetch) const;
    TownBuildingID GetBuildingSpriteAtLevel(int level) const // from 1
    {
        return GetLevelDefinition(level - 1).BuildingSpriteID;
    }
    int GetMaxLevel() const { return int(_levels.size()); }

    int ID = 0;

private:
    std::vector<TownBuildingLevelDefinition> _levels;
};

// A town that is built with tools, and the upgrade that it brings.
struct TownDefinition
{
    static void Describe(TypeBuilder<TownDefinition>& type);

    const std::vector<CurrencyAmount>& ProgressRewards() const { return _progressRewards; }
    // Empty if there is no such step or it pays nothing.
    std::optional<CurrencyAmount> TryGetProgressReward(int rewardIndex) const;
    const std::vector<bool>& PreunlockedLocks() const { return _preunlockedLocks; }

    PrestigeUpgradeType UpgradeType() const { return _upgradeType; }
    float UpgradeValueToAdd() const { return _upgradeValueToAdd; } // with each step
    bool HasUpgradeLimit() const { return _hasUpgradeLimit; }
    float UpgradeAmountLimit() const { return _upgradeAmountLimit; }
    // What a step costs once the town is finished.
    double AfterCompletationUpgradeCost() const { return _afterCompletationUpgradeCost; }
    float AfterCompletationUpgradeValueToAdd() const { return _afterCompletationUpgradeValueToAdd; }

    const std::vector<TownBuildingDefinition>& GetAllBuildingDefinitions() const
    {
        return _buildingsDefinitions;
    }
    const TownBuildingDefinition* TryGetBuildingDefinitionByID(int id) const; // may be null

    int ID = 0;
    std::string DefaultName; // until the player names it
    bool StartsAsLocked = true;

private:
    std::vector<bool> _preunlockedLocks;
    PrestigeUpgradeType _upgradeType = PrestigeUpgradeType(0);
    float _upgradeValueToAdd = 0, _upgradeAmountLimit = 0;
    bool _hasUpgradeLimit = false;
    double _afterCompletationUpgradeCost = 0;
    float _afterCompletationUpgradeValueToAdd = 0;
    std::vector<CurrencyAmount> _progressRewards;
    std::vector<TownBuildingDefinition> _buildingsDefinitions;
};

// What a level of the player's town is worth.
struct TownLevelData
{
    static void Describe(TypeBuilder<TownLevelData>& type);

    int Level = 0;
    std::string StatusNickname;
    int LevelUpExp = 0;
};

} // namespace game
