#include "game/shell/statistics/StatisticsSO.h"

#include "framework/data/timers/TimerManager.h"

namespace game
{

void FreeUnitTimeStamp::Describe(TypeBuilder<FreeUnitTimeStamp>& type)
{
    type.Field("Time", &FreeUnitTimeStamp::Time).Field("Accepted", &FreeUnitTimeStamp::Accepted);
}

void StatisticsSO::Describe(TypeBuilder<StatisticsSO>& type)
{
    type.Field("_playerName", &StatisticsSO::PlayerName)
        .Field("_totalEarnings", &StatisticsSO::TotalEarnings)
        .Field("_maxEarningsPerSec", &StatisticsSO::MaxEarningsPerSec)
        .Field("_totalSpendings", &StatisticsSO::TotalSpendings)
        .Field("_totalMergedUnits", &StatisticsSO::TotalMergedUnits)
        .Field("_totalUnitsBought", &StatisticsSO::TotalUnitsBought)
        .Field("_totalUpgradesBought", &StatisticsSO::TotalUpgradesBought)
        .Field("_freeUnitTimestamps", &StatisticsSO::_freeUnitTimestamps);
}

void StatisticsSO::AddFreeUnitTimestamp(DateTime time, bool accepted)
{
    _freeUnitTimestamps.push_back({time, accepted});
    SetDirty(DirtyFlag::OnEndOfFrame);
}

void StatisticsSO::RefreshFreeUnitTimestamps()
{
    const DateTime now = TimerManager::Now(), dayAgo = now - TimeSpan::FromDays(1);
    std::erase_if(_freeUnitTimestamps,
                  [&](const FreeUnitTimeStamp& offer) { return offer.Time <= dayAgo || offer.Time > now; });
}

int StatisticsSO::FreeUnitsTimestampsCount()
{
    RefreshFreeUnitTimestamps();
    return int(std::ranges::count_if(_freeUnitTimestamps, &FreeUnitTimeStamp::Accepted));
}

DateTime StatisticsSO::GetLastItemInTimestamps() const
{
    return _freeUnitTimestamps.empty() ? DateTime::Min() : _freeUnitTimestamps.back().Time;
}

void StatisticsSO::WriteDefaults()
{
    PlayerName.Raw() = NoPlayerName;
    TotalEarnings.Raw() = 0;
    MaxEarningsPerSec.Raw() = 0;
    TotalSpendings.Raw() = 0;
    TotalMergedUnits.Raw() = 0;
    TotalUnitsBought.Raw() = 0;
    TotalUpgradesBought.Raw() = 0;
    _freeUnitTimestamps.clear();
}

} // namespace game
