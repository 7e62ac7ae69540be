#pragma once

#include <string_view>

#include "engine/content/ContentFiles.h"

// What a file holds once everything it `extends` is laid under it. Nothing is built yet, so an override
// costs no object.
namespace engine
{

// "Text" and "Text#2" name components, "/Title" and "/Panel/Title" children.
bool IsComponentKey(std::string_view key);
bool IsChildKey(std::string_view key);

// Null for an unknown or broken file; that is logged once.
const Json* FlatTemplate(std::string_view name);
Json FlatObject(const Json& object);

// For data: `over` on top of `base`, member by member. Lists are replaced, and records that name another
// class.
void Override(Json& base, const Json& over);

} // namespace engine
