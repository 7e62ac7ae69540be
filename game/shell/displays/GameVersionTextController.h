#pragma once

#include "framework/core/versions/GameVersionDisplay.h"
#include "game/Framework.h"

namespace game
{

// The version as players report it: "v.1.05.03".
class GameVersionTextController : public GameVersionDisplay
{
public:
    GameVersionTextController()
    {
        VersionDepth = 3;
        ZeroFormatting = "022";
    }
};

} // namespace game
