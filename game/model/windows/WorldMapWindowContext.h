#pragma once

namespace game
{

// The way that the world map shows: from the old world to the new one.
struct WorldMapWindowContext
{
    int InitialBackgroundIndex = 0;
    int TargetBackgroundIndex = 0;
};

} // namespace game
