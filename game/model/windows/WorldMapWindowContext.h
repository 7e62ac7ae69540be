#pragma once

namespace game
{

// The journey shown on the world map: from the old world to the new one.
struct WorldMapWindowContext
{
    int InitialBackgroundIndex = 0;
    int TargetBackgroundIndex = 0;
};

} // namespace game
