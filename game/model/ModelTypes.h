#pragma once

#include "engine/core/Type.h"

namespace game
{

// Registers the types of this room that scenes, templates, definitions and saves can name.
void RegisterModelTypes(engine::TypeRegistry& types);

} // namespace game
