#pragma once

#include "game/meta/crosspromo/CrossPromotionResources.h"

namespace game
{

struct CrossPromoUtils
{
    // Fetches the icon and the main picture. `completed` is called when both have arrived or failed, at once
    // if they are already there.
    static void Preload(const Ref<InjectedAdCrossPromotionResourcePackage>& package, Action<> completed);
};

} // namespace game
