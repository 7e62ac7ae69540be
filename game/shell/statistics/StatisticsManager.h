#pragma once

#include "framework/data/currency/CurrencyAmount.h"
#include "game/model/economy/ShopUpgradeDefinition.h"
#include "game/shell/mode/AGameModeBehaviour.h"
#include "game/shell/statistics/StatisticsSO.h"

namespace game
{

// Counts what the player does in the current game mode, and decides when a free upgrade may be offered.
class StatisticsManager : public AGameModeBehaviour
{
public:
    // Dispatched with the new totals.
    Signal<int> SignalOnTotalMergeCountChanged;
    Signal<int> SignalOnTotalUnitsBoughtChanged;
    Signal<int> SignalOnTotalUpgradesBoughtChanged;

    StatisticsSO& LinkedData() const;
    double GetTotalEarnings() const { return LinkedData().TotalEarnings; }

    // The names belong to the player and are the same in every mode.
    std::string GetPlayerName();
    void UpdatePlayerName(std::string name);
    std::string GetCityName() const;
    void UpdateCityName(std::string name);

    bool IsFreeUpgradeAvailable(int unitLevel);
    bool TestFreeUpgradeDailyLimit();
    bool TestFreeUpgradeTimeBetweeenPopup();
    void AddNewFreeUpgradeTimestamp(bool accepted);

protected:
    void Initialize() override;

private:
    void OnCurrencyChanged(CurrencyID currency, double newValue, double difference, glm::vec3 position);
    void OnEarningsPerSecondChanged();
    void OnMergeUnits();
    void OnUnitPurchased();
    void OnUpgradePurchased();
};

} // namespace game
