#pragma once

#include <string>
#include <vector>

namespace engine
{

// Loads every scene, template and asset of the content folder without bringing one to life, and parses all
// other files. Gives each mistake as a line with file, line and field. All types must be registered.
std::vector<std::string> CheckContent();

} // namespace engine
