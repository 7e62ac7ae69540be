#pragma once

#include "engine/core/Type.h"

namespace game
{

// Registers the types of this room that scenes, templates, definitions and saves can name.
void RegisterShellTypes(engine::TypeRegistry& types);
void RegisterOutsideTypes(engine::TypeRegistry& types); // ads and analytics, called by the one above

} // namespace game
