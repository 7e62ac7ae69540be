#include "game/model/tutorials/TutorialFlag.h"

namespace game
{

std::string TutorialFlag::Identifier() const
{
    std::string identifier = Name();
    for (const std::string_view word : {"Tutorial", "Flag"})
        for (size_t at = 0; (at = identifier.find(word, at)) != std::string::npos;)
            identifier.erase(at, word.size());
    return identifier;
}

} // namespace game
