#pragma once

#include "framework/core/Handlers.h"
#include "framework/data/storage/JsonDataStorageDirty.h"

namespace velk
{

// Writes the dirty stores at the end of the frame in which one of them asks for it, all together. A service
// of the game object as long as there is one. What may wait for a pause is written after 30 seconds at the
// latest: a crash or an empty battery gives no notice.
//
// On pause and quit the files are whole when the end-of-frame pass that follows ends, with what other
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
    // Before the stores are written: for what is only known at that moment.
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
    void SaveWhatWaits();
    void SaveAndWait();

    std::vector<Ref<ADataStorageDirty>> _dataStorages;
    double _nextRegularSave = 0; // on the clock of `Time::UnscaledNow`; 0: none was planned yet
    bool _waitsForDisk = false, _isLeaving = false;
};

} // namespace velk
