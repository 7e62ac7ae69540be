#include "engine/world/WorldTypes.h"

#include "engine/world/Light.h"
#include "engine/world/LineRenderer.h"
#include "engine/world/SpriteRenderer.h"
#include "engine/world/TrailRenderer.h"

namespace engine
{

void RegisterWorldTypes(TypeRegistry& types)
{
    types.Module("engine").Add<Light, LineRenderer, SpriteRenderer, TrailRenderer>();
}

} // namespace engine
