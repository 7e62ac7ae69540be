#pragma once

#include <string>

namespace velk
{

// The player's id for the outside world. Registered once the player's record is loaded.
class IDromUserIDProvider
{
public:
    virtual ~IDromUserIDProvider() = default;
    // Stays the same for ever.
    virtual std::string GetDromUserID() = 0;
};

} // namespace velk
