#pragma once

#include <functional>
#include <memory>
#include <optional>

#include "framework/data/storage/JsonDataStorageUtils.h"
#include "framework/data/storage/SaveObject.h"

namespace velk
{

class Crypt;

// One save file, "<save id>.<extension>": JSON text, inside an encrypted envelope if the store has a
// password. A file that can't be read is kept as "<save id>.bkp", unless there is one already.
//
// A store never replaces a file whose content it doesn't know: one that it hasn't loaded yet, or that the
// file system didn't let it open or back up. Such a store writes nothing until a load succeeds.
class ADataStorage : public Tracked
{
public:
    using Callback = Action<ASaveObject&>;

    ~ADataStorage() override;

    const std::string& SaveID() const { return _saveId; }
    const std::string& SaveFileExtension() const { return _extension; }
    bool SaveFileExists() const { return _saveFileExists; } // when last checked
    bool FileDecrypted() const { return _fileDecrypted; }
    ASaveObject& SaveObject() const { return *_saveObject; }

    // Reads the file into the save object. Members that the file lacks keep their values; without a file all
    // get their defaults. Throws FileError if the file can't be opened.
    bool Load(bool overrideExisting = true);
    // Returns once the file and all earlier saves are written. Returns false if it can't be saved now.
    bool Save();

    // The same in the background; the callback is called in a later frame. Returns false, and never calls
    // back, while the store is busy.
    bool LoadAsync(Callback callback);
    bool SaveAsync(Callback callback);
    bool IsBusy() const { return _isLoading || _isSaving; }
    // False once disposed, during a load, and as long as the file's content isn't known.
    bool CanSave() const;
    // True while a save of any kind hasn't reached the disk yet.
    bool IsWriting() const { return _pendingWriteCount > 0; }

    // A failed background save is reported in the next frame. If there may be no next frame, call this once
    // the storage thread has finished.
    void ReportFailedSave();

    void WriteDefaults();
    void DeleteData();
    virtual void Dispose();

    // ---- Raw text -----------------------------------------------------------------------------------
    // Reads the file without parsing it. Returns false if there is none, or if it can't be read. Without a
    // password, it also calls the save object's `OnLoaded`.
    bool DirectLoad(std::string& text);
    std::optional<std::string> PreloadStringValue(const std::string& propertyName);
    std::string GetIndentedJsonString() const { return ExternalSaveData(true, true); }
    // What the file would hold.
    std::string ExternalSaveData(bool disableEncryption = false, bool indented = false) const;
    bool ExternalLoadData(const std::string& text, bool overrideExisting = true,
                          bool disableEncryption = false);

    static bool Exists(const std::string& saveId, const std::string& extension = "dat");
    static bool DeleteSaveFile(const std::string& saveId, const std::string& extension = "dat");

protected:
    ADataStorage(std::string saveId, const std::string& password, std::string extension,
                 Ref<AssetDictionary> customDictionary);
    // The constructor's last step.
    virtual void Initialize(bool load);

    virtual Ref<ASaveObject> NewSaveObject() const = 0;
    virtual std::string WriteRecord(JsonStyle style) const = 0;
    virtual JsonReadResult FillRecord(std::string_view text) = 0;

    virtual void OnSaveObjectCreated(ASaveObject&) {}
    virtual void OnSaving() {} // its state was taken and is on its way to the disk
    virtual void OnSaveFailed() {}
    bool IsDisposed() const { return _isDisposed; }

    // The result of a save.
    struct Outcome
    {
        std::string Error;
        bool IsReported = false;
    };
    // A state on its way to the disk.
    struct PendingWrite
    {
        Ref<ADataStorage> Storage;
        std::shared_ptr<Outcome> Result;
        std::string Text;
    };
    PendingWrite CaptureState();
    // Writes in the background, all of them or none. `done` is called in a later frame.
    static void Write(std::vector<PendingWrite> writes, std::function<void()> done = {});

private:
    struct FileContent
    {
        bool Exists = false;
        bool IsReadable = true;
        bool HasBackup = false; // a file that can't be read has been copied
        std::string Text;
        std::string Error; // from the file system
    };
    struct Location;

    static FileContent ReadFile(const Location& location);
    static bool BackUpUnreadable(const Location& location); // false if there is no copy
    void ApplyLoaded(const FileContent& content, bool overrideExisting);
    bool ParseData(const std::string& text, bool overrideExisting); // false if not read to its end
    void Report(Outcome& outcome);

    std::string _saveId, _extension;
    std::shared_ptr<const Location> _location; // shared with the storage thread
    Ref<AssetDictionary> _customDictionary;
    Ref<ASaveObject> _saveObject;
    bool _saveFileExists = false, _fileDecrypted = false;
    bool _canOverwriteFile = false; // the file may be replaced: its content was read, copied or written here
    std::shared_ptr<Outcome> _lastSave;
    bool _isFailureLogged = false; // a full disk is logged once, until a save works again
    int _pendingWriteCount = 0;
    bool _isLoading = false, _isSaving = false, _isDisposed = false;
};

// A store of one save object. T needs a default constructor.
template <class T, class Base>
class StorageOf : public Base
{
public:
    explicit StorageOf(std::string saveId, const std::string& password = {}, bool autoLoad = false,
                       std::string extension = "dat", Ref<AssetDictionary> customDictionary = nullptr)
        : Base(std::move(saveId), password, std::move(extension), std::move(customDictionary))
    {
        this->Initialize(autoLoad);
    }

    T& Data() const { return static_cast<T&>(this->SaveObject()); }

protected:
    Ref<ASaveObject> NewSaveObject() const override { return Make<T>().Get(); }
    std::string WriteRecord(JsonStyle style) const override { return Base::WriteAs(Data(), style); }
    JsonReadResult FillRecord(std::string_view text) override { return Base::FillAs(Data(), text); }
};

class AJsonDataStorage : public ADataStorage
{
protected:
    using ADataStorage::ADataStorage;

    template <class T>
    static std::string WriteAs(const T& record, JsonStyle style)
    {
        return JsonDataStorageUtils::GetJsonSerializer().Write(record, style);
    }
    template <class T>
    static JsonReadResult FillAs(T& record, std::string_view text)
    {
        return JsonDataStorageUtils::GetJsonSerializer().Fill(record, text);
    }
};

// A store that is saved only when its owner asks for it.
template <class T>
using JsonDataStorage = StorageOf<T, AJsonDataStorage>;

} // namespace velk
