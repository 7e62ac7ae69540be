#pragma once

#include "engine/base/DateTime.h"
#include "game/model/save/Saved.h"

namespace game
{

// A free upgrade that was offered, and whether the player took it. UTC.
struct FreeUnitTimeStamp
{
    static void Describe(TypeBuilder<FreeUnitTimeStamp>& type);
    DateTime Time = DateTime::Min();
    bool Accepted = false;
};

// What the player has done in one game mode, in total.
class StatisticsSO : public AJsonSaveObjectDirty
{
public:
    static void Describe(TypeBuilder<StatisticsSO>& type);

    // The player's name in older saves; the app's record has the real one.
    static constexpr const char* NoPlayerName = "Player_";
    Saved<std::string> PlayerName{this, NoPlayerName};

    // In the mode's main currency. It changes with every lap, so like the wallet it waits for the next save.
    Saved<double, DirtyFlag::OnApplicationPause> TotalEarnings{this};
    Saved<double> MaxEarningsPerSec{this};
    Saved<double> TotalSpendings{this};
    Saved<int> TotalMergedUnits{this};
    Saved<int> TotalUnitsBought{this};
    Saved<int> TotalUpgradesBought{this};

    // ---- Free upgrades that were offered on the last day --------------------------------------------
    void AddFreeUnitTimestamp(DateTime time, bool accepted);
    void RefreshFreeUnitTimestamps(); // forgets those older than a day, and those of a clock that was ahead
    int FreeUnitsTimestampsCount();   // the accepted ones
    DateTime GetLastItemInTimestamps() const; // the smallest date when there is none

    void WriteDefaults() override;

private:
    std::vector<FreeUnitTimeStamp> _freeUnitTimestamps; // oldest first
};

} // namespace game
