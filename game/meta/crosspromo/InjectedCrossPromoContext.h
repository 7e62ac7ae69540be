#pragma once

#include "game/meta/crosspromo/CrossPromotionResources.h"

namespace game
{

struct InjectedCrossPromoContext
{
    Ref<InjectedAdCrossPromotionResourcePackage> Package;
    std::string Source;               // what opened the window: "_lowFunds", "_interstitial", "_button"
    bool ShouldApplyCooldown = false; // the game won't be shown again for a while
    bool AllowCountdown = false;      // before the window can be closed
};

} // namespace game
