#pragma once

#include <string>
#include <string_view>
#include <vector>

#include <fmt/format.h>

namespace velk
{

class RemoteConfigValue;

// A remote number that makes no sense leaves the one that the game brings along: a slip of the server's must
// not cost the player anything, nor shower him. Use it for what has no limits by its nature.
constexpr int LargestCredibleFactor = 1000;

// Whatever is refused, and in whatever way, leaves a line in the log: one a run for each name.
void LogRefused(const std::string& name, const std::string& reason);

template <class T>
T CredibleOr(std::string_view name, T builtIn, T remote, T least, T most)
{
    if (remote >= least && remote <= most) // so isn't what is no number
        return remote;
    LogRefused(std::string(name), fmt::format("is {}, not {} to {}", remote, least, most));
    return builtIn;
}

// When something comes each day: hours from 0 to 23, each later than the one before.
void TakeCredibleHours(const std::string& name, const RemoteConfigValue& value, std::vector<int>& hours);

} // namespace velk
