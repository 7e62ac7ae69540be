#include "game/model/economy/ShopUpgradeDefinition.h"

#include <algorithm>
#include <cmath>

#include <fmt/format.h>

#include "engine/base/Log.h"
#include "engine/base/NumberText.h"

namespace game
{
namespace
{

constexpr float MaxUpgradeValue = 100; // a hundred times as much

// A negative price would pay the player; cars that are much too fast would stop the game at every start.
bool IsValid(const ShopUpgradeLevelDefinition& level)
{
    return level.Value >= 0 && level.Value <= MaxUpgradeValue && level.Price() >= 0 &&
           TimeSpan(level.UpgradeDuration).Ticks() >= 0;
}

} // namespace

void ShopUpgradeLevelDefinition::Describe(TypeBuilder<ShopUpgradeLevelDefinition>& type)
{
    type.Field("Value", &ShopUpgradeLevelDefinition::Value)
        .Field("PriceBase", &ShopUpgradeLevelDefinition::PriceBase)
        .Field("PriceUnit", &ShopUpgradeLevelDefinition::PriceUnit)
        .Field("UpgradeDuration", &ShopUpgradeLevelDefinition::UpgradeDuration);
}

double ShopUpgradeLevelDefinition::Price() const
{
    return PriceBase * std::pow(1000.0, PriceUnit);
}

void ShopUpgradeValueFormatter::Describe(TypeBuilder<ShopUpgradeValueFormatter>& type)
{
    type.Field("prefix", &ShopUpgradeValueFormatter::Prefix)
        .Field("suffix", &ShopUpgradeValueFormatter::Suffix)
        .Field("multiplier", &ShopUpgradeValueFormatter::Multiplier)
        .Field("format", &ShopUpgradeValueFormatter::ToStringFormat);
}

std::string ShopUpgradeValueFormatter::FormatValue(float value) const
{
    return Prefix + FormatNumber(Multiplier * value, ToStringFormat) + Suffix;
}

void ShopUpgradeDefinition::Describe(TypeBuilder<ShopUpgradeDefinition>& type)
{
    type.Base<Asset>()
        .Implements<IRemoteConfigUpdatable>()
        .Field("upgrade", &ShopUpgradeDefinition::Type)
        .Field("name", &ShopUpgradeDefinition::NameTerm)
        .Field("description", &ShopUpgradeDefinition::DescTerm)
        .Field("levelDescription", &ShopUpgradeDefinition::LevelDescTerm)
        .Field("valueFormat", &ShopUpgradeDefinition::ValueFormatter)
        .Field("levels", &ShopUpgradeDefinition::_levels)
        .Field("remoteLevels", &ShopUpgradeDefinition::_remoteLevelsDefinition);
}

const ShopUpgradeLevelDefinition& ShopUpgradeDefinition::GetLevelDefinition(int level) const
{
    if (level < 1 || level > GetMaxLevel())
        throw ArgumentError(fmt::format("Level {} not defined for shop upgrade {}!", level, Name()));
    return _levels[size_t(level - 1)];
}

void ShopUpgradeDefinition::OnRemoteUpdate()
{
    _remoteLevelsDefinition.UpdateValue<std::vector<ShopUpgradeLevelDefinition>>(
        {this, &ShopUpgradeDefinition::UpdateLevels});
}

void ShopUpgradeDefinition::UpdateLevels(std::vector<ShopUpgradeLevelDefinition> levels,
                                         RemoteUpdateResolveResult result)
{
    if (result != RemoteUpdateResolveResult::Success)
        return;
    if (std::ranges::all_of(levels, IsValid))
        _levels = std::move(levels);
    else
        log::Error(
            "[ShopUpgradeDefinition] UpdateLevels() - {} has a level with an impossible value, price or "
            "duration; keeping the built-in ones",
            Name());
}

void WorkshopUpgradeData::Describe(TypeBuilder<WorkshopUpgradeData>& type)
{
    type.Field("workshop_type", &WorkshopUpgradeData::Type, Field::NameNotNumber)
        .Field("workshop_level", &WorkshopUpgradeData::Level)
        .Field("workshop_value", &WorkshopUpgradeData::Value)
        .Field("workshop_cost_level", &WorkshopUpgradeData::CostLevel)
        .Field("workshop_cost_num", &WorkshopUpgradeData::CostNum);
}

void WorkshopUpgradeTypeDefinition::Describe(TypeBuilder<WorkshopUpgradeTypeDefinition>& type)
{
    type.Field("type", &WorkshopUpgradeTypeDefinition::Type)
        .Field("name", &WorkshopUpgradeTypeDefinition::NameTerm);
}

} // namespace game
