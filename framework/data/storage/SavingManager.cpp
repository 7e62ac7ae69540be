#include "framework/data/storage/SavingManager.h"

#include <algorithm>

#include "engine/core/RunStatic.h"
#include "engine/core/Time.h"
#include "framework/core/AGame.h"
#include "framework/data/storage/StorageThread.h"

namespace velk
{
namespace
{

RunStatic<Ref<SavingManager>> TheManager;
RunStatic<Signal<>> SaveAllSignal;

} // namespace

Ref<SavingManager> SavingManager::Instance()
{
    return *TheManager;
}

Signal<>& SavingManager::OnSaveAll()
{
    return *SaveAllSignal;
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

void SavingManager::Update()
{
    for (const Ref<ADataStorageDirty>& storage : _dataStorages)
        if (storage->CurrentSavingTime() == SavingTime::OneSecond &&
            storage->SecondEnds() < Time::UnscaledNow())
            storage->SaveEventHandle();

    const double now = Time::UnscaledNow();
    if (_nextRegularSave == 0)
        _nextRegularSave = now + RegularSaveInterval;
    if (now < _nextRegularSave)
        return;
    _nextRegularSave = now + RegularSaveInterval;
    SaveRegularly();
}

void SavingManager::SaveRegularly()
{
    OnSaveAll().Dispatch();
    for (const Ref<ADataStorageDirty>& storage : std::vector(_dataStorages))
        if (storage->CurrentSavingTime() == SavingTime::ApplicationPaused)
            storage->SaveEventHandle();
}

void SavingManager::OnEndOfFrame()
{
    if (std::exchange(_savesAll, false))
        SaveAll();
    bool isOneWaiting = false;
    for (const Ref<ADataStorageDirty>& storage : _dataStorages)
        if (storage->CurrentSavingTime() == SavingTime::EndOfFrame)
        {
            storage->SaveEventHandle();
            isOneWaiting |= storage->CurrentSavingTime() == SavingTime::EndOfFrame;
        }
    SetEndOfFrameCallbackEnabled(isOneWaiting);

    if (std::exchange(_isLeaving, false))
        for (const Ref<ADataStorageDirty>& storage : std::vector(_dataStorages))
            RemoveDataStorage(*storage);
}

void SavingManager::SaveAll()
{
    StorageThread::WaitForAll(); // to know what failed
    OnSaveAll().Dispatch();
    for (const Ref<ADataStorageDirty>& storage : std::vector(_dataStorages))
    {
        try
        {
            storage->ReportFailedSave(); // the next frame may not come
            if (storage->CurrentSavingTime() != SavingTime::None)
                storage->Save();
        }
        catch (...)
        {
            engine::detail::LogCallbackError("SavingManager", std::current_exception());
        }
    }
    StorageThread::WaitForAll(); // also for what others have begun
}

void SavingManager::OnApplicationPause(bool paused)
{
    if (!paused)
        return;
    _savesAll = true;
    SetEndOfFrameCallbackEnabled(true);
}

void SavingManager::OnApplicationQuit()
{
    _savesAll = _isLeaving = true;
    SetEndOfFrameCallbackEnabled(true);
}

} // namespace velk
