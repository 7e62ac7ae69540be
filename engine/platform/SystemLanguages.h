#pragma once

#include <string>
#include <vector>

namespace engine::platform
{

// What the player's system speaks, the most wanted first: "de", "en". None where it isn't set.
std::vector<std::string> SystemLanguages();

} // namespace engine::platform
