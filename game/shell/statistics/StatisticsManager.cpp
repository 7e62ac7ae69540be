#include "game/shell/statistics/StatisticsManager.h"

#include "framework/core/helpers/DateTimeHelper.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/timers/TimerManager.h"
#include "game/model/economy/Economy.h"
#include "game/model/save/SaveData.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/shell/mode/Managers.h"

namespace game
{
namespace
{

void CountOne(Saved<int>& total, Signal<int>& changed)
{
    total = total + 1;
    changed.Dispatch(total);
}

} // namespace

void StatisticsManager::Initialize()
{
    Listen(Currency::Instance()->SignalOnCurrencyChange, &StatisticsManager::OnCurrencyChanged);
    Listen(GameMode->EarningArea()->OnEarningsPerSecondChanged,
           &StatisticsManager::OnEarningsPerSecondChanged);
    Listen(SlotInteractionManager::SignalOnMergeUnits(), &StatisticsManager::OnMergeUnits);
    Listen(GameMode->UnitStore()->OnUnitPurchased, &StatisticsManager::OnUnitPurchased);
    Listen(GameMode->Economy().SignalOnShopUpgradePurchased, &StatisticsManager::OnUpgradePurchased);
}

StatisticsSO& StatisticsManager::LinkedData() const
{
    return GameMode->SaveData().Statistics();
}

// ---- Totals -------------------------------------------------------------------------------------

void StatisticsManager::OnCurrencyChanged(CurrencyID currency, double, double difference, glm::vec3)
{
    if (currency != GameMode->PrimaryCurrency())
        return;
    StatisticsSO& totals = LinkedData();
    if (difference > 0)
        totals.TotalEarnings = totals.TotalEarnings + difference;
    else if (difference < 0)
        totals.TotalSpendings = totals.TotalSpendings - difference;
}

void StatisticsManager::OnEarningsPerSecondChanged()
{
    const double earnings = GameMode->EarningArea()->GetEarningsPerSec(true);
    if (earnings > LinkedData().MaxEarningsPerSec)
        LinkedData().MaxEarningsPerSec = earnings;
}

void StatisticsManager::OnMergeUnits()
{
    CountOne(LinkedData().TotalMergedUnits, SignalOnTotalMergeCountChanged);
}

void StatisticsManager::OnUnitPurchased()
{
    CountOne(LinkedData().TotalUnitsBought, SignalOnTotalUnitsBoughtChanged);
}

void StatisticsManager::OnUpgradePurchased()
{
    CountOne(LinkedData().TotalUpgradesBought, SignalOnTotalUpgradesBoughtChanged);
}

// ---- Names --------------------------------------------------------------------------------------

std::string StatisticsManager::GetPlayerName()
{
    // Older versions kept the name here.
    if (StatisticsSO& old = LinkedData();
        !old.PlayerName.Get().empty() && old.PlayerName.Get() != StatisticsSO::NoPlayerName)
    {
        UpdatePlayerName(old.PlayerName);
        old.PlayerName = StatisticsSO::NoPlayerName;
    }
    return SaveData::AppData()->PlayerName();
}

void StatisticsManager::UpdatePlayerName(std::string name)
{
    SaveData::AppData()->SetPlayerName(std::move(name));
}

std::string StatisticsManager::GetCityName() const
{
    return SaveData::AppData()->CityName();
}

void StatisticsManager::UpdateCityName(std::string name)
{
    SaveData::AppData()->SetCityName(std::move(name));
}

// ---- Free upgrades ------------------------------------------------------------------------------

bool StatisticsManager::IsFreeUpgradeAvailable(int unitLevel)
{
    return GameMode->SaveData().IsFeatureUnlocked("FreeUpgrade") &&
           GameMode->Economy().GetFreeUpgradeIndex(unitLevel) >= 0 && TestFreeUpgradeDailyLimit() &&
           TestFreeUpgradeTimeBetweeenPopup();
}

bool StatisticsManager::TestFreeUpgradeDailyLimit()
{
    return LinkedData().FreeUnitsTimestampsCount() < EconomyDefinition::FreeUpgradeUnitsPerDay;
}

bool StatisticsManager::TestFreeUpgradeTimeBetweeenPopup()
{
    return DateTimeHelper::SecondsSince(LinkedData().GetLastItemInTimestamps(), TimerManager::Now()) >=
           GameMode->Economy().FreeUpgradeTime();
}

void StatisticsManager::AddNewFreeUpgradeTimestamp(bool accepted)
{
    LinkedData().AddFreeUnitTimestamp(TimerManager::Now(), accepted);
}

} // namespace game
