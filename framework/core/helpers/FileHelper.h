#pragma once

#include <string>
#include <string_view>

#include "framework/core/Engine.h"

// Whole text files, UTF-8. Refusals of the file system throw FileError.
namespace velk::FileHelper
{

bool LoadData(const std::string& path, std::string& text); // false, and an empty text, when there is none
void SaveData(const std::string& path, std::string_view text);
bool ArePathsEqual(const std::string& a, const std::string& b); // case doesn't matter
bool IsFileLocked(const std::string& path);                     // held open by another owner, or not readable

} // namespace velk::FileHelper
