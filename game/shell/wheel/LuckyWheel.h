#pragma once

#include "framework/data/regeneration/RegeneratingCurrency.h"
#include "game/Framework.h"

namespace game
{

// How many spins of the lucky wheel a video still buys today. The main game and events count by themselves.
class LuckyWheel
{
public:
    static Ref<RegeneratingCurrency> AdsPerDay(); // none while the game starts
};

} // namespace game
