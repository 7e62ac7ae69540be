#pragma once

namespace engine
{

class TypeRegistry;

void RegisterWorldTypes(TypeRegistry& types);

} // namespace engine
