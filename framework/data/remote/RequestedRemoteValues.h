#pragma once

#include <set>
#include <string>

namespace velk
{

// The names of all values that the game has asked the server for in this run. Tests compare them with the
// list in devtools/RemoteRules.cpp.
std::set<std::string>& RequestedRemoteValues();

} // namespace velk
