#pragma once

#include "framework/data/storage/JsonDataStorageDirty.h"
#include "game/model/economy/EconomyStateSO.h"
#include "game/model/economy/OfflineEarningsSO.h"
#include "game/model/save/SlotsSO.h"
#include "game/shell/statistics/StatisticsSO.h"

namespace game
{

// The saves of one game mode: its board, its economy, when the player left, what they have done. There is one
// object for each mode prefix, for the whole run.
class GameModeSaveData : public Tracked
{
public:
    static GameModeSaveData& GetSaveData(const std::string& gameModePrefix);
    static GameModeSaveData& Main() { return GetSaveData(MainPrefix); }
    static constexpr const char* MainPrefix = "main";

    SlotsSO& Slots() const { return _slotsDS->Data(); }
    EconomyStateSO& Economy() const { return _economyDS->Data(); }
    OfflineEarningsSO& Earnings() const { return _offlineEarningsDS->Data(); }
    StatisticsSO& Statistics() const { return _statisticsDS->Data(); }

    // Ends when the saves are loaded. Only the first call loads them: doing so again would double the board.
    Routine LoadAsync();
    bool IsLoaded() const { return _isLoaded; }

    // Has the player reached the feature in this mode? The server may lock it again. False before the saves
    // are loaded.
    bool IsFeatureUnlocked(const std::string& featureId) const;

    // Resets everything to what a new player has. The records stay the same objects.
    void ResetProgress();

    explicit GameModeSaveData(std::string gameModePrefix);

private:
    bool IsMigratedFromDeviceID() const;
    void SetIsMigratedFromDeviceID(bool migrated) const;

    std::string _gameModePrefix;
    Ref<JsonDataStorageDirty<SlotsSO>> _slotsDS;
    Ref<JsonDataStorageDirty<EconomyStateSO>> _economyDS;
    Ref<JsonDataStorageDirty<OfflineEarningsSO>> _offlineEarningsDS;
    Ref<JsonDataStorageDirty<StatisticsSO>> _statisticsDS;
    int _storesToLoad = 0;
    bool _hasBegunToLoad = false, _isLoaded = false;
};

} // namespace game
