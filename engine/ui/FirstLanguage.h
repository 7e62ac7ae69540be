#pragma once

#include <string>
#include <vector>

namespace engine
{

// The languages of the player's system, preferred ones first: "de", "en". Texts start out in the first of
// these that the content has, until the player chooses one.
void SuggestLanguages(const std::vector<std::string>& languages);

} // namespace engine
