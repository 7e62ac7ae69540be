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

template <class Test>
SavingManager::Storages SavingManager::Where(Test test) const
{
    Storages found;
    std::ranges::copy_if(_dataStorages, std::back_inserter(found), test);
    return found;
}

// False while a save of any is under way: a slow disk would fall further behind with every frame, and what
// belongs together would be torn apart.
bool SavingManager::TrySave(const Storages& storages)
{
    if (std::ranges::any_of(storages, [](const auto& storage) { return storage->IsWriting(); }))
        return false;
    ADataStorageDirty::SaveTogether(storages);
    return true;
}

void SavingManager::Update()
{
    const double now = Time::UnscaledNow();
    TrySave(Where(
        [&](const auto& storage)
        { return storage->CurrentSavingTime() == SavingTime::OneSecond && storage->SecondEnds() < now; }));

    if (_nextRegularSave == 0)
        _nextRegularSave = now + RegularSaveInterval;
    if (now < _nextRegularSave)
        return;
    OnSaveAll().Dispatch();
    if (TrySave(Where([](const auto& storage)
                      { return storage->CurrentSavingTime() == SavingTime::ApplicationPaused; })))
        _nextRegularSave = now + RegularSaveInterval;
}

void SavingManager::OnEndOfFrame()
{
    if (std::exchange(_savesAll, false))
        SaveAll();
    const auto isDue = [](const auto& storage)
    {
        return storage->CurrentSavingTime() == SavingTime::EndOfFrame;
    };
    TrySave(Where(isDue));
    SetEndOfFrameCallbackEnabled(std::ranges::any_of(_dataStorages, isDue));

    if (std::exchange(_isLeaving, false))
        for (const Ref<ADataStorageDirty>& storage : std::vector(_dataStorages))
            RemoveDataStorage(*storage);
}

void SavingManager::SaveAll()
{
    StorageThread::WaitForAll(); // to know what failed
    OnSaveAll().Dispatch();
    for (const Ref<ADataStorageDirty>& storage : std::vector(_dataStorages))
        storage->ReportFailedSave(); // the next frame may not come
    StorageThread::WaitForAll();     // for what others have begun
    ADataStorageDirty::SaveTogether(
        Where([](const auto& storage) { return storage->CurrentSavingTime() != SavingTime::None; }));
    StorageThread::WaitForAll();
    for (const Ref<ADataStorageDirty>& storage : std::vector(_dataStorages))
        storage->ReportFailedSave();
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
