#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "framework/core/Engine.h"

namespace velk
{

class StandardPaths
{
public:
    static std::string SaveDataDirectory(); // created if missing
};

// Paths, keys and raw text of save files.
class DataStorageUtils
{
public:
    static std::string FilePath(const std::string& saveId, const std::string& extension);

    // Whether keys also depend on the device's id. If not, a save can be moved to another device.
    static bool UseDeviceID();
    static void SetUseDeviceID(bool use);
    // Whether each store with a password checks once if its file still has such a key.
    static bool AutoMigrateEnabled();
    static void SetAutoMigrateEnabled(bool enabled);

    static std::string GetSaveKey(const std::string& password);
    static std::string GetSaveKeyWithDeviceID(const std::string& password);
    static std::string AddStrings(std::string_view a, std::string_view b); // "ab" and "XYZ": "aXbYZ"

    // Names of the files in a folder below the saves: "/ghosts".
    static std::vector<std::string> GetAvailableSaveFiles(const std::string& relativePath);

    // Keeps a copy in the folder "_BKP_OLD_" and rewrites the file with the new password. Returns false if
    // there is no file, or a copy already.
    static bool TryToMigrateFromDeviceID(const std::string& saveId, const std::string& extension,
                                         const std::string& oldPassword, const std::string& newPassword,
                                         bool forceOverride = false);
};

} // namespace velk
