#pragma once

#include "game/Framework.h"

namespace game
{

class MergerGameLoader
{
public:
    static bool IsFinished(); // the first screen is open
};

} // namespace game
