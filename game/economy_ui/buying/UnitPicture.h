#pragma once

#include <fmt/format.h>

#include "engine/core/Assets.h"
#include "engine/ui/Sprite.h"
#include "game/track/skins/AGameModeSkin.h"

namespace game
{

// What a unit looks like on buttons and in lists.
inline Ref<Sprite> UnitPicture(const AGameModeSkin&, int level)
{
    return Assets::Load<Sprite>(fmt::format("car_{:02}", level));
}

} // namespace game
