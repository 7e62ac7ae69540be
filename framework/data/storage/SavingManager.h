#pragma once

#include "framework/core/Handlers.h"
#include "framework/data/storage/JsonDataStorageDirty.h"

namespace velk
{

// Writes all dirty stores together, at the end of the frame in which one of them asks for it. It is a service
// of the game object as long as there are stores. Changes that may wait for a pause are written after 30
// seconds at the latest, since a crash or an empty battery gives no notice.
//
// On pause and quit, the files are complete when the next end-of-frame pass ends, including what other
// handlers have changed.
class SavingManager : public AEndOfFrameHandler,
                      public IUpdateHandler,
                      public IApplicationPauseHandler,
                      public IApplicationQuitHandler
{
public:
    SavingManager() { SetEndOfFrameCallbackEnabled(false); }

    static constexpr double RegularSaveInterval = 30; // seconds

    static Ref<SavingManager> Instance();
    // Dispatched before the stores are written, for values that are only known at that moment.
    static Signal<>& OnSaving();
    static void AddDataStorage(ADataStorageDirty& storage);
    static void RemoveDataStorage(ADataStorageDirty& storage);

    Event<ADataStorageDirty&> OnDataStorageAdded, OnDataStorageRemoved;
    const std::vector<Ref<ADataStorageDirty>>& DataStorages() const { return _dataStorages; }

    void Update() override;
    void OnEndOfFrame() override;
    void OnApplicationPause(bool paused) override;
    void OnApplicationQuit() override;

private:
    void OnSavingTimeChange(ADataStorageDirty& storage, SavingTime previous);
    bool IsSaveDue() const;
    void SavePending();
    void SaveAndWait();

    std::vector<Ref<ADataStorageDirty>> _dataStorages;
    double _nextRegularSave = 0; // on the clock of `Time::UnscaledNow`; 0 until first planned
    bool _mustWaitForDisk = false, _isLeaving = false;
};

} // namespace velk
