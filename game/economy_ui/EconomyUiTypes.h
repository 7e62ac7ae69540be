#pragma once

#include "engine/core/Type.h"

namespace game
{

// What scenes, templates and definitions may name of this room.
void RegisterEconomyUiTypes(engine::TypeRegistry& types);

} // namespace game
