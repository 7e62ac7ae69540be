#pragma once

#include "engine/core/Type.h"

namespace velk
{

// Registers tween sequences, their segments and everything that they can animate.
void RegisterTweenTypes(engine::TypeRegistry& types);

} // namespace velk
