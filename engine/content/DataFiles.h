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
    // One of that class or derived from it; none when no file has the name. Read at the first call.
    static Ref<Asset> Load(const Type& type, std::string_view name);
    static std::vector<std::string> NamesOf(const Type& type); // sorted
    static void DisableAll();                                  // in the order in which they were loaded
    // A file may stand for it though no asset came of it: then the log says why. Nor do tests of one room
    // know the classes of those above it.
    static bool IsDeclared(const Type& type, std::string_view name);
    // "content/data/EconomyDefinition/cars.json:12" for "units[7]", whether the file says it or one that it
    // extends. For messages: it reads them again.
    static std::string PlaceOf(const Type& type, std::string_view name, std::string_view path);
};

} // namespace engine
