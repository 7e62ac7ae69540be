#pragma once

#include <string>
#include <vector>

namespace devtools
{

// Everything that is wrong with the content: what can't be read, and what can be read but makes no sense.
std::vector<std::string> FindContentMistakes();

} // namespace devtools
