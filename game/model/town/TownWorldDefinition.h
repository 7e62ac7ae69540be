#pragma once

#include "game/model/economy/PrestigeSystemSettings.h"
#include "game/model/town/TownDefinition.h"

namespace game
{

// A world of towns and what building them costs. Only the data format is kept: no feature reads it.
class TownWorldDefinition : public Asset
{
public:
    static void Describe(TypeBuilder<TownWorldDefinition>& type);

    double FreeToolsForVideoCooldown() const { return _freeToolsForVideoCooldown; }
    double FreeKeyForVideoCooldown() const { return _freeKeyForVideoCooldown; }
    float ToolsForVideoMultiplier() const { return _toolsForVideoMultiplier; }
    float ToolsForDiaMultiplier() const { return _toolsForDiaMultiplier; }
    const ExponentialFunction& KeysForDia() const { return _keysForDia; } // gems
    int ToolsPrice() const { return _toolsPrice; }
    const std::vector<bool>& OnStartHiddenUpgradeBtns() const { return _onStartHiddenUpgradeBtns; }

    int GetAmountOfDefinedTowns() const { return int(_towns.size()); }
    // Null if there is none.
    const TownDefinition* TryGetTownDefinition(int id) const;
    const TownBuildingDefinition* GetBuildingDefinition(int townID, int buildingID) const;

    // In tools, for every level of every building; calculated once.
    const std::vector<double>& GetSortedUpgradePrices() const;

private:
    double _freeToolsForVideoCooldown = 0, _freeKeyForVideoCooldown = 0;
    float _toolsForVideoMultiplier = 0, _toolsForDiaMultiplier = 0;
    ExponentialFunction _keysForDia;
    int _toolsPrice = 0;
    std::vector<bool> _onStartHiddenUpgradeBtns;
    std::vector<TownDefinition> _towns;
    mutable std::optional<std::vector<double>> _sortedUpgradePrices;
};

} // namespace game
