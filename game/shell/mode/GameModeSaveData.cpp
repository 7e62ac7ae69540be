#include "game/shell/mode/GameModeSaveData.h"

#include <map>

#include "engine/base/Preferences.h"
#include "engine/core/RunStatic.h"
#include "framework/data/storage/DataStorageUtils.h"
#include "framework/data/storage/LoadingUtility.h"
#include "game/model/save/StorePasswords.h"
#include "game/model/unlocks/FeatureUnlockLevels.h"

namespace game
{
namespace
{

constexpr const char* IsMigratedKey = "IsSaveDataMigratedFromDeviceID";

RunStatic<std::map<std::string, Ref<GameModeSaveData>>> Instances;

void DeleteData(ADataStorageDirty& store)
{
    store.ClearDirty();
    store.DeleteData();
}

} // namespace

GameModeSaveData& GameModeSaveData::GetSaveData(const std::string& gameModePrefix)
{
    Ref<GameModeSaveData>& data = (*Instances)[gameModePrefix];
    if (!data)
        data = Make<GameModeSaveData>(gameModePrefix);
    return *data;
}

GameModeSaveData::GameModeSaveData(std::string gameModePrefix) : _gameModePrefix(std::move(gameModePrefix))
{
    const bool isMigrated = IsMigratedFromDeviceID();
    DataStorageUtils::SetAutoMigrateEnabled(!isMigrated);

    const StorePasswords& passwords = *StorePasswords::Current();
    auto makeStore = [&]<class T>(Ref<JsonDataStorageDirty<T>>& store, const char* id,
                                  const std::string& password) {
        store = Make<JsonDataStorageDirty<T>>(_gameModePrefix + id, _gameModePrefix + password);
    };
    makeStore(_slotsDS, "slotdata", passwords.Slots);
    makeStore(_economyDS, "ecostate", passwords.Economy);
    makeStore(_offlineEarningsDS, "offlineearnings", passwords.OfflineEarnings);
    makeStore(_statisticsDS, "statistics", passwords.Statistics);

    if (!isMigrated)
        SetIsMigratedFromDeviceID(true);
}

Routine GameModeSaveData::LoadAsync()
{
    if (!std::exchange(_hasBegunToLoad, true))
        for (const Ref<ADataStorage>& store : std::initializer_list<Ref<ADataStorage>>{
                 _slotsDS, _economyDS, _offlineEarningsDS, _statisticsDS})
        {
            ++_storesToLoad;
            LoadingUtility::Load(store, {this, [this] { --_storesToLoad; }});
        }
    co_await Until([this] { return _storesToLoad == 0; });
    _isLoaded = true;
}

bool GameModeSaveData::IsFeatureUnlocked(const std::string& featureId) const
{
    const Ref<FeatureUnlockLevels> levels = FeatureUnlockLevels::Instance();
    return levels && _isLoaded &&
           levels->IsFeatureUnlocked(featureId, Economy().CurrentLastUnitLevelDiscovered);
}

void GameModeSaveData::ResetProgress()
{
    // These survive a new start within the same mode, but not the mode's end.
    Economy().LifetimeLastUnitLevelDiscovered.Raw() = 1;
    Economy().HighestLifetimeSlotsEarnings.Raw() = 0;
    Earnings().StartOffline.Raw() = DateTime::Max();
    DeleteData(*_slotsDS);
    DeleteData(*_economyDS);
    DeleteData(*_offlineEarningsDS);
    DeleteData(*_statisticsDS);
}

bool GameModeSaveData::IsMigratedFromDeviceID() const
{
    return Preferences::Shared().Int(IsMigratedKey + _gameModePrefix) != 0;
}

void GameModeSaveData::SetIsMigratedFromDeviceID(bool migrated) const
{
    Preferences::Shared().SetInt(IsMigratedKey + _gameModePrefix, migrated ? 1 : 0);
}

} // namespace game
