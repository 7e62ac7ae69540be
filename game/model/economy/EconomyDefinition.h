#pragma once

#include "game/model/economy/LevelTables.h"
#include "game/model/economy/OfflineEarningsSO.h"
#include "game/model/economy/RandomUnitDefinition.h"
#include "game/model/economy/ShopUpgradeDefinition.h"

namespace game
{

enum class LevelUpRewardType
{
    Coins = 0,
    Diamonds = 1,
    ParkingLot = 2, // slots of the board
    TrackSlot = 3,
    TownTools = 4
};

// The numbers of one game mode, as designers and remote configuration give them. `Economy` turns them
// into prices and earnings. Levels begin at 1; a unit level outside the table means its last row.
class EconomyDefinition : public Asset
{
public:
    static void Describe(TypeBuilder<EconomyDefinition>& type);

    // Requests the remote values that may change it.
    void Initialize();
    void Apply(const FirebaseEconomyDefinition& config);

    UnitLevelData& GetUnitDefinition(int unitLevel) const;
    int GetMaxUnitLevel() const { return int(UnitDefinitions.size()); }
    const UserLevelData& GetUserDefinition(int userLevel) const; // throws below 1
    int GetPlayerLvlCount() const { return int(UserDefinitions.size()); }

    int GetSlots(int playerLevel) const { return GetUserDefinition(playerLevel).MaxPlane; }
    int GetRoadSlots(int playerLevel) const { return GetUserDefinition(playerLevel).MaxPlaneInPlay; }
    // The first player level with more than `currentSlotCount` slots, or -1 if there is none.
    int GetNextSlotUnlockLevel(int currentUserLevel, int currentSlotCount) const;

    double GetCurrentUnitCost(int unitLevel, int instancesBought) const; // whole coins
    double GetPlayerLevelReward(int level, LevelUpRewardType type) const;
    bool HasDiamondLevelUpRewards() const;

    Ref<ShopUpgradeDefinition> GetShopUpgradeDefinition(UpgradeType type) const;
    int GetShopUpgradeMaxLevel(UpgradeType type) const;
    float GetShopUpgradeValue(UpgradeType type, int level) const; // 0 for level 0

    TimeSpan UpgradeSkipDuration() const { return _upgradeSkipDuration; }
    float DiamondPriceGrowthPerUnit() const { return _diamondPriceGrowthPerUnit; }

    bool IsMainEconomy = false;
    int NumberOfUnitsOrderedForDiamonds = 2;  // directly below the first locked level
    int NumberOfUnitsLockedForBuy = 2;        // of the highest discovered ones
    int OfflineEarningsRewardThreshold = 180; // seconds of absence
    int FreeUpgradeMinLevel = 6;
    int FreeUpgradeTimer = 180; // seconds between two offers
    static constexpr int FreeUpgradeUnitsPerDay = 5;
    int RateAppAtUnitLevel = 9;
    double ScrapConversionRate = 10000; // coins for one left-over special coin
    bool IsInstantButtonAutoLvl = false;
    bool IsInstantButtonLimited = false;

    std::vector<Ref<UnitLevelData>> UnitDefinitions;
    std::vector<UserLevelData> UserDefinitions;
    std::vector<FreeUpgradeData> FreeUpgradeDefinitions;
    std::vector<OfflineEarningStageModel> OfflineEarnings;
    std::vector<RandomUnitDefinition> FreeUnitBoxLevels; // by discovered level
    std::vector<RandomUnitDefinition> GoldenBoxLevels;
    std::vector<TimeskipDefinition> TimeskipDefinitions;
    std::vector<Ref<ShopUpgradeDefinition>> ShopUpgradeDefinitions;

private:
    UTimeSpan _upgradeSkipDuration = TimeSpan::FromMinutes(30);
    float _diamondPriceGrowthPerUnit = 0.01f;
    RemoteConfigValueUpdater _goldenBoxLevelsValueUpdater, _freeBoxLevelsValueUpdater;
};

} // namespace game
