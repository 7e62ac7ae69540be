#pragma once

namespace velk
{

// A remote number that makes no sense leaves the one that the game brings along: a slip of the server's must
// not cost the player anything, nor shower him. Use it for what has no limits by its nature.
constexpr int LargestCredibleFactor = 1000;

template <class T>
T CredibleOr(T builtIn, T remote, T least, T most)
{
    return remote >= least && remote <= most ? remote : builtIn; // also what isn't a number
}

} // namespace velk
