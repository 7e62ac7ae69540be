#pragma once

#include "game/Framework.h"

namespace game
{

class GameMode;

// The game's analytics, asked for as `IAnalytics`, follow the mode that is played.
class IGameModeAnalytics
{
public:
    virtual ~IGameModeAnalytics() = default;
    virtual void LinkToGameMode(GameMode& mode) = 0;
    virtual void UnlinkGameMode(GameMode& mode) = 0;
};

} // namespace game
