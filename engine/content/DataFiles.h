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
    // Of that class or one derived from it; none when no file has the name. Read at the first call.
    static Ref<Asset> Load(const Type& type, std::string_view name);
    static std::vector<std::string> NamesOf(const Type& type); // sorted
    static void DisableAll();                                  // in the order in which they were loaded
    // Declared, but this program doesn't have its class: tests of one room know nothing of those above it.
    static bool IsOfUnknownClass(std::string_view name);
};

} // namespace engine
