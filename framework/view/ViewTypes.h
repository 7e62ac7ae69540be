#pragma once

#include "engine/core/Type.h"

namespace velk
{

// What scenes, templates and definitions may name of this room.
void RegisterViewTypes(engine::TypeRegistry& types);

} // namespace velk
