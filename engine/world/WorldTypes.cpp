#include "engine/world/WorldTypes.h"

#include "engine/world/CircleShape.h"
#include "engine/world/Light.h"
#include "engine/world/LineRenderer.h"
#include "engine/world/MeshRenderer.h"
#include "engine/world/SpriteRenderer.h"
#include "engine/world/TrailRenderer.h"
#include "engine/world/WorldText.h"

namespace engine
{

void RegisterWorldTypes(TypeRegistry& types)
{
    types.Module("engine")
        .Add<Light, LineRenderer, SpriteRenderer, TrailRenderer, WorldText, CircleShape>()
        .Add<Mesh, MeshFilter, MeshRenderer, SkinnedMeshRenderer>();
}

} // namespace engine
