#pragma once

#include <string>
#include <vector>

namespace engine
{

// Loads every scene, template and asset of the content folder without bringing any to life, and parses all
// other files. Returns a line for each mistake, with file, line and field. All types must be registered.
std::vector<std::string> CheckContent();

} // namespace engine
