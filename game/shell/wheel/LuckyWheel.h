#pragma once

#include "framework/data/regeneration/RegeneratingCurrency.h"
#include "game/Framework.h"

namespace game
{

// How many spins of the lucky wheel are left for videos. The main game and events count separately.
class LuckyWheel
{
public:
    static Ref<RegeneratingCurrency> AdsPerDay(); // null while the game starts
};

} // namespace game
