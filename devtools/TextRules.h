#pragma once

namespace devtools
{

// Texts that a player would see in the wrong language, with the name of a number in place of the number, or
// instead of another one. Each mistake goes to the log with its line.
void CheckTexts();

} // namespace devtools
