#pragma once

#include "framework/data/timers/TimerInfoSO.h"
#include "game/model/economy/ShopUpgradeDefinition.h"

namespace game
{

class GameMode;

// An upgrade may take time to build: each mode has a timer for each type.
struct ShopUpgradeTimer
{
    static std::string ID(UpgradeType type); // without the mode's prefix in front
    // Runs while the upgrade is being built, and is expired until it is claimed. Null otherwise.
    static Ref<TimerInfoSO> Of(const GameMode& mode, UpgradeType type);
};

} // namespace game
