#pragma once

namespace devtools
{

// Finds texts that a player would see in the wrong language, with the name of a number in place of the
// number, or instead of another text. Logs each mistake with its line.
void CheckTexts();

} // namespace devtools
