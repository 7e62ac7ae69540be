#pragma once

#include "game/meta/crosspromo/CrossPromotionResources.h"

namespace game
{

struct CrossPromoUtils
{
    // Fetches icon and main picture. The callback comes when both have arrived or failed, at once when they
    // are there already.
    static void Preload(const Ref<InjectedAdCrossPromotionResourcePackage>& package, Action<> completed);
};

} // namespace game
