#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Object.h"

namespace engine
{

// The assets that `data/Class/name.json` declares.
class DataFiles
{
public:
    // An asset of that class or one derived from it; null if no file has the name. Read at the first call.
    static Ref<Asset> Load(const Type& type, std::string_view name);
    static std::vector<std::string> NamesOf(const Type& type); // sorted
    static void DisableAll();                                  // in the order in which they were loaded
    // True if there is a file for it, even if that gave no asset: either the log already says why, or its
    // class is unknown, as tests of one room don't know those of the rooms above it.
    static bool IsDeclared(const Type& type, std::string_view name);
    // "content/data/EconomyDefinition/cars.json:12" for "units[7]", whether it is written in the file itself
    // or in one that it extends. For messages, as it reads the files again.
    static std::string LocationOf(const Type& type, std::string_view name, std::string_view path);
};

} // namespace engine
