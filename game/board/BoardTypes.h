#pragma once

#include "engine/core/Type.h"

namespace game
{

void RegisterBoardTypes(engine::TypeRegistry& types);

} // namespace game
