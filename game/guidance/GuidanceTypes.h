#pragma once

#include "engine/core/Type.h"

namespace game
{

void RegisterGuidanceTypes(engine::TypeRegistry& types);

} // namespace game
