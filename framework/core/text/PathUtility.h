#pragma once

#include <algorithm>
#include <filesystem>
#include <string>

#include "framework/core/Engine.h"

namespace velk::PathUtility
{

inline std::string GetFullPathWithoutExtension(const std::string& path)
{
    return std::filesystem::path(path).replace_extension().string();
}

inline std::string ConvertPathSeparator(std::string path)
{
    std::ranges::replace(path, '\\', '/');
    return path;
}

} // namespace velk::PathUtility
