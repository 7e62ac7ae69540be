#pragma once

#include "engine/core/Type.h"

namespace velk
{

// Registers this module's types, so that scenes, templates and definitions can name them.
void RegisterServiceTypes(engine::TypeRegistry& types);

} // namespace velk
