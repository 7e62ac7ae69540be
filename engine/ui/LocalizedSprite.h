#pragma once

#include "engine/ui/Sprite.h"

namespace engine
{

// A picture that holds words, with those of the player's language: the texts name it, as
// "title_reef": "title_reef_de". Others stay as they are.
Sprite* InPlayersLanguage(Sprite* picture);

} // namespace engine
