#pragma once

#include <optional>

#include "engine/services/Device.h"
#include "engine/services/IPackageQuery.h"
#include "game/Framework.h"

namespace game
{

struct AppPackageInfoFinder
{
    // Empty if the phone can't tell.
    static std::optional<bool> IsPackageInstalled(const std::string& name)
    {
        const Installed state = Device<IPackageQuery>().Query(name);
        return state == Installed::Unknown ? std::nullopt : std::optional(state == Installed::Yes);
    }
};

} // namespace game
