#pragma once

#include "engine/core/Type.h"

namespace game
{

// What scenes, templates, definitions and saves may name of this room.
void RegisterShellTypes(engine::TypeRegistry& types);
void RegisterOutsideTypes(engine::TypeRegistry& types); // ads and analytics, called by the one above

} // namespace game
