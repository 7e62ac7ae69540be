#pragma once

#include "engine/ui/Sprite.h"

namespace engine
{

// Returns a picture with words in it in the player's language, or as it is if there is no such version.
// The texts name the versions: "title_reef": "title_reef_de".
Sprite* LocalizeSprite(Sprite* picture);

} // namespace engine
