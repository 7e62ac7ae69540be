#pragma once

#include "game/shell/mode/GameMode.h"

namespace game
{

class ABaseSlotController;

// For the window that offers a better unit in place of the one just bought.
struct FreeUpgradeContext
{
    int Level = 0; // of the unit just bought
    Ref<game::GameMode> GameMode;
    Ref<ABaseSlotController> TargetSlot; // the slot that it is in
};

struct FreeUpgradeResult
{
    bool AcceptedUpgrade = false;
    int UpgradedLevel = 0;
    Ref<ABaseSlotController> TargetSlot;
};

} // namespace game
