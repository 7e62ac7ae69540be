#pragma once

#include <string>
#include <vector>

namespace devtools
{

// Reads the values of content/remote as the game does, and names what it skips: a value or a member that
// nobody knows, and what is none of its kind.
void CheckRemoteValues(std::vector<std::string>& mistakes);

// What this run has asked the server for although no list here knows it.
std::vector<std::string> UnlistedRemoteValues();

} // namespace devtools
