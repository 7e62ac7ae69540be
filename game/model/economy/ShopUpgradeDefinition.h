#pragma once

#include "framework/data/remote/RemoteConfigGlobalData.h"
#include "framework/data/remote/RemoteConfigValueUpdater.h"
#include "framework/data/values/SerializableTime.h"
#include "game/model/terms/GameModeTermSelector.h"

namespace game
{

// Content and analytics use the numbers.
enum class UpgradeType
{
    Track = 1,    // more earnings
    Discount = 2, // cheaper units
    Nitro = 3,
    Speed = 4,
    OfflineEarningsMultiplier = 5,
    OfflineEarningsCap = 6 // has no stored level
};

enum class WorkshopUpgradeType
{
    OfflineEarningsMultiplier = 1,
    Speed = 2,
    Exchange = 3
};

struct ShopUpgradeLevelDefinition
{
    static void Describe(TypeBuilder<ShopUpgradeLevelDefinition>& type);

    double Price() const; // PriceBase x 1000^PriceUnit

    float Value = 0; // 0.25 means 25 %
    double PriceBase = 0;
    double PriceUnit = 0;
    UTimeSpan UpgradeDuration; // used only if upgrades take time
};

// How a level's value is shown: 0.25 as "+25%".
struct ShopUpgradeValueFormatter
{
    static void Describe(TypeBuilder<ShopUpgradeValueFormatter>& type);

    std::string FormatValue(float value) const;

    std::string Prefix = "+";
    std::string Suffix = "%";
    float Multiplier = 100;
    std::string ToStringFormat = "0";
};

// A permanent boost of one game mode, bought level by level.
class ShopUpgradeDefinition : public Asset, public IRemoteConfigUpdatable
{
public:
    static void Describe(TypeBuilder<ShopUpgradeDefinition>& type);

    // Levels begin at 1; throws if there is no such level.
    const ShopUpgradeLevelDefinition& GetLevelDefinition(int level) const;
    int GetMaxLevel() const { return int(_levels.size()); }
    void OnRemoteUpdate() override;

    UpgradeType Type = UpgradeType::Track;
    GameModeTermSelector NameTerm, DescTerm, LevelDescTerm;
    ShopUpgradeValueFormatter ValueFormatter;

private:
    void UpdateLevels(std::vector<ShopUpgradeLevelDefinition> levels, RemoteUpdateResolveResult result);

    std::vector<ShopUpgradeLevelDefinition> _levels;
    RemoteConfigValueUpdater _remoteLevelsDefinition;
};

// An older kind of upgrade, kept as data.
struct WorkshopUpgradeData
{
    static void Describe(TypeBuilder<WorkshopUpgradeData>& type);

    WorkshopUpgradeType Type = WorkshopUpgradeType::OfflineEarningsMultiplier;
    int Level = 0;
    double Value = 0;
    int CostLevel = 0;
    int CostNum = 0;
};

struct WorkshopUpgradeTypeDefinition
{
    static void Describe(TypeBuilder<WorkshopUpgradeTypeDefinition>& type);

    WorkshopUpgradeType Type = WorkshopUpgradeType::OfflineEarningsMultiplier;
    GameModeTermSelector NameTerm;
};

} // namespace game
