#pragma once

#include <string>
#include <string_view>

#include "framework/core/Engine.h"

// Reads and writes whole text files in UTF-8. File system errors throw FileError.
namespace velk::FileHelper
{

bool LoadData(const std::string& path, std::string& text); // false and an empty text if there is no file
void SaveData(const std::string& path, std::string_view text);
bool ArePathsEqual(const std::string& a, const std::string& b); // case doesn't matter
bool IsFileLocked(const std::string& path);                     // locked elsewhere, or not readable

} // namespace velk::FileHelper
