#pragma once

#include <string>
#include <vector>

namespace devtools
{

// Reads the records of content/remote as the game does, and names what the game skips: a member or a record
// that nobody knows.
void CheckRemoteValues(std::vector<std::string>& mistakes);

} // namespace devtools
