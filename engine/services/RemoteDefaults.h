#pragma once

#include <map>
#include <string>

#include "engine/base/Json.h"

namespace engine
{

// The values that come with the game: texts by key, from `remote/*.json` of the content.
std::map<std::string, std::string> RemoteDefaults();

// Adds the values of one file. Later values win.
void AddRemoteValues(const std::string& path, std::map<std::string, std::string>& values);
Json ReadRemoteFile(const std::string& path); // an object, empty if there is no file

} // namespace engine
