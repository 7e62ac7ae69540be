#pragma once

#include <map>
#include <string>

#include "engine/base/Json.h"

namespace engine
{

// The values that the game comes with: `remote/*.json` of the content, as texts by their keys.
std::map<std::string, std::string> RemoteDefaults();

// Adds those of one file; the later value counts.
void AddRemoteValues(const std::string& path, std::map<std::string, std::string>& values);
Json ReadRemoteFile(const std::string& path); // an object, empty without a file

} // namespace engine
