#pragma once

namespace devtools
{

// Registers every type that content and saves may name, room by room. Calling it again is harmless.
void RegisterAllTypes();

} // namespace devtools
