#include "game/model/town/TownWorldDefinition.h"

#include <algorithm>

namespace game
{

void TownWorldDefinition::Describe(TypeBuilder<TownWorldDefinition>& type)
{
    using Self = TownWorldDefinition;
    type.Base<Asset>()
        .Field("FreeToolsForVideoCooldown", &Self::_freeToolsForVideoCooldown)
        .Field("FreeKeyForVideoCooldown", &Self::_freeKeyForVideoCooldown)
        .Field("ToolsForVideoMultiplier", &Self::_toolsForVideoMultiplier)
        .Field("ToolsForDiaMultiplier", &Self::_toolsForDiaMultiplier)
        .Field("KeysForDia", &Self::_keysForDia)
        .Field("ToolsPrice", &Self::_toolsPrice)
        .Field("OnStartAllowedUpgradeBtns", &Self::_onStartHiddenUpgradeBtns)
        .Field("Towns", &Self::_towns);
}

const TownDefinition* TownWorldDefinition::TryGetTownDefinition(int id) const
{
    const auto found = std::ranges::find(_towns, id, &TownDefinition::ID);
    return found == _towns.end() ? nullptr : &*found;
}

const TownBuildingDefinition* TownWorldDefinition::GetBuildingDefinition(int townID, int buildingID) const
{
    const TownDefinition* town = TryGetTownDefinition(townID);
    return town ? town->TryGetBuildingDefinitionByID(buildingID) : nullptr;
}

const std::vector<double>& TownWorldDefinition::GetSortedUpgradePrices() const
{
    if (!_sortedUpgradePrices)
    {
        std::vector<double>& prices = _sortedUpgradePrices.emplace();
        for (const TownDefinition& town : _towns)
            for (const TownBuildingDefinition& building : town.GetAllBuildingDefinitions())
                for (int level = 0; level < building.GetMaxLevel(); ++level)
                    prices.push_back(building.GetLevelDefinition(level).RequiredToolsAmount);
        std::ranges::sort(prices);
    }
    return *_sortedUpgradePrices;
}

} // namespace game
