#pragma once

#include <map>
#include <string>

namespace engine
{

// Tells where an installation came from.
class IAttribution
{
public:
    virtual ~IAttribution() = default;
    virtual void Event(const std::string& name, const std::map<std::string, std::string>& values) = 0;
    // For players who are children.
    virtual void DisableAdIds() = 0;
};

} // namespace engine
