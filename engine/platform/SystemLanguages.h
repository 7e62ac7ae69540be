#pragma once

#include <string>
#include <vector>

namespace engine::platform
{

// The languages of the player's system, the preferred one first: "de", "en". Empty if none is set.
std::vector<std::string> SystemLanguages();

} // namespace engine::platform
