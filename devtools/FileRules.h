#pragma once

namespace devtools
{

// What can be told from the files alone, each mistake with its line in the log: a name given twice, a price
// below 0, a feature that never opens, a view that nobody shows, a setting that no service reads.
void CheckFiles();

} // namespace devtools
