#pragma once

#include "engine/core/Type.h"

namespace velk
{

// Registers the types of this room that scenes, definitions and save files can name.
void RegisterDataTypes(engine::TypeRegistry& types);

} // namespace velk
