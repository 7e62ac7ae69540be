#pragma once

namespace devtools
{

// Every type that content and saves may name, room by room. Doing it again is harmless.
void RegisterAllTypes();

} // namespace devtools
