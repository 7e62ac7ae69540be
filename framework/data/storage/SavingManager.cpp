#include "framework/data/storage/SavingManager.h"

#include <algorithm>

#include "engine/core/RunStatic.h"
#include "engine/core/Time.h"
#include "framework/core/AGame.h"
#include "framework/data/storage/SaveFiles.h"
#include "framework/data/storage/StorageThread.h"

namespace velk
{
namespace
{

RunStatic<Ref<SavingManager>> TheManager;
RunStatic<Signal<>> SavingSignal;

} // namespace

Ref<SavingManager> SavingManager::Instance()
{
    return *TheManager;
}

Signal<>& SavingManager::OnSaving()
{
    return *SavingSignal;
}

void SavingManager::AddDataStorage(ADataStorageDirty& storage)
{
    if (!*TheManager)
    {
        *TheManager = Make<SavingManager>();
        AGame::RegisterService(TheManager->Get());
    }
    SavingManager& manager = **TheManager;
    manager._dataStorages.emplace_back(&storage);
    storage.OnSavingTimeChangeEvent.Add({&manager, &SavingManager::OnSavingTimeChange});
    manager.OnDataStorageAdded(storage);
}

void SavingManager::RemoveDataStorage(ADataStorageDirty& storage)
{
    Ref<SavingManager> manager = *TheManager;
    Ref<ADataStorageDirty> removed = &storage;
    if (!manager || std::erase(manager->_dataStorages, removed) == 0)
        return;
    storage.OnSavingTimeChangeEvent.Remove({manager.Get(), &SavingManager::OnSavingTimeChange});
    manager->OnDataStorageRemoved(storage);
    if (manager->_dataStorages.empty())
    {
        AGame::UnregisterService(manager.Get());
        *TheManager = nullptr;
    }
}

void SavingManager::OnSavingTimeChange(ADataStorageDirty& storage, SavingTime)
{
    if (storage.CurrentSavingTime() == SavingTime::EndOfFrame)
        SetEndOfFrameCallbackEnabled(true);
}

bool SavingManager::IsSaveDue() const
{
    return Time::UnscaledNow() >= _nextRegularSave ||
           std::ranges::any_of(_dataStorages, [](const auto& storage) { return storage->IsDue(); });
}

void SavingManager::Update()
{
    if (_nextRegularSave == 0)
        _nextRegularSave = Time::UnscaledNow() + RegularSaveInterval;
    if (IsSaveDue()) // not here: the rest of this frame's changes are still to come
        SetEndOfFrameCallbackEnabled(true);
}

void SavingManager::OnEndOfFrame()
{
    if (std::exchange(_mustWaitForDisk, false))
        SaveAndWait();
    else if (IsSaveDue())
        SavePending();
    SetEndOfFrameCallbackEnabled(std::ranges::any_of(_dataStorages, [](const auto& storage) {
        return storage->CurrentSavingTime() == SavingTime::EndOfFrame;
    })); // it may still be loading

    if (std::exchange(_isLeaving, false))
        for (const Ref<ADataStorageDirty>& storage : std::vector(_dataStorages))
            RemoveDataStorage(*storage);
}

// Whichever store asked for it, all that have changed are written: only then do the files match.
void SavingManager::SavePending()
{
    OnSaving().Dispatch();
    std::vector<Ref<ADataStorageDirty>> changed;
    std::ranges::copy_if(_dataStorages, std::back_inserter(changed), [](const auto& storage) {
        return storage->CurrentSavingTime() != SavingTime::None;
    });
    ADataStorageDirty::SaveTogether(changed);
    _nextRegularSave = Time::UnscaledNow() + RegularSaveInterval;
}

void SavingManager::SaveAndWait()
{
    const auto reportFailures = [this] {
        StorageThread::WaitForAll();
        for (const Ref<ADataStorageDirty>& storage : std::vector(_dataStorages))
            storage->ReportFailedSave(); // the next frame may not come
    };
    reportFailures();
    SavePending();
    StorageThread::Run(&SaveFiles::FlushToFiles, [] {});
    reportFailures();
}

void SavingManager::OnApplicationPause(bool paused)
{
    if (!paused)
        return;
    _mustWaitForDisk = true;
    SetEndOfFrameCallbackEnabled(true);
}

void SavingManager::OnApplicationQuit()
{
    _mustWaitForDisk = _isLeaving = true;
    SetEndOfFrameCallbackEnabled(true);
}

} // namespace velk
