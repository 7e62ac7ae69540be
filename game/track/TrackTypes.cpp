#include "game/track/TrackTypes.h"

#include "game/track/OfflineEarnings.h"
#include "game/track/TrackSplineResizer.h"
#include "game/track/skins/BaseGameModeSkin.h"
#include "game/track/skins/GameModeTermOverrides.h"
#include "game/track/skins/MultiTemplates.h"
#include "game/track/skins/UnitBuildAnimation.h"
#include "game/track/skins/elements/GameModeSpriteSwitcher.h"

namespace game
{

void RegisterTrackTypes(engine::TypeRegistry& types)
{
    types.Module("game.track")
        .Add<TrackSplineResizer, EarningAreaCars, DummyEarningArea, FinishLine>()
        .Add<EarningUnit, UnitOnTrack, SpeedMultiplier, TemporaryMultiplier, OfflineEarnings>()
        .Add<AGameModeSkin, PreRenderedGameModeSkin, PreRenderedUnitSkinDefinition>()
        .Add<AUnitBuildAnimation, BasicBuildAnimation, SpriteUnitView, GameModeTerm, GameModeTermOverrides,
             GameModeColorID, GameModeSpriteID>()
        .Add<MultiTemplatesDefinition, MultiTemplateSwitcher, WorldMapTrigger>()
        .Add<GameModeSpriteSwitcher, GameModeColorSwitcher, ToggleGameModeSpriteIDButton>();
}

} // namespace game
