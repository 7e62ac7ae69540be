#pragma once

#include <string>
#include <vector>

namespace engine
{

// What the player's system speaks, the most wanted first: "de", "en". The texts begin in the first of these
// that content has, until the player chooses one himself.
void SuggestLanguages(const std::vector<std::string>& languages);

} // namespace engine
