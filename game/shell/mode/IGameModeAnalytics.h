#pragma once

#include "game/Framework.h"

namespace game
{

class GameMode;

// Lets the game's analytics, found as `IAnalytics`, follow the current mode.
class IGameModeAnalytics
{
public:
    virtual ~IGameModeAnalytics() = default;
    virtual void LinkToGameMode(GameMode& mode) = 0;
    virtual void UnlinkGameMode(GameMode& mode) = 0;
};

} // namespace game
