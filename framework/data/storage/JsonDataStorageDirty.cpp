#include "framework/data/storage/JsonDataStorageDirty.h"

#include "engine/base/Files.h"
#include "engine/core/Time.h"
#include "framework/data/storage/SavingManager.h"

namespace velk
{

void ADataStorageDirty::Initialize(bool load)
{
    AJsonDataStorage::Initialize(load);
    _isInitialized = true;
    SavingManager::AddDataStorage(*this);
}

void ADataStorageDirty::Dispose()
{
    if (IsDisposed())
        return;
    SavingManager::RemoveDataStorage(*this);
    if (_isInitialized)
        Record().OnDirtyChangeEvent.Remove({this, &ADataStorageDirty::OnDirtyChange});
    AJsonDataStorage::Dispose();
}

void ADataStorageDirty::OnSaveObjectCreated(ASaveObject& saveObject)
{
    static_cast<AJsonSaveObjectDirty&>(saveObject)
        .OnDirtyChangeEvent.Add({this, &ADataStorageDirty::OnDirtyChange});
}

void ADataStorageDirty::OnDirtyChange(AJsonSaveObjectDirty& saveObject, DirtyFlag)
{
    if (!_isInitialized)
        throw Error(
            "[JsonDataStorageDirty] Setting dirty flag before data storage is fully initialized. Perhaps "
            "SetDirty was called in WriteDefaults() of the SaveObject?");

    SavingTime previous = _savingTime;
    switch (saveObject.GetDirtyFlag())
    {
    case DirtyFlag::NoChange:
        _savingTime = SavingTime::None;
        break;
    case DirtyFlag::Manual:
        break;
    case DirtyFlag::OnApplicationPause:
        _savingTime = SavingTime::ApplicationPaused;
        break;
    case DirtyFlag::WithinOneSecond:
        _savingTime = SavingTime::OneSecond;
        _saveDueTime = Time::UnscaledNow() + 1;
        break;
    case DirtyFlag::OnEndOfFrame:
        _savingTime = SavingTime::EndOfFrame;
        break;
    case DirtyFlag::Immediate:
        try
        {
            if (Save())
                return;
        }
        catch (const FileError&)
        {
            return; // it is dirty again; if the next save fails too, that is logged
        }
        _savingTime = SavingTime::EndOfFrame; // it is still loading
        break;
    default:
        throw ArgumentOutOfRange("DirtyFlag", std::to_string(int(saveObject.GetDirtyFlag())));
    }
    if (_savingTime != previous)
        OnSavingTimeChangeEvent(*this, previous);
}

bool ADataStorageDirty::IsDue() const
{
    return (_savingTime == SavingTime::EndOfFrame ||
            (_savingTime == SavingTime::OneSecond && _saveDueTime < Time::UnscaledNow())) &&
           CanSave();
}

void ADataStorageDirty::SaveTogether(const std::vector<Ref<ADataStorageDirty>>& storages)
{
    std::vector<PendingWrite> writes;
    for (const Ref<ADataStorageDirty>& storage : storages)
    {
        try
        {
            if (storage->CanSave())
                writes.push_back(storage->CaptureState());
        }
        catch (...)
        {
            // A record that can't be written must not keep others from being saved, nor be tried in every
            // frame.
            engine::detail::LogCallbackError(storage->SaveID().c_str(), std::current_exception());
            storage->ClearDirty();
            storage->SetDirty(DirtyFlag::WithinOneSecond);
        }
    }
    if (!writes.empty())
        Write(std::move(writes));
}

} // namespace velk
