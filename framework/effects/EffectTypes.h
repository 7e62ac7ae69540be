#pragma once

#include "engine/core/Type.h"

namespace velk
{

// What scenes, templates and definitions may name of this room.
void RegisterEffectTypes(engine::TypeRegistry& types);

} // namespace velk
