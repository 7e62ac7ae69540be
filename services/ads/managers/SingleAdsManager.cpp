#include "services/ads/managers/SingleAdsManager.h"

namespace velk
{

void SingleAdsManager::Describe(TypeBuilder<SingleAdsManager>& type)
{
    type.Base<BaseAdsManager>().Field("adverts", &SingleAdsManager::_Adverts);
}

void SingleAdsManager::OnStart()
{
    BaseAdsManager::OnStart();
    LinkAdvertSignals(_Adverts);
}

std::vector<Ref<AAdverts>> SingleAdsManager::GetAdverts() const
{
    return _Adverts ? std::vector{_Adverts} : std::vector<Ref<AAdverts>>();
}

// ---- Ready? -------------------------------------------------------------------------------------

bool SingleAdsManager::IsLiveInterstitialReady() const
{
    IInterstitialAds* ads = Ads(&AAdverts::Interstitial);
    return ads && ads->IsLoaded();
}

bool SingleAdsManager::IsLiveRewardedInterstitialReady() const
{
    IRewardedInterstitialAds* ads = Ads(&AAdverts::RewardedInterstitial);
    return ads && ads->IsLoaded();
}

bool SingleAdsManager::IsLiveRewardedVideoReady() const
{
    IRewardedVideoAds* ads = Ads(&AAdverts::RewardedVideo);
    return ads && ads->IsLoaded();
}

bool SingleAdsManager::IsLiveOfferWallReady() const
{
    IOfferWallAds* ads = Ads(&AAdverts::OfferWall);
    return ads && ads->IsLoaded();
}

bool SingleAdsManager::IsLiveBannerReady(BannerPosition position, BannerSize size) const
{
    IBannerAds* ads = Ads(&AAdverts::Banner);
    return ads && ads->IsLoaded(position, size);
}

bool SingleAdsManager::IsLiveAppOpenReady() const
{
    IAppOpenAds* ads = Ads(&AAdverts::AppOpen);
    return ads && ads->IsLoaded();
}

bool SingleAdsManager::IsPopupReady() const
{
    IPopupAds* ads = Ads(&AAdverts::Popup);
    return ads && ads->IsLoaded();
}

// ---- On the screen? -----------------------------------------------------------------------------

bool SingleAdsManager::IsLiveAppOpenVisible() const
{
    IAppOpenAds* ads = Ads(&AAdverts::AppOpen);
    return ads && ads->IsVisible();
}

bool SingleAdsManager::IsLiveInterstitialVisible() const
{
    IInterstitialAds* ads = Ads(&AAdverts::Interstitial);
    return ads && ads->IsVisible();
}

bool SingleAdsManager::IsLiveRewardedInterstitialVisible() const
{
    IRewardedInterstitialAds* ads = Ads(&AAdverts::RewardedInterstitial);
    return ads && ads->IsVisible();
}

bool SingleAdsManager::IsLiveRewardedVideoVisible() const
{
    IRewardedVideoAds* ads = Ads(&AAdverts::RewardedVideo);
    return ads && ads->IsVisible();
}

bool SingleAdsManager::IsLiveOfferWallVisible() const
{
    IOfferWallAds* ads = Ads(&AAdverts::OfferWall);
    return ads && ads->IsVisible();
}

bool SingleAdsManager::IsLiveBannerSetToVisible() const
{
    IBannerAds* ads = Ads(&AAdverts::Banner);
    return ads && ads->IsSetToVisible();
}

// ---- Show ---------------------------------------------------------------------------------------

// Formats that count what the player saw hear of it.
bool SingleAdsManager::Shown(bool isShown, AdType adType, const std::string& placementID)
{
    if (isShown)
        NotifyListenerOnAdvertType(_Adverts, adType, placementID);
    return isShown;
}

bool SingleAdsManager::ShowLiveAppOpenIfReady(const std::string& placementID)
{
    IAppOpenAds* ads = Ads(&AAdverts::AppOpen);
    return Shown(ads && ads->ShowIfReady(placementID), AdType::AppOpen, placementID);
}

bool SingleAdsManager::ShowLiveInterstitialIfReady(const std::string& placementID)
{
    IInterstitialAds* ads = Ads(&AAdverts::Interstitial);
    return Shown(ads && ads->ShowIfReady(placementID), AdType::Interstitial, placementID);
}

bool SingleAdsManager::ShowLiveRewardedVideoIfReady(const std::string& placementID)
{
    IRewardedVideoAds* ads = Ads(&AAdverts::RewardedVideo);
    return Shown(ads && ads->ShowIfReady(placementID), AdType::RewardedVideo, placementID);
}

bool SingleAdsManager::ShowLiveRewardedInterstitialIfReady(const std::string& placementID)
{
    IRewardedInterstitialAds* ads = Ads(&AAdverts::RewardedInterstitial);
    return Shown(ads && ads->ShowIfReady(placementID), AdType::RewardedInterstitial, placementID);
}

bool SingleAdsManager::ShowLiveOfferWallIfReady(const std::string& placementID)
{
    IOfferWallAds* ads = Ads(&AAdverts::OfferWall);
    return Shown(ads && ads->ShowIfReady(placementID), AdType::OfferWall, placementID);
}

// The pop-up builds the name of its window from the source.
bool SingleAdsManager::ShowPopupIfReady(const std::string& source)
{
    IPopupAds* ads = Ads(&AAdverts::Popup);
    return Shown(ads && ads->ShowIfReady(source), AdType::Popup, source);
}

Ref<OfferWallCurrencyPromise> SingleAdsManager::GetLiveOfferWallCurrencyUpdate()
{
    IOfferWallAds* ads = Ads(&AAdverts::OfferWall);
    return ads ? ads->GetCurrencyUpdate() : nullptr;
}

// ---- The banner ---------------------------------------------------------------------------------

bool SingleAdsManager::PreloadBanner(BannerPosition position, BannerSize size)
{
    IBannerAds* ads = Ads(&AAdverts::Banner);
    if (ads)
        ads->Preload(position, size);
    return ads;
}

bool SingleAdsManager::ShowLiveBannerIfReady(BannerPosition position, BannerSize size)
{
    IBannerAds* ads = Ads(&AAdverts::Banner);
    if (!ads)
        return false;
    if (_bannerVisible)
        OnBannerBeforeVisibilityChanged(true);
    _bannerVisible = ads->ShowIfReady(position, size);
    if (_bannerVisible)
        OnBannerVisibilityChange(true);
    return _bannerVisible;
}

void SingleAdsManager::HideLiveBanner(BannerPosition position)
{
    IBannerAds* ads = Ads(&AAdverts::Banner);
    if (!ads || !_bannerVisible)
        return;
    OnBannerBeforeVisibilityChanged(false);
    ads->Hide(position);
    OnBannerVisibilityChange(false);
}

void SingleAdsManager::DestroyLiveBanner()
{
    IBannerAds* ads = Ads(&AAdverts::Banner);
    if (!ads || !_bannerVisible)
        return;
    OnBannerBeforeVisibilityChanged(false);
    ads->DestroyBanner();
    OnBannerVisibilityChange(false);
}

} // namespace velk
