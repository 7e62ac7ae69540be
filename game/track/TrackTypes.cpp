#include "game/track/TrackTypes.h"

#include "game/track/TrackSplineResizer.h"

namespace game
{

void RegisterTrackTypes(engine::TypeRegistry& types)
{
    types.Module("game.track").Add<TrackSplineResizer>();
}

} // namespace game
