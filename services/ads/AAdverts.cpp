#include "services/ads/AAdverts.h"

#include "engine/core/SceneObject.h"

namespace velk
{

void AAdverts::Describe(TypeBuilder<AAdverts>& type)
{
    type.Base<Component>().Field("keepAcrossSceneLoads", &AAdverts::_SetDontDestroyOnLoad);
}

void AAdverts::OnCreate()
{
    Component::OnCreate();
    _banner = Format(Get<IBannerAds>());
    _interstitial = Format(Get<IInterstitialAds>());
    _popup = Format(Get<IPopupAds>());
    _rewardedVideo = Format(Get<IRewardedVideoAds>());
    _rewardedInterstitial = Format(Get<IRewardedInterstitialAds>());
    _offerWall = Format(Get<IOfferWallAds>());
    _appOpen = Format(Get<IAppOpenAds>());
    if (_SetDontDestroyOnLoad)
        Owner().KeepAcrossSceneLoads();
}

void AAdverts::OnDestroy()
{
    _banner = {};
    _interstitial = {};
    _popup = {};
    _rewardedVideo = {};
    _rewardedInterstitial = {};
    _offerWall = {};
    _appOpen = {};
    Component::OnDestroy();
}

} // namespace velk
