#pragma once

#include "engine/core/Type.h"

namespace velk
{

// What scenes and templates may name of this room.
void RegisterServiceTypes(engine::TypeRegistry& types);

} // namespace velk
