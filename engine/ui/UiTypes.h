#pragma once

namespace engine
{

class TypeRegistry;

// Registers everything in this folder that content may name.
void RegisterUiTypes(TypeRegistry& types);

} // namespace engine
