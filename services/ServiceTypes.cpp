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
#include "services/ads/mediation/ApplovinMaxConsent.h"
#include "services/ads/mediation/ApplovinMaxInterstitialAds.h"
#include "services/ads/mediation/ApplovinMaxRewardedAds.h"
#include "services/analytics/ApplovinMaxAdvertisementTracking.h"
#include "services/analytics/BaseAnalyticsManager.h"
#include "services/analytics/FirebaseAnalyticsImplementation.h"
#include "services/consent/ConsentManager.h"
#include "services/notifications/MobileNotificationsImplementation.h"
#include "services/notifications/NotificationsManager.h"
#include "services/offerwall/OfferWallManager.h"
#include "services/platform/GameServicesInitializer.h"
#include "services/store/LocalStorePage.h"

namespace velk
{

void RegisterServiceTypes(engine::TypeRegistry& types)
{
    types.Module("services")
        .Add<VideoDisplay, FacebookManager>()
        .Add<SingleAdsManager, MultiSourceAdsManager, PriorityAdsManager, AdvertsGlobalData>()
        .Add<ApplovinMaxAdverts, ApplovinMaxGlobalData, ApplovinMaxAppOpenAds, ApplovinMaxBannerAds,
             ApplovinMaxInterstitialAds, ApplovinMaxRewardedInterstitialAds, ApplovinMaxRewardedVideoAds>()
        .Add<BaseAnalyticsManager, MockAnalyticsImplementation, MultiAnalyticsManager,
             FirebaseAnalyticsImplementation, ApplovinMaxAdvertisementTracking>()
        .Add<LocalNotificationPreset, LocalAutoNotificationPreset, NotificationsManager,
             MobileNotificationSettings, MobileNotificationsImplementation,
             FirebaseCloudMessagingPushNotifications>()
        .Add<OfferWallManager, GameServicesInitializer, PreemptANRs>()
        .Add<ConsentManager, ConsentController, ApplovinMaxInitializeWithConsent, ApplovinShowCMPButton>()
        .Add<LocalAdScreen, LocalStorePage, MockAdverts, IronSourceAdverts>();
}

} // namespace velk
