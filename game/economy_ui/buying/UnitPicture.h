#pragma once

#include <fmt/format.h>

#include "engine/core/Assets.h"
#include "engine/ui/Localise.h"
#include "engine/ui/Sprite.h"
#include "game/shell/economy/ShopUpgradeDefinition.h"
#include "game/track/skins/AGameModeSkin.h"

namespace game
{

// What units and upgrades look like, and are called, on buttons and in lists.
inline Ref<Sprite> UnitPicture(const AGameModeSkin&, int level)
{
    return Assets::Load<Sprite>(fmt::format("car_{:02}", level));
}

inline std::string UnitName(const AGameModeSkin&, int level)
{
    return Localisation::Translate(fmt::format("car_{:02}", level));
}

inline Ref<Sprite> UpgradePicture(const AGameModeSkin&, UpgradeType type)
{
    switch (type)
    {
    case UpgradeType::Track:
        return Assets::Load<Sprite>("icon_earnings");
    case UpgradeType::Discount:
        return Assets::Load<Sprite>("icon_discount");
    case UpgradeType::Nitro:
        return Assets::Load<Sprite>("icon_nitro");
    case UpgradeType::Speed:
        return Assets::Load<Sprite>("icon_speed");
    default:
        return Assets::Load<Sprite>("icon_offline");
    }
}

} // namespace game
