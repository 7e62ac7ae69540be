#pragma once

namespace engine
{

class TypeRegistry;

// Everything of this folder that content may name.
void RegisterUiTypes(TypeRegistry& types);

} // namespace engine
