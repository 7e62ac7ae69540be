#pragma once

#include <string_view>

#include "engine/content/ContentFiles.h"

// Merges a file with everything that it `extends`. No object is built yet, so an override creates none.
namespace engine
{

// "Text" and "Text#2" name components, "/Title" and "/Panel/Title" children.
bool IsComponentKey(std::string_view key);
bool IsChildKey(std::string_view key);

// Null for an unknown or broken file. A broken one is logged once.
const Json* FlatTemplate(std::string_view name);
Json FlatObject(const Json& object);

// For data: lays `overrides` on top of `base`, member by member. Lists are replaced, and so are records that
// name another class.
void Override(Json& base, const Json& overrides);

} // namespace engine
