#pragma once

#include <string>
#include <vector>

namespace devtools
{

// Reads the values of content/remote as the game does, and reports what it skips: unknown values or members,
// and those of the wrong type.
void CheckRemoteValues(std::vector<std::string>& mistakes);

// An error for a name that the game doesn't know; empty for the others.
std::string UnknownRemoteValue(const std::string& name);

// Values that this run has asked the server for although they aren't listed here.
std::vector<std::string> UnlistedRemoteValues();

} // namespace devtools
