#pragma once

#include "engine/core/Type.h"

namespace velk
{

// What scenes, definitions and save files may name of this room.
void RegisterDataTypes(engine::TypeRegistry& types);

} // namespace velk
