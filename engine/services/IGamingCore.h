#pragma once

#include <map>
#include <string>

#include "engine/core/Delegate.h"

namespace engine
{

class IGamingCore
{
public:
    virtual ~IGamingCore() = default;
    virtual void Start(const std::map<std::string, bool>& options, Action<bool> done) = 0;
};

} // namespace engine
