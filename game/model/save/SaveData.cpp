#include "game/model/save/SaveData.h"

#include "engine/base/Preferences.h"
#include "engine/core/RunStatic.h"
#include "framework/core/AGame.h"
#include "framework/data/storage/DataStorageUtils.h"
#include "framework/data/storage/JsonDataStorageDirty.h"
#include "framework/data/storage/LoadingUtility.h"
#include "game/model/save/StorePasswords.h"

namespace game
{
namespace
{

constexpr const char* IsMigratedKey = "IsSaveDataMigratedFromDeviceID";

struct CallbackWithPriority
{
    CallOrderPriority Priority;
    Action<> Callback;
    friend bool operator==(const CallbackWithPriority&, const CallbackWithPriority&) = default;
};

struct State
{
    Ref<JsonDataStorageDirty<AppDataSO>> AppDataStore;
    bool LoadStarted = false;
    bool CallbacksRan = false;
    int AsyncLoadsInProgress = 0;
    int AsyncLoadsStarted = 0;
    std::vector<CallbackWithPriority> CallbacksOnLoaded;
};

RunStatic<State> TheState;

// Catches the errors of each one: a callback that fails must not keep the game from starting.
void RunWaitingCallbacks()
{
    TheState->CallbacksRan = true;
    auto waiting = std::exchange(TheState->CallbacksOnLoaded, {});
    std::ranges::stable_sort(waiting, {}, &CallbackWithPriority::Priority);
    for (const CallbackWithPriority& entry : waiting)
    {
        try
        {
            entry.Callback();
        }
        catch (...)
        {
            engine::detail::LogCallbackError("SaveData", std::current_exception());
        }
    }
}

void StartLoading()
{
    const bool isMigrated = SaveData::IsMigratedFromDeviceID();
    DataStorageUtils::SetAutoMigrateEnabled(!isMigrated);
    if (!TheState->AppDataStore)
    {
        TheState->AppDataStore =
            Make<JsonDataStorageDirty<AppDataSO>>("appdata", StorePasswords::Current()->AppData);
        ++TheState->AsyncLoadsInProgress;
        ++TheState->AsyncLoadsStarted;
        LoadingUtility::Load(TheState->AppDataStore, [] { --TheState->AsyncLoadsInProgress; });
    }
    if (!isMigrated)
        SaveData::SetIsMigratedFromDeviceID(true);
}

Routine LoadingRoutine()
{
    StartLoading();
    co_await Until([] { return SaveData::IsLoaded(); });
    RunWaitingCallbacks();
}

} // namespace

Ref<AppDataSO> SaveData::AppData()
{
    return TheState->AppDataStore ? &TheState->AppDataStore->Data() : nullptr;
}

bool SaveData::IsLoaded()
{
    return TheState->LoadStarted && TheState->AsyncLoadsInProgress == 0;
}

float SaveData::LoadingProgress()
{
    if (!TheState->LoadStarted || TheState->AsyncLoadsStarted == 0)
        return 0;
    return 1 - float(TheState->AsyncLoadsInProgress) / float(TheState->AsyncLoadsStarted);
}

void SaveData::LoadAsync()
{
    TheState->LoadStarted = true;
    AGame::Instance()->Start(LoadingRoutine());
}

void SaveData::DoWhenLoaded(Action<> callback, CallOrderPriority priority)
{
    if (TheState->CallbacksRan)
    {
        callback();
        return;
    }
    CallbackWithPriority entry{priority, std::move(callback)};
    auto& waiting = TheState->CallbacksOnLoaded;
    if (std::ranges::find(waiting, entry) == waiting.end())
        waiting.push_back(std::move(entry));
}

bool SaveData::IsMigratedFromDeviceID()
{
    return Preferences::Shared().Int(IsMigratedKey) != 0;
}

void SaveData::SetIsMigratedFromDeviceID(bool migrated)
{
    Preferences::Shared().SetInt(IsMigratedKey, migrated ? 1 : 0);
}

} // namespace game
