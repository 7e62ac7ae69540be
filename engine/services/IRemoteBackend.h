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

    // Tells whether its services can be used on this device.
    virtual void Gate(Action<bool> done) = 0;

    // Fetches the values again if they are older than the given age; without one the back-end decides.
    virtual void Fetch(std::optional<double> cacheAgeSeconds, Action<bool> done) = 0;
    // Makes the fetched values current. Until then, `Keys` and `Text` return the old ones.
    virtual void Activate(Action<bool> done) = 0;

    virtual std::vector<std::string> Keys() = 0;
    virtual std::string Text(const std::string& key) = 0; // JSON for objects and lists; empty if unknown
};

} // namespace engine
