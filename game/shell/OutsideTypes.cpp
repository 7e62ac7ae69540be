#include "game/shell/ShellTypes.h"
#include "game/shell/ads/BannerDisplayManager.h"
#include "game/shell/ads/InterstitialDisplayManager.h"
#include "game/shell/ads/OpenOfferWallButton.h"
#include "game/shell/analytics/EngagementTimeTracker.h"

namespace game
{

void RegisterOutsideTypes(TypeRegistry& types)
{
    types.Add<EngagementTimeTracker>()
        .Add<InterstitialDisplayManager, InterstitialCountdownDisplay, BannerDisplayManager,
             BannerReservedSpace, SafeAreaWithSmartBanner>()
        .Add<OpenOfferWallButton, OfferWallActivator>();
}

} // namespace game
