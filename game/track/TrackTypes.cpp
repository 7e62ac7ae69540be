#include "game/track/TrackTypes.h"

#include "game/track/AEarningArea.h"
#include "game/track/AnimalUnitOnTrack.h"
#include "game/track/OfflineEarnings.h"
#include "game/track/TrackSpeeds.h"
#include "game/track/TrackSplineResizer.h"
#include "game/track/effects/ConveyorBeltHelper.h"
#include "game/track/effects/EarningsMultiplierParticlesActivator.h"
#include "game/track/effects/FinishLine.h"
#include "game/track/effects/ShowDuringSpeedUp.h"
#include "game/track/effects/UpgradesDisplayController.h"
#include "game/track/scenery/ClickableBonus.h"
#include "game/track/scenery/ProceduralScatterController.h"
#include "game/track/scenery/ProceduralStripController.h"
#include "game/track/scenery/ZooFencePolesSpawner.h"
#include "game/track/soccer/GoalShootingController.h"
#include "game/track/soccer/PuppetOnTrack.h"

namespace game
{

void RegisterTrackTypes(engine::TypeRegistry& types)
{
    types.Module("game.track")
        .Add<TrackSplineResizer, EarningAreaCars, EarningAreaPuppets, DummyEarningArea, OfflineEarnings>()
        .Add<EarningUnit, UnitOnTrack, CarUnitOnTrack, TruckUnitOnTrack, AnimalUnitOnTrack>()
        .Add<PuppetOnTrack, SoccerGoal, GoalShootingController, ShotOnGoal, BallRotator,
             BallShadowController>()
        .Add<SpeedMultiplier, TemporaryMultiplier, DerivedSpeed, TanksSpeed, SharksSpeed>()
        .Add<CoinEmitter, FinishLine, ConveyorBeltHelper>()
        .Add<ShowGameObjectDuringSpeedUp, ShowParticleSystemDuringSpeedUp, TurboTrailController,
             UpgradesDisplayController, EarningsMultiplierParticlesActivator>()
        .Add<ProceduralStripSection, ProceduralStripController, ProceduralTextureStripSkin,
             ProceduralScatterController, ProceduralScatterSkin, ClickableBonus>()
        .Add<ZooBackgroundScaler, RoadScaler, ZooFencePolesSpawnerHorizontal, ZooFencePolesSpawnerVertical>();
}

} // namespace game
