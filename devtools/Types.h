#pragma once

namespace devtools
{

// Registers every type that content and saves may name, module by module. Calling it again is harmless.
void RegisterAllTypes();

} // namespace devtools
