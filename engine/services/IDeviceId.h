#pragma once

#include <string>

namespace engine
{

class IDeviceId
{
public:
    virtual ~IDeviceId() = default;
    // The same on every start.
    virtual std::string Id() = 0;
};

} // namespace engine
