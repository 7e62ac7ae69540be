#pragma once

#include "engine/core/Type.h"

namespace game
{

// What scenes, templates and definitions may name of this room.
void RegisterTrackTypes(engine::TypeRegistry& types);

} // namespace game
