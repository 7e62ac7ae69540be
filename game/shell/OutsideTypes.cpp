#include "game/shell/ShellTypes.h"

#include "game/shell/ads/BannerDisplayManager.h"
#include "game/shell/ads/InterstitialDisplayManager.h"
#include "game/shell/ads/OpenOfferWallButton.h"
#include "game/shell/analytics/EngagementTimeTracker.h"
#include "game/shell/analytics/MergerAnalyticsManager.h"

namespace game
{

void RegisterOutsideTypes(TypeRegistry& types)
{
    types.Add<MergerAnalyticsManager, EngagementTimeTracker>()
        .Add<InterstitialDisplayManager, InterstitialCountdownDisplay, BannerDisplayManager,
             BannerReservedSpace, OpenOfferWallButton, OfferWallActivator>();
}

} // namespace game
