#pragma once

#include "engine/core/Type.h"

namespace game
{

// Registers the types of this room that scenes, templates and definitions can name.
void RegisterEconomyUiTypes(engine::TypeRegistry& types);

} // namespace game
