#pragma once

#include <string>

namespace engine
{

enum class Installed
{
    Unknown,
    No,
    Yes
};

// Which other apps are on the phone.
class IPackageQuery
{
public:
    virtual ~IPackageQuery() = default;
    virtual Installed Query(const std::string& packageId) = 0;
};

} // namespace engine
