#include "game/track/TrackTypes.h"

#include "game/track/OfflineEarnings.h"
#include "game/track/TrackSplineResizer.h"
#include "game/track/skins/MultiTemplates.h"
#include "game/track/skins/SkinTypes.h"

namespace game
{

void RegisterTrackTypes(engine::TypeRegistry& types)
{
    types.Module("game.track")
        .Add<TrackSplineResizer, EarningAreaCars, DummyEarningArea, FinishLine>()
        .Add<EarningUnit, UnitOnTrack, SpeedMultiplier, TemporaryMultiplier, OfflineEarnings>()
        .Add<MultiTemplatesDefinition, MultiTemplateSwitcher, WorldMapTrigger>();
    RegisterSkinTypes(types);
}

} // namespace game
