#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/core/Delegate.h"

namespace engine
{

// The hosted back-end: a check before its first use, then remote configuration.
class IRemoteBackend
{
public:
    virtual ~IRemoteBackend() = default;

    // Can its services be used on this device?
    virtual void Gate(Action<bool> done) = 0;

    // Values older than the given age are asked for anew; without one the back-end decides.
    virtual void Fetch(std::optional<double> cacheAgeSeconds, Action<bool> done) = 0;
    // Until then keys and values are the old ones.
    virtual void Activate(Action<bool> done) = 0;

    virtual std::vector<std::string> Keys() = 0;
    virtual std::string Text(const std::string& key) = 0; // empty when unknown
};

} // namespace engine
