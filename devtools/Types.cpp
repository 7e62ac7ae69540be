#include "devtools/Types.h"

#include "engine/core/SpawnPool.h"
#include "engine/motion/MotionTypes.h"
#include "engine/ui/UiTypes.h"
#include "framework/core/CoreTypes.h"

namespace devtools
{

void RegisterAllTypes()
{
    auto& types = engine::TypeRegistry::Instance();
    types.Module("core").Add<engine::Component, engine::SceneObject, engine::SpawnPool>();
    engine::RegisterUiTypes(types);
    engine::RegisterMotionTypes(types);
    velk::RegisterCoreTypes(types);
}

} // namespace devtools
