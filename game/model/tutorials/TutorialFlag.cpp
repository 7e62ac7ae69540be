#include "game/model/tutorials/TutorialFlag.h"

namespace game
{

std::string TutorialFlag::Identifier() const
{
    std::string identifier = Name();
    for (const std::string_view word : {"Tutorial", "Flag"})
        for (size_t position = 0; (position = identifier.find(word, position)) != std::string::npos;)
            identifier.erase(position, word.size());
    return identifier;
}

} // namespace game
