#include "framework/data/storage/DataStorageUtils.h"

#include "engine/base/Files.h"
#include "engine/core/RunStatic.h"
#include "engine/services/Device.h"
#include "engine/services/IDeviceId.h"
#include "framework/data/storage/Crypt.h"
#include "framework/data/storage/SaveFiles.h"

namespace velk
{
namespace
{

RunStatic<bool> UsesDeviceID{false};
RunStatic<bool> IsAutoMigrateOn{true};
RunStatic<bool> HasOpenedSaveFiles{false};

} // namespace

std::string StandardPaths::SaveDataDirectory()
{
    return files::DataFolder();
}

std::string DataStorageUtils::FilePath(const std::string& saveId, const std::string& extension)
{
    const std::string folder = StandardPaths::SaveDataDirectory();
    if (!std::exchange(*HasOpenedSaveFiles, true))
        SaveFiles::Open(folder);
    return files::Inside(folder, saveId + "." + extension);
}

bool DataStorageUtils::UseDeviceID()
{
    return *UsesDeviceID;
}

void DataStorageUtils::SetUseDeviceID(bool use)
{
    UsesDeviceID = use;
}

bool DataStorageUtils::AutoMigrateEnabled()
{
    return *IsAutoMigrateOn;
}

void DataStorageUtils::SetAutoMigrateEnabled(bool enabled)
{
    IsAutoMigrateOn = enabled;
}

std::string DataStorageUtils::GetSaveKey(const std::string& password)
{
    return UseDeviceID() ? GetSaveKeyWithDeviceID(password) : password;
}

std::string DataStorageUtils::GetSaveKeyWithDeviceID(const std::string& password)
{
    return AddStrings(Device<IDeviceId>().Id(), password);
}

std::string DataStorageUtils::AddStrings(std::string_view a, std::string_view b)
{
    std::string sum;
    for (size_t i = 0; i < a.size() || i < b.size(); ++i)
    {
        if (i < a.size())
            sum += a[i];
        if (i < b.size())
            sum += b[i];
    }
    return sum;
}

std::vector<std::string> DataStorageUtils::GetAvailableSaveFiles(const std::string& relativePath)
{
    return files::List(StandardPaths::SaveDataDirectory() + relativePath);
}

bool DataStorageUtils::TryToMigrateFromDeviceID(const std::string& saveId, const std::string& extension,
                                                const std::string& oldPassword,
                                                const std::string& newPassword, bool forceOverride)
{
    const std::string path = FilePath(saveId, extension);
    const std::string copy = FilePath("_BKP_OLD_/" + saveId, extension);
    if (!files::Exists(path) || (files::Exists(copy) && !forceOverride))
        return false;
    files::Copy(path, copy);
    if (auto text = Crypt(GetSaveKeyWithDeviceID(oldPassword)).Decrypt(files::Read(path).value_or("")))
        files::Write(path, newPassword.empty() ? *text : Crypt(GetSaveKey(newPassword)).Encrypt(*text));
    return true;
}

} // namespace velk
