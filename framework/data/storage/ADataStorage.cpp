#include "framework/data/storage/ADataStorage.h"

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/Utf8.h"
#include "framework/core/GlobalData.h"
#include "framework/data/storage/Crypt.h"
#include "framework/data/storage/DataStorageUtils.h"
#include "framework/data/storage/SaveFiles.h"
#include "framework/data/storage/StorageThread.h"

namespace velk
{

struct ADataStorage::Location
{
    std::string Path;
    std::string BackupPath;
    std::optional<velk::Crypt> Crypt; // for stores with a password
};

namespace
{

// Without room for the copy the file stays as it is.
void TryToMigrate(const std::string& saveId, const std::string& extension, const std::string& password)
{
    try
    {
        DataStorageUtils::TryToMigrateFromDeviceID(saveId, extension, password, password);
    }
    catch (const FileError& error)
    {
        log::Warning("[{}] TryToMigrateFromDeviceID() - {}; keeping its old key", saveId, error.what());
    }
}

// Waits until the file is deleted. Returns the error, or an empty text.
std::string DeleteFile(const std::string& path)
{
    SaveFiles::Put({{path, std::nullopt}});
    StorageThread::Run(&SaveFiles::Flush, [] {});
    StorageThread::WaitForAll();
    return SaveFiles::ErrorOf(path);
}

} // namespace

ADataStorage::ADataStorage(std::string saveId, const std::string& password, std::string extension,
                           Ref<AssetDictionary> customDictionary)
    : _saveId(std::move(saveId)), _extension(std::move(extension)),
      _customDictionary(std::move(customDictionary))
{
    GlobalData::Load(); // registers the converters of saved definitions

    auto location = std::make_shared<Location>();
    location->Path = DataStorageUtils::FilePath(_saveId, _extension);
    location->BackupPath = DataStorageUtils::FilePath(_saveId, "bkp");
    if (!password.empty())
    {
        location->Crypt = Crypt(DataStorageUtils::GetSaveKey(password));
        if (DataStorageUtils::AutoMigrateEnabled())
            TryToMigrate(_saveId, _extension, password);
    }
    _location = location;
}

ADataStorage::~ADataStorage() = default;

void ADataStorage::Initialize(bool load)
{
    WriteDefaults();
    try
    {
        if (load)
            Load();
    }
    catch (const FileError& error)
    {
        log::Error("[{}] Load() - {}; using the defaults and saving nothing", _saveId, error.what());
    }
    _saveObject->OnInitialized();
}

void ADataStorage::WriteDefaults()
{
    if (!_saveObject)
    {
        _saveObject = NewSaveObject();
        _saveObject->_storage = this;
        OnSaveObjectCreated(*_saveObject);
    }
    _saveObject->WriteDefaults();
}

// ---- Loading -------------------------------------------------------------------------------------

// Runs on any thread.
ADataStorage::FileContent ADataStorage::ReadFile(const Location& location)
{
    FileContent content;
    try
    {
        std::optional<std::string> text = SaveFiles::Read(location.Path);
        content.Exists = text.has_value();
        if (text && location.Crypt)
        {
            text = location.Crypt->Decrypt(*text);
            content.IsReadable = text.has_value();
        }
        content.Text = std::move(text).value_or("");
        if (!content.IsReadable)
            content.HasBackup = BackUpUnreadable(location);
    }
    catch (const std::exception& error)
    {
        content.Exists = true; // a missing file doesn't throw
        content.IsReadable = false;
        content.Error = error.what();
    }
    return content;
}

bool ADataStorage::BackUpUnreadable(const Location& location)
{
    try
    {
        if (!files::Exists(location.BackupPath))
            files::Write(location.BackupPath, SaveFiles::Read(location.Path).value_or(""));
        return true;
    }
    catch (const std::exception& error)
    {
        log::Error("[Storage] BackUpUnreadable() - {}; {} won't be overwritten", error.what(), location.Path);
        return false;
    }
}

bool ADataStorage::Load(bool overrideExisting)
{
    StorageThread::WaitForAll();
    FileContent content = ReadFile(*_location);
    if (!content.Error.empty())
    {
        _saveFileExists = true;
        _canOverwriteFile = false;
        throw FileError(content.Error);
    }
    ApplyLoaded(content, overrideExisting);
    return true;
}

bool ADataStorage::LoadAsync(Callback callback)
{
    if (IsBusy() || _isDisposed)
        return false;
    _isLoading = true;
    auto content = std::make_shared<FileContent>();
    StorageThread::Run([location = _location, content] { *content = ReadFile(*location); },
                       [self = Ref(this), content, callback] {
                           self->_isLoading = false;
                           if (self->_isDisposed)
                               return;
                           try
                           {
                               self->ApplyLoaded(*content, true);
                           }
                           catch (...)
                           {
                               engine::detail::LogCallbackError(self->_saveId.c_str(),
                                                                std::current_exception());
                           }
                           callback(*self->_saveObject);
                       });
    return true;
}

void ADataStorage::ApplyLoaded(const FileContent& content, bool overrideExisting)
{
    _saveFileExists = content.Exists;
    _fileDecrypted = content.Exists && _location->Crypt && content.IsReadable;
    _canOverwriteFile = !content.Exists || content.IsReadable || content.HasBackup;
    if (!content.Exists)
        WriteDefaults();
    else if (!content.Error.empty())
    {
        log::Error("[{}] LoadAsync() - {}; using the defaults and saving nothing", _saveId, content.Error);
        WriteDefaults();
    }
    else if (!content.IsReadable)
    {
        log::Warning(
            "[{}] Load() - The file can't be decrypted; keeping it as a backup and using the defaults",
            _saveId);
        WriteDefaults();
    }
    else if (!ParseData(content.Text, overrideExisting))
        _canOverwriteFile = BackUpUnreadable(*_location);
    try
    {
        _saveObject->OnLoaded();
    }
    catch (...) // what was read is kept
    {
        engine::detail::LogCallbackError(_saveId.c_str(), std::current_exception());
    }
}

bool ADataStorage::ParseData(const std::string& text, bool overrideExisting)
{
    if (!overrideExisting)
        _saveObject = nullptr;
    if (!_saveObject)
        WriteDefaults();
    JsonDataStorageUtils::DictionaryScope scope(_customDictionary);
    const JsonReadResult reading = FillRecord(utf8::WithoutByteOrderMark(text));
    if (!reading.IsComplete())
        log::Warning("[{}] ParseData() - {}; keeping what came before it, with defaults for the rest",
                     _saveId, reading.Error);
    return reading.IsComplete();
}

// ---- Saving --------------------------------------------------------------------------------------

bool ADataStorage::CanSave() const
{
    const bool canOverwrite = _canOverwriteFile || (!_saveFileExists && !SaveFiles::Exists(_location->Path));
    return !_isDisposed && !_isLoading && canOverwrite;
}

ADataStorage::PendingWrite ADataStorage::CaptureState()
{
    PendingWrite pending{this, std::make_shared<Outcome>(), ExternalSaveData()};
    _canOverwriteFile = true; // from now on the store knows its content
    _lastSave = pending.Result;
    OnSaving(); // later changes belong to the next save
    return pending;
}

void ADataStorage::Write(std::vector<PendingWrite> writes, std::function<void()> done)
{
    std::vector<SaveFiles::File> files;
    std::vector<std::pair<std::string, std::shared_ptr<Outcome>>> results; // by path
    for (PendingWrite& pending : writes)
    {
        const std::string& path = pending.Storage->_location->Path;
        ++pending.Storage->_pendingWriteCount;
        results.emplace_back(path, pending.Result);
        files.push_back({path, std::move(pending.Text)});
    }
    SaveFiles::Put(std::move(files));
    StorageThread::Run(
        [results = std::move(results)] {
            SaveFiles::Flush();
            for (const auto& [path, result] : results)
                result->Error = SaveFiles::ErrorOf(path);
        },
        [writes = std::move(writes), done = std::move(done)] {
            for (const PendingWrite& pending : writes)
            {
                --pending.Storage->_pendingWriteCount;
                pending.Storage->Report(*pending.Result);
            }
            if (done)
                done();
        });
}

void ADataStorage::Report(Outcome& outcome)
{
    if (outcome.Error.empty())
        _isFailureLogged = false;
    if (outcome.Error.empty() || std::exchange(outcome.IsReported, true))
        return;
    if (!std::exchange(_isFailureLogged, true))
        log::Error("[{}] Save() - {}; trying again later", _saveId, outcome.Error);
    if (!_isDisposed)
        OnSaveFailed();
}

void ADataStorage::ReportFailedSave()
{
    if (_lastSave)
        Report(*_lastSave);
}

bool ADataStorage::Save()
{
    if (!CanSave())
        return false;
    PendingWrite pending = CaptureState();
    const std::shared_ptr<Outcome> outcome = pending.Result;
    Write({std::move(pending)});
    StorageThread::WaitForAll();
    if (outcome->Error.empty())
        return true;
    outcome->IsReported = true;
    OnSaveFailed();
    throw FileError(outcome->Error);
}

bool ADataStorage::SaveAsync(Callback callback)
{
    if (_isSaving || !CanSave())
        return false;
    Write({CaptureState()}, [self = Ref(this), callback] {
        self->_isSaving = false;
        if (!self->_isDisposed)
            callback(*self->_saveObject);
    });
    _isSaving = true;
    return true;
}

// Doesn't wait for the disk: events begin and end, and reset their saves, while the player is playing.
void ADataStorage::DeleteData()
{
    SaveFiles::Put({{_location->Path, std::nullopt}});
    StorageThread::Run(&SaveFiles::Flush, [saveId = _saveId, path = _location->Path] {
        if (const std::string error = SaveFiles::ErrorOf(path); !error.empty())
            log::Error("[{}] DeleteData() - {}; trying again with the next save", saveId, error);
    });
    _saveFileExists = false;
    _canOverwriteFile = true;
    WriteDefaults();
}

void ADataStorage::Dispose()
{
    _isDisposed = true;
    if (_saveObject)
        _saveObject->_storage = nullptr;
    _saveObject = nullptr;
    _customDictionary = nullptr;
}

// ---- Raw text ------------------------------------------------------------------------------------

bool ADataStorage::DirectLoad(std::string& text)
{
    StorageThread::WaitForAll();
    FileContent content = ReadFile(*_location);
    text = content.Text;
    if (content.Exists && !_location->Crypt)
        _saveObject->OnLoaded();
    return content.Exists && content.IsReadable && content.Error.empty();
}

std::optional<std::string> ADataStorage::PreloadStringValue(const std::string& propertyName)
{
    StorageThread::WaitForAll();
    return JsonDataStorageUtils::PreloadStringValue(ReadFile(*_location).Text, propertyName);
}

std::string ADataStorage::ExternalSaveData(bool disableEncryption, bool indented) const
{
    JsonDataStorageUtils::DictionaryScope scope(_customDictionary);
    std::string text = WriteRecord(indented ? JsonStyle::Indented : JsonStyle::Compact);
    return _location->Crypt && !disableEncryption ? _location->Crypt->Encrypt(text) : text;
}

bool ADataStorage::ExternalLoadData(const std::string& text, bool overrideExisting, bool disableEncryption)
{
    std::optional<std::string> plain = text;
    if (_location->Crypt && !disableEncryption)
        plain = _location->Crypt->Decrypt(text);
    if (plain)
        ParseData(*plain, overrideExisting);
    return plain.has_value();
}

bool ADataStorage::Exists(const std::string& saveId, const std::string& extension)
{
    return SaveFiles::Exists(DataStorageUtils::FilePath(saveId, extension));
}

bool ADataStorage::DeleteSaveFile(const std::string& saveId, const std::string& extension)
{
    const std::string path = DataStorageUtils::FilePath(saveId, extension);
    const bool existed = SaveFiles::Exists(path);
    if (const std::string error = DeleteFile(path); !error.empty())
        throw FileError(error);
    return existed;
}

} // namespace velk
