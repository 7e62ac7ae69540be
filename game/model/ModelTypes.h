#pragma once

#include "engine/core/Type.h"

namespace game
{

// What scenes, templates, definitions and saves may name of this room.
void RegisterModelTypes(engine::TypeRegistry& types);

} // namespace game
