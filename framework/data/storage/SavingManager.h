#pragma once

#include "framework/core/Handlers.h"
#include "framework/data/storage/JsonDataStorageDirty.h"

namespace velk
{

// Writes the dirty stores at the time they ask for, those of one moment together. A service of the game
// object as long as there is one. What may wait for a pause is also written every 30 seconds: a crash or an
// empty battery gives no notice.
//
// On pause and quit everything that waits is written in the end-of-frame pass that follows, so that what
// other handlers change is saved too. The files are whole when that pass ends.
class SavingManager : public AEndOfFrameHandler,
                      public IUpdateHandler,
                      public IApplicationPauseHandler,
                      public IApplicationQuitHandler
{
public:
    SavingManager() { SetEndOfFrameCallbackEnabled(false); }

    static constexpr double RegularSaveInterval = 30; // seconds

    static Ref<SavingManager> Instance();
    // Before everything that waits is written: every 30 seconds, on pause and on quit.
    static Signal<>& OnSaveAll();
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
    using Storages = std::vector<Ref<ADataStorageDirty>>;
    template <class Test>
    Storages Where(Test test) const;
    static bool TrySave(const Storages& storages);
    void SaveAll();

    std::vector<Ref<ADataStorageDirty>> _dataStorages;
    double _nextRegularSave = 0; // on the clock of `Time::UnscaledNow`; 0: none was planned yet
    bool _savesAll = false, _isLeaving = false;
};

} // namespace velk
