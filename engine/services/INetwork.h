#pragma once

namespace engine
{

class INetwork
{
public:
    virtual ~INetwork() = default;
    virtual bool IsReachable() = 0;
};

} // namespace engine
