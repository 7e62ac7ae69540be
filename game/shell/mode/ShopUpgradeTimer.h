#pragma once

#include "framework/data/timers/TimerInfoSO.h"
#include "game/model/economy/ShopUpgradeDefinition.h"

namespace game
{

class GameMode;

// An upgrade may take its time to be built: each mode has a timer for each kind.
struct ShopUpgradeTimer
{
    static std::string ID(UpgradeType type); // the mode's prefix stands before it
    // Runs while the upgrade is being built, and has expired until it is claimed. Else there is none.
    static Ref<TimerInfoSO> Of(const GameMode& mode, UpgradeType type);
};

} // namespace game
