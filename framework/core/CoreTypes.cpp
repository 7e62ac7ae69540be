#include "framework/core/CoreTypes.h"

#include "framework/core/GlobalData.h"
#include "framework/core/noise/NoiseSettings.h"
#include "framework/core/scene/PositionTranslators.h"
#include "framework/core/scene/SceneBehaviours.h"
#include "framework/core/scene/SceneObjectPools.h"
#include "framework/core/sequence/Sequencer.h"
#include "framework/core/versions/GameVersionDisplay.h"

namespace velk
{

void RegisterCoreTypes(TypeRegistry& types)
{
    types.Module("framework.core")
        .Add<GameVersion, GameVersionDisplay, GlobalData>()
        .Add<SimpleNoiseSettings, RigidNoiseSettings>()
        .Add<RegisterISequencer, RegisterGlobalSceneObjectPools>()
        .Add<CameraPositionTranslator, WorldPositionTranslator, ScreenPositionTranslator>()
        .Add<PlatformObjectDisabler, RandomAnimationBehaviour, SyncObjectPosition, ColorStylePreset,
             SpriteStylePreset>();
}

} // namespace velk
