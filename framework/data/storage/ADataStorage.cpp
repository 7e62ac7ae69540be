#include "framework/data/storage/ADataStorage.h"

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/Utf8.h"
#include "framework/core/GlobalData.h"
#include "framework/data/storage/Crypt.h"
#include "framework/data/storage/DataStorageUtils.h"
#include "framework/data/storage/StorageThread.h"

namespace velk
{

struct ADataStorage::Location
{
    std::string Path;
    std::string BackupPath;
    std::optional<velk::Crypt> Crypt; // of locked stores
};

ADataStorage::ADataStorage(std::string saveId, const std::string& password, std::string extension,
                           Ref<AssetDictionary> customDictionary)
    : _saveId(std::move(saveId)), _extension(std::move(extension)),
      _customDictionary(std::move(customDictionary))
{
    GlobalData::Load(); // brings the converters of saved definitions

    auto location = std::make_shared<Location>();
    location->Path = DataStorageUtils::FilePath(_saveId, _extension);
    location->BackupPath = DataStorageUtils::FilePath(_saveId, "bkp");
    if (!password.empty())
    {
        location->Crypt = Crypt(DataStorageUtils::GetSaveKey(password));
        if (DataStorageUtils::AutoMigrateEnabled())
            DataStorageUtils::TryToMigrateFromDeviceID(_saveId, _extension, password, password);
    }
    _location = location;
}

ADataStorage::~ADataStorage() = default;

void ADataStorage::Initialize(bool load)
{
    if (load)
        Load();
    else
        WriteDefaults();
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

// On any thread.
ADataStorage::FileContent ADataStorage::ReadFile(const Location& location)
{
    FileContent content;
    try
    {
        std::optional<std::string> text = files::Read(location.Path);
        content.Exists = text.has_value();
        if (text && location.Crypt)
        {
            text = location.Crypt->Decrypt(*text);
            content.IsReadable = text.has_value();
        }
        content.Text = std::move(text).value_or("");
        if (!content.IsReadable)
            KeepUnreadable(location);
    }
    catch (const std::exception& error)
    {
        content.Error = error.what();
    }
    return content;
}

void ADataStorage::KeepUnreadable(const Location& location)
{
    if (!files::Exists(location.BackupPath))
        files::Copy(location.Path, location.BackupPath);
}

bool ADataStorage::Load(bool overrideExisting)
{
    StorageThread::WaitForAll();
    FileContent content = ReadFile(*_location);
    if (!content.Error.empty())
        throw FileError(content.Error);
    TakeLoaded(content, overrideExisting);
    return true;
}

bool ADataStorage::LoadAsync(Callback callback)
{
    if (IsBusy() || _isDisposed)
        return false;
    _isLoading = true;
    auto content = std::make_shared<FileContent>();
    StorageThread::Run([location = _location, content] { *content = ReadFile(*location); },
                       [self = Ref(this), content, callback]
                       {
                           self->_isLoading = false;
                           if (self->_isDisposed)
                               return;
                           if (!content->Error.empty())
                               log::Error("[{}] LoadAsync() - {}; the defaults stand", self->_saveId,
                                          content->Error);
                           self->TakeLoaded(*content, true);
                           callback(*self->_saveObject);
                       });
    return true;
}

void ADataStorage::TakeLoaded(const FileContent& content, bool overrideExisting)
{
    _saveFileExists = content.Exists;
    _fileDecrypted = content.Exists && _location->Crypt && content.IsReadable;
    if (!content.Exists)
        WriteDefaults();
    else if (!content.IsReadable)
    {
        log::Warning(
            "[{}] Load() - The file can't be decrypted; it is kept as a backup and the defaults stand",
            _saveId);
        WriteDefaults();
    }
    else if (!ParseData(content.Text, overrideExisting))
        KeepUnreadable(*_location);
    _saveObject->OnLoaded();
}

bool ADataStorage::ParseData(const std::string& text, bool overrideExisting)
{
    if (!overrideExisting)
        _saveObject = nullptr;
    if (!_saveObject)
        WriteDefaults();
    JsonDataStorageUtils::DictionaryScope scope(_customDictionary);
    const JsonReading reading = FillRecord(utf8::WithoutByteOrderMark(text));
    if (!reading.IsComplete())
        log::Warning("[{}] ParseData() - {}; what stood before it is kept, the rest has its defaults",
                     _saveId, reading.Error);
    return reading.IsComplete();
}

// ---- Saving --------------------------------------------------------------------------------------

std::shared_ptr<ADataStorage::Outcome> ADataStorage::BeginSave(std::function<void()> done)
{
    auto outcome = std::make_shared<Outcome>();
    auto write = [location = _location, outcome, text = ExternalSaveData(true)]
    {
        try
        {
            files::Write(location->Path, location->Crypt ? location->Crypt->Encrypt(text) : text);
        }
        catch (const std::exception& error)
        {
            outcome->Error = error.what();
        }
    };
    OnSaving(); // what changes from now on belongs to the next save
    ++_writes;
    StorageThread::Run(std::move(write),
                       [self = Ref(this), outcome, done = std::move(done)]
                       {
                           --self->_writes;
                           self->ReportFailure(*outcome);
                           if (done)
                               done();
                       });
    return outcome;
}

void ADataStorage::ReportFailure(Outcome& outcome)
{
    if (outcome.Error.empty() || std::exchange(outcome.IsReported, true))
        return;
    log::Error("[{}] Save() - {}; it will be tried again", _saveId, outcome.Error);
    if (!_isDisposed)
        OnSaveFailed();
}

bool ADataStorage::SaveInBackground()
{
    if (_isDisposed || _isLoading)
        return false;
    BeginSave();
    return true;
}

bool ADataStorage::Save()
{
    if (_isDisposed || _isLoading)
        return false;
    auto outcome = BeginSave();
    StorageThread::WaitForAll();
    if (outcome->Error.empty())
        return true;
    outcome->IsReported = true;
    OnSaveFailed();
    throw FileError(outcome->Error);
}

bool ADataStorage::SaveAsync(Callback callback)
{
    if (_isDisposed || IsBusy())
        return false;
    _isSaving = true;
    BeginSave(
        [self = Ref(this), callback]
        {
            self->_isSaving = false;
            if (!self->_isDisposed)
                callback(*self->_saveObject);
        });
    return true;
}

void ADataStorage::DeleteData()
{
    StorageThread::WaitForAll();
    files::Delete(_location->Path);
    _saveFileExists = false;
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
    return files::Exists(DataStorageUtils::FilePath(saveId, extension));
}

bool ADataStorage::DeleteSaveFile(const std::string& saveId, const std::string& extension)
{
    StorageThread::WaitForAll();
    return files::Delete(DataStorageUtils::FilePath(saveId, extension));
}

} // namespace velk
