#pragma once

#include <string>

#include "engine/core/Signal.h"

namespace engine
{

struct PushMessage
{
    std::string From;
    std::string Text;
};

// Messages sent to the phone by the game's own service. The token is a secret: it is never logged.
class IPush
{
public:
    virtual ~IPush() = default;

    Signal<std::string> OnToken;
    Signal<PushMessage> OnMessage;
};

} // namespace engine
