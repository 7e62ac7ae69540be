#include "services/ServiceTypes.h"

#include "services/FacebookManager.h"
#include "services/ads/VideoButton.h"
#include "services/ads/inert/IronSourceAdverts.h"
#include "services/ads/inert/MockAdverts.h"
#include "services/ads/local/LocalAdScreen.h"
#include "services/ads/managers/MultiSourceAdsManager.h"
#include "services/ads/managers/PriorityAdsManager.h"
#include "services/ads/managers/SingleAdsManager.h"
#include "services/ads/mediation/ApplovinMaxAdverts.h"
#include "services/ads/mediation/ApplovinMaxAppOpenAds.h"
#include "services/ads/mediation/ApplovinMaxBannerAds.h"
#include "services/ads/mediation/ApplovinMaxInterstitialAds.h"
#include "services/ads/mediation/ApplovinMaxRewardedAds.h"

namespace velk
{

void RegisterServiceTypes(engine::TypeRegistry& types)
{
    types.Module("services")
        .Add<VideoDisplay, FacebookManager>()
        .Add<SingleAdsManager, MultiSourceAdsManager, PriorityAdsManager, AdvertsGlobalData>()
        .Add<ApplovinMaxAdverts, ApplovinMaxGlobalData, ApplovinMaxAppOpenAds, ApplovinMaxBannerAds,
             ApplovinMaxInterstitialAds, ApplovinMaxRewardedInterstitialAds, ApplovinMaxRewardedVideoAds>()
        .Add<LocalAdScreen, MockAdverts, IronSourceAdverts>();
}

} // namespace velk
