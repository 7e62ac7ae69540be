#pragma once

#include <string>
#include <string_view>
#include <vector>

#include <fmt/format.h>

namespace velk
{

class RemoteConfigValue;

// If a remote number makes no sense, the game keeps its built-in one: a mistake on the server must neither
// cost players anything nor shower them with gifts. Use this factor for values without a natural limit.
constexpr int MaxCredibleFactor = 1000;

// Logs that a value was refused and why, once per run for each name.
void LogRejectedValue(const std::string& name, const std::string& reason);

template <class T>
T RemoteIfCredible(std::string_view name, T builtIn, T remote, T min, T max)
{
    if (remote >= min && remote <= max) // false for NaN
        return remote;
    LogRejectedValue(std::string(name), fmt::format("is {}, not {} to {}", remote, min, max));
    return builtIn;
}

// Reads hours of the day: from 0 to 23, in ascending order. If the value is anything else, `hours` stays as
// it is.
void ReadCredibleHours(const std::string& name, const RemoteConfigValue& value, std::vector<int>& hours);

} // namespace velk
