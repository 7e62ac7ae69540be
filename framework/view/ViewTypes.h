#pragma once

#include "engine/core/Type.h"

namespace velk
{

// Registers the types of this room that scenes, templates and definitions can name.
void RegisterViewTypes(engine::TypeRegistry& types);

} // namespace velk
