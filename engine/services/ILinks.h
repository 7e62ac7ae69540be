#pragma once

#include <string>
#include <string_view>

namespace engine
{

// Opens a page or a store entry outside the game.
class ILinks
{
public:
    virtual ~ILinks() = default;

    // Addresses of http, https and market; anything else is refused with a logged error.
    void Open(const std::string& address);

    static bool IsAllowed(std::string_view address);

protected:
    virtual void OpenAllowed(const std::string& address) = 0;
};

} // namespace engine
