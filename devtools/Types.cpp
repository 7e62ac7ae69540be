#include "devtools/Types.h"

#include "devtools/EffectSamples.h"
#include "devtools/RankRace.h"
#include "devtools/ScreenGallery.h"
#include "devtools/WindowGallery.h"
#include "engine/core/SpawnPool.h"
#include "engine/motion/MotionTypes.h"
#include "engine/sound/Audio.h"
#include "engine/ui/UiTypes.h"
#include "engine/world/WorldTypes.h"
#include "framework/core/CoreTypes.h"
#include "framework/data/DataTypes.h"
#include "framework/effects/EffectTypes.h"
#include "framework/view/ViewTypes.h"
#include "game/board/BoardTypes.h"
#include "game/economy_ui/EconomyUiTypes.h"
#include "game/guidance/GuidanceTypes.h"
#include "game/meta/MetaTypes.h"
#include "game/model/ModelTypes.h"
#include "game/shell/ShellTypes.h"
#include "game/skins/SkinTypes.h"
#include "game/track/TrackTypes.h"
#include "services/ServiceTypes.h"

namespace devtools
{

void RegisterAllTypes()
{
    auto& types = engine::TypeRegistry::Instance();
    types.Module("core").Add<engine::Component, engine::SceneObject, engine::SpawnPool>();
    engine::RegisterUiTypes(types);
    engine::RegisterMotionTypes(types);
    engine::RegisterSoundTypes(types);
    engine::RegisterWorldTypes(types);
    velk::RegisterCoreTypes(types);
    velk::RegisterDataTypes(types);
    velk::RegisterViewTypes(types);
    velk::RegisterEffectTypes(types);
    velk::RegisterServiceTypes(types);
    game::RegisterModelTypes(types);
    game::RegisterSkinTypes(types);
    game::RegisterMetaTypes(types);
    game::RegisterBoardTypes(types);
    game::RegisterTrackTypes(types);
    game::RegisterGuidanceTypes(types);
    types.Module("devtools")
        .Add<WindowGallery, ScreenGalleryLoader, AnswerLabel, RankRace>()
        .Add<PictureOfPieces, BlurredView, PrerenderedUnit>();
    game::RegisterShellTypes(types);
    game::RegisterEconomyUiTypes(types);
}

} // namespace devtools
