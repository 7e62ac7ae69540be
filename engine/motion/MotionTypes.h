#pragma once

namespace engine
{

class TypeRegistry;

void RegisterMotionTypes(TypeRegistry& types);

} // namespace engine
