#include "game/model/town/TownDefinition.h"

#include <algorithm>

namespace game
{

void TownBuildingLevelDefinition::Describe(TypeBuilder<TownBuildingLevelDefinition>& type)
{
    type.Field("RequiredToolsAmount", &TownBuildingLevelDefinition::RequiredToolsAmount)
        .Field("LevelUpDiaAmount", &TownBuildingLevelDefinition::_levelUpDiaReward)
        .Field("BuildingSpriteID", &TownBuildingLevelDefinition::BuildingSpriteID);
}

void TownBuildingDefinition::Describe(TypeBuilder<TownBuildingDefinition>& type)
{
    type.Field("ID", &TownBuildingDefinition::ID).Field("Levels", &TownBuildingDefinition::_levels);
}

const TownBuildingLevelDefinition& TownBuildingDefinition::GetLevelDefinition(int levelToFetch) const
{
    if (_levels.empty())
        throw ArgumentOutOfRange("levelToFetch", std::to_string(levelToFetch));
    return _levels[size_t(std::clamp(levelToFetch, 0, GetMaxLevel() - 1))];
}

void TownDefinition::Describe(TypeBuilder<TownDefinition>& type)
{
    type.Field("ID", &TownDefinition::ID)
        .Field("DefaultName", &TownDefinition::DefaultName)
        .Field("StartsAsLocked", &TownDefinition::StartsAsLocked)
        .Field("PreunlockedLocks", &TownDefinition::_preunlockedLocks)
        .Field("UpgradeType", &TownDefinition::_upgradeType)
        .Field("UpgradeValueToAdd", &TownDefinition::_upgradeValueToAdd)
        .Field("UpgradeAmountLimit", &TownDefinition::_upgradeAmountLimit)
        .Field("HasUpgradeLimit", &TownDefinition::_hasUpgradeLimit)
        .Field("AfterCompletationUpgradeCost", &TownDefinition::_afterCompletationUpgradeCost)
        .Field("AfterCompletationUpgradeValueToAdd", &TownDefinition::_afterCompletationUpgradeValueToAdd)
        .Field("ProgressRewards", &TownDefinition::_progressRewards)
        .Field("BuildingsDefinitions", &TownDefinition::_buildingsDefinitions);
}

std::optional<CurrencyAmount> TownDefinition::TryGetProgressReward(int rewardIndex) const
{
    if (rewardIndex < 0 || rewardIndex >= int(_progressRewards.size()))
        return {};
    const CurrencyAmount& reward = _progressRewards[size_t(rewardIndex)];
    return reward.ID == CurrencyID::Undefined ? std::nullopt : std::optional(reward);
}

const TownBuildingDefinition* TownDefinition::TryGetBuildingDefinitionByID(int id) const
{
    const auto found = std::ranges::find(_buildingsDefinitions, id, &TownBuildingDefinition::ID);
    return found == _buildingsDefinitions.end() ? nullptr : &*found;
}

void TownLevelData::Describe(TypeBuilder<TownLevelData>& type)
{
    type.Field("level", &TownLevelData::Level)
        .Field("status_nickname", &TownLevelData::StatusNickname)
        .Field("level_up_exp", &TownLevelData::LevelUpExp);
}

} // namespace game
