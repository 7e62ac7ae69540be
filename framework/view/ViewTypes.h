#pragma once

#include "engine/core/Type.h"

namespace velk
{

// Registers this module's types, so that scenes, templates and definitions can name them.
void RegisterViewTypes(engine::TypeRegistry& types);

} // namespace velk
