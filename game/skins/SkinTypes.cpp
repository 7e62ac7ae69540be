#include "game/skins/SkinTypes.h"

#include "game/skins/GameModeFontPreset.h"
#include "game/skins/GameModeSkinIDs.h"
#include "game/skins/GameModeSkins.h"
#include "game/skins/GameModeTermOverrides.h"
#include "game/skins/MultiTemplates.h"
#include "game/skins/SoundModel.h"
#include "game/skins/build/AVehicleBuildAnimation.h"
#include "game/skins/elements/GameModeElementSwitchers.h"
#include "game/skins/elements/GameModeSpriteSwitcher.h"
#include "game/skins/views/ExplosionGlow.h"
#include "game/skins/views/MirroredSides.h"
#include "game/skins/views/ParticlesFollowView.h"
#include "game/skins/views/PrerenderedUnitViews.h"
#include "game/skins/views/RandomAnimationStart.h"
#include "game/skins/views/SpriteUnitViews.h"
#include "game/skins/views/UnitSpritePrerenderer.h"
#include "game/skins/views/vehicles/PlaneViews.h"
#include "game/skins/views/vehicles/TankView.h"
#include "game/skins/views/vehicles/TruckViews.h"

namespace game
{
namespace
{

void RegisterThemes(TypeRegistry& types)
{
    types.Module("game.skins")
        .Add<AGameModeSkin, GameModeSkin, NeonGameModeSkin, TrucksGameModeSkin, TanksGameModeSkin,
             Tanks2GameModeSkin, PlaneGameModeSkin, GemsGameModeSkin, AnimalsGameModeSkinNew,
             AnimalsGameModeSkinOld, AnimalsGameModeSkinSmol, SharksGameModeSkin, ZooGameModeSkin,
             SportsGameModeSkin, PreRenderedGameModeSkin, PrerenderedIsometricGameModeSkin>()
        .Add<CarSkinDefinition, NeonCarSkinDefinition, TruckSkinDefinition, TankSkinDefinition,
             Tanks2UnitSkinDefinition, PlaneSkinDefinition, GemSkinDefinition, AnimalSkinDefinitionNew,
             AnimalSkinDefinitionOld, AnimalSkinDefinitionSmol, SharkSkinDefinition, ZooUnitSkinDefinition,
             PuppetSkinDefinition, PreRenderedUnitSkinDefinition, PreRenderedIsometricUnitSkinDefinition>()
        .Add<MultiTemplatesDefinition>();
}

void RegisterParts(TypeRegistry& types)
{
    types
        .Add<CarBuildDefinition, CarFrontAttachmentDefinition, CarBackAttachmentDefinition,
             CarWheelDefinition, CarWheelDetailDefinition, CarBodyDetailDefinition,
             TruckCargoDetailDefinition>()
        .Add<TankBumperDefinition, TankExhaustDefinition, TankFenderDefinition, TankTracksDefinition>()
        .Add<PlanePropellerDefinition, PlaneTailDefinition, PlaneBodyDefinition, PlaneWingsDefinition>();
}

void RegisterViews(TypeRegistry& types)
{
    types
        .Add<UnitSpritePrerenderer, PrerenderedUnitFrontView, PrerenderedUnitTopView,
             PrerenderedUnitLargeView, GemView, AnimalViewNew, AnimalViewOld, AnimalViewSmol, PuppetView>()
        .Add<CarViewInSlot, CarViewOnTrack, NeonCarViewInSlot, NeonCarViewOnTrack, TruckCarViewInSlot,
             TruckCarViewOnTrack>()
        .Add<PlaneViewInSlot, PlaneViewOnTrack, PlaneWingView, PlaneDetailsView>()
        .Add<TankView, TankTracksView, TankDetailsView, TankAttachmentView, SingleShotWeaponView,
             FullAutoWeaponView, TankTowerView>()
        .Add<UnitMaterialComponent, UnitMaterialComponentMulti, ExplosionGlow, MirroredSides,
             ParticlesFollowView, RandomAnimationStart>()
        .Add<AUnitBuildAnimation, BasicBuildAnimation, CarBuildAnimation, PlaneBuildAnimation,
             TankBuildAnimation>();
}

void RegisterElements(TypeRegistry& types)
{
    types
        .Add<GameModeSkinIDs, GameModeColorID, GameModeSpriteID, GameModeRectTransformID, GameModeTerm,
             GameModeTermOverrides, AttributionLicense, GameModeFontPreset, SoundModel>()
        .Add<GameModeColorSwitcher, GameModeDynamicMaterialColorSwitcher, GameModeSpriteSwitcher,
             GameModeRectTransformSwitcher, GameModeParticleColorSwitcher, GameModeParticleTrailColorSwitcher,
             GameModeUnitMaterialColorSwitcher, GameModeLocalizeTermSwitcher>()
        .Add<GameModeSpriteSwitcherSpriteIDPreset, ToggleGameModeSpriteIDButton>();
}

} // namespace

void RegisterSkinTypes(TypeRegistry& types)
{
    RegisterThemes(types);
    RegisterParts(types);
    RegisterViews(types);
    RegisterElements(types);
}

} // namespace game
