#pragma once

namespace devtools
{

// Logs mistakes that can be found in the files alone, each with its line: a name given twice, a price below
// 0, a feature that never opens, a view that is never shown, a setting that no service reads.
void CheckFiles();

} // namespace devtools
