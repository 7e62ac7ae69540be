#pragma once

#include "framework/data/storage/ADataStorage.h"

namespace velk
{

// When the saving manager writes a store.
enum class SavingTime
{
    None,
    ApplicationPaused,
    OneSecond,
    EndOfFrame
};

// A store that is written as soon as its save object asks for it with `SetDirty`.
class ADataStorageDirty : public AJsonDataStorage
{
public:
    Event<ADataStorageDirty&, SavingTime> OnSavingTimeChangeEvent; // (itself, previous time)

    void SetDirty(DirtyFlag flag)
    {
        if (!IsDisposed())
            Record().SetDirty(flag);
    }
    void ClearDirty()
    {
        if (!IsDisposed())
            Record().ClearDirty();
    }
    bool IsDirty() const { return !IsDisposed() && Record().IsDirty(); }
    DirtyFlag GetDirtyFlag() const { return Record().GetDirtyFlag(); }

    SavingTime CurrentSavingTime() const { return _savingTime; }
    bool IsDue() const; // its time has come, and it can be saved
    // Writes them in the background, all or none. A store that is still loading stays dirty.
    static void SaveTogether(const std::vector<Ref<ADataStorageDirty>>& storages);

    void Dispose() override;

protected:
    using AJsonDataStorage::AJsonDataStorage;
    void Initialize(bool load) override;
    void OnSaveObjectCreated(ASaveObject& saveObject) override;
    void OnSaving() override { ClearDirty(); }
    void OnSaveFailed() override { SetDirty(DirtyFlag::WithinOneSecond); }

private:
    AJsonSaveObjectDirty& Record() const { return static_cast<AJsonSaveObjectDirty&>(SaveObject()); }
    void OnDirtyChange(AJsonSaveObjectDirty& saveObject, DirtyFlag previous);

    SavingTime _savingTime = SavingTime::None;
    double _saveDueTime = 0;
    bool _isInitialized = false;
};

// T derives from AJsonSaveObjectDirty.
template <class T>
using JsonDataStorageDirty = StorageOf<T, ADataStorageDirty>;

// The same, but it writes only the record's fields, without classes and references.
class AJSDataStorage : public ADataStorageDirty
{
protected:
    using ADataStorageDirty::ADataStorageDirty;

    template <class T>
    static std::string WriteAs(const T& record, JsonStyle)
    {
        return JsonSerializer::WritePlain(record);
    }
    template <class T>
    static JsonReadResult FillAs(T& record, std::string_view text)
    {
        return JsonSerializer::FillPlain(record, text);
    }
};

template <class T>
using JSDataStorage = StorageOf<T, AJSDataStorage>;

} // namespace velk
