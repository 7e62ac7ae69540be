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

// ---- Availability -------------------------------------------------------------------------------

bool SingleAdsManager::IsLiveInterstitialReady() const
{
    return IsLoaded(&AAdverts::Interstitial);
}

bool SingleAdsManager::IsLiveRewardedInterstitialReady() const
{
    return IsLoaded(&AAdverts::RewardedInterstitial);
}

bool SingleAdsManager::IsLiveRewardedVideoReady() const
{
    return IsLoaded(&AAdverts::RewardedVideo);
}

bool SingleAdsManager::IsLiveOfferWallReady() const
{
    return IsLoaded(&AAdverts::OfferWall);
}

bool SingleAdsManager::IsLiveBannerReady(BannerPosition position, BannerSize size) const
{
    IBannerAds* ads = Ads(&AAdverts::Banner);
    return ads && ads->IsLoaded(position, size);
}

bool SingleAdsManager::IsLiveAppOpenReady() const
{
    return IsLoaded(&AAdverts::AppOpen);
}

bool SingleAdsManager::IsPopupReady() const
{
    return IsLoaded(&AAdverts::Popup);
}

// ---- Visibility ---------------------------------------------------------------------------------

bool SingleAdsManager::IsLiveAppOpenVisible() const
{
    return IsVisible(&AAdverts::AppOpen);
}

bool SingleAdsManager::IsLiveInterstitialVisible() const
{
    return IsVisible(&AAdverts::Interstitial);
}

bool SingleAdsManager::IsLiveRewardedInterstitialVisible() const
{
    return IsVisible(&AAdverts::RewardedInterstitial);
}

bool SingleAdsManager::IsLiveRewardedVideoVisible() const
{
    return IsVisible(&AAdverts::RewardedVideo);
}

bool SingleAdsManager::IsLiveOfferWallVisible() const
{
    return IsVisible(&AAdverts::OfferWall);
}

bool SingleAdsManager::IsLiveBannerSetToVisible() const
{
    IBannerAds* ads = Ads(&AAdverts::Banner);
    return ads && ads->IsSetToVisible();
}

// ---- Showing ------------------------------------------------------------------------------------

// Also notifies the format, which may keep count of the ads shown.
template <class T>
bool SingleAdsManager::ShowIfReady(Format<T> format, AdType adType, const std::string& placementID)
{
    T* ads = Ads(format);
    if (!ads || !ads->ShowIfReady(placementID))
        return false;
    NotifyListenerOnAdvertType(_Adverts, adType, placementID);
    return true;
}

bool SingleAdsManager::ShowLiveAppOpenIfReady(const std::string& placementID)
{
    return ShowIfReady(&AAdverts::AppOpen, AdType::AppOpen, placementID);
}

bool SingleAdsManager::ShowLiveInterstitialIfReady(const std::string& placementID)
{
    return ShowIfReady(&AAdverts::Interstitial, AdType::Interstitial, placementID);
}

bool SingleAdsManager::ShowLiveRewardedVideoIfReady(const std::string& placementID)
{
    return ShowIfReady(&AAdverts::RewardedVideo, AdType::RewardedVideo, placementID);
}

bool SingleAdsManager::ShowLiveRewardedInterstitialIfReady(const std::string& placementID)
{
    return ShowIfReady(&AAdverts::RewardedInterstitial, AdType::RewardedInterstitial, placementID);
}

bool SingleAdsManager::ShowLiveOfferWallIfReady(const std::string& placementID)
{
    return ShowIfReady(&AAdverts::OfferWall, AdType::OfferWall, placementID);
}

// The pop-up builds the name of its window from the source.
bool SingleAdsManager::ShowPopupIfReady(const std::string& source)
{
    return ShowIfReady(&AAdverts::Popup, AdType::Popup, source);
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
