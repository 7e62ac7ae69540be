#pragma once

#include <string>

namespace engine
{

// The phone's own dialog for sending a text to a friend.
class IShare
{
public:
    virtual ~IShare() = default;
    virtual void Share(const std::string& text, const std::string& subject, const std::string& mimeType) = 0;
};

} // namespace engine
