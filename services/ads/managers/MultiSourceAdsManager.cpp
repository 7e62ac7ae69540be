#include "services/ads/managers/MultiSourceAdsManager.h"

namespace velk
{
namespace
{

constexpr auto IsVisible = [](const IAd& ad) { return ad.IsVisible(); };

auto ShowsFor(const std::string& placementID)
{
    return [&placementID](auto& ads) { return ads.ShowIfReady(placementID); };
}

} // namespace

void MultiSourceAdsManager::Describe(TypeBuilder<MultiSourceAdsManager>& type)
{
    type.Base<BaseAdsManager>().Field("adverts", &MultiSourceAdsManager::_Adverts);
}

void MultiSourceAdsManager::OnStart()
{
    BaseAdsManager::OnStart();
    for (const Ref<AAdverts>& adverts : _Adverts)
        LinkAdvertSignals(adverts);
}

bool MultiSourceAdsManager::IsInitialized() const
{
    return std::ranges::all_of(
        _Adverts, [](const Ref<AAdverts>& adverts) { return !adverts || adverts->IsInitialized(); });
}

// ---- Availability -------------------------------------------------------------------------------

bool MultiSourceAdsManager::IsLiveInterstitialReady() const
{
    return Any(&AAdverts::Interstitial, HasLoaded);
}

bool MultiSourceAdsManager::IsLiveRewardedInterstitialReady() const
{
    return Any(&AAdverts::RewardedInterstitial, HasLoaded);
}

bool MultiSourceAdsManager::IsLiveRewardedVideoReady() const
{
    return Any(&AAdverts::RewardedVideo, HasLoaded);
}

bool MultiSourceAdsManager::IsLiveOfferWallReady() const
{
    return Any(&AAdverts::OfferWall, HasLoaded);
}

bool MultiSourceAdsManager::IsLiveBannerReady(BannerPosition position, BannerSize size) const
{
    return Any(&AAdverts::Banner, [=](const IBannerAds& ads) { return ads.IsLoaded(position, size); });
}

bool MultiSourceAdsManager::IsLiveAppOpenReady() const
{
    return Any(&AAdverts::AppOpen, HasLoaded);
}

bool MultiSourceAdsManager::IsPopupReady() const
{
    return Any(&AAdverts::Popup, HasLoaded);
}

// ---- Visibility ---------------------------------------------------------------------------------

bool MultiSourceAdsManager::IsLiveAppOpenVisible() const
{
    return Any(&AAdverts::AppOpen, IsVisible);
}

bool MultiSourceAdsManager::IsLiveInterstitialVisible() const
{
    return Any(&AAdverts::Interstitial, IsVisible);
}

bool MultiSourceAdsManager::IsLiveRewardedInterstitialVisible() const
{
    return Any(&AAdverts::RewardedInterstitial, IsVisible);
}

bool MultiSourceAdsManager::IsLiveRewardedVideoVisible() const
{
    return Any(&AAdverts::RewardedVideo, IsVisible);
}

bool MultiSourceAdsManager::IsLiveOfferWallVisible() const
{
    return Any(&AAdverts::OfferWall, IsVisible);
}

bool MultiSourceAdsManager::IsLiveBannerSetToVisible() const
{
    return Any(&AAdverts::Banner, [](const IBannerAds& ads) { return ads.IsSetToVisible(); });
}

// ---- Showing ------------------------------------------------------------------------------------

bool MultiSourceAdsManager::ShowLiveAppOpenIfReady(const std::string& placementID)
{
    return Any(&AAdverts::AppOpen, ShowsFor(placementID));
}

bool MultiSourceAdsManager::ShowLiveInterstitialIfReady(const std::string& placementID)
{
    return Any(&AAdverts::Interstitial, ShowsFor(placementID));
}

bool MultiSourceAdsManager::ShowLiveRewardedVideoIfReady(const std::string& placementID)
{
    return Any(&AAdverts::RewardedVideo, ShowsFor(placementID));
}

bool MultiSourceAdsManager::ShowLiveRewardedInterstitialIfReady(const std::string& placementID)
{
    return Any(&AAdverts::RewardedInterstitial, ShowsFor(placementID));
}

bool MultiSourceAdsManager::ShowLiveOfferWallIfReady(const std::string& placementID)
{
    return Any(&AAdverts::OfferWall, ShowsFor(placementID));
}

bool MultiSourceAdsManager::ShowPopupIfReady(const std::string& source)
{
    return Any(&AAdverts::Popup, ShowsFor(source));
}

Ref<OfferWallCurrencyPromise> MultiSourceAdsManager::GetLiveOfferWallCurrencyUpdate()
{
    Ref<OfferWallCurrencyPromise> update;
    Any(&AAdverts::OfferWall, [&update](IOfferWallAds& ads) {
        update = ads.GetCurrencyUpdate();
        return false;
    });
    return update;
}

// ---- The banner ---------------------------------------------------------------------------------

bool MultiSourceAdsManager::PreloadBanner(BannerPosition position, BannerSize size)
{
    bool hasBanner = false;
    Any(&AAdverts::Banner, [&](IBannerAds& ads) {
        ads.Preload(position, size);
        hasBanner = true;
        return false;
    });
    return hasBanner;
}

bool MultiSourceAdsManager::ShowLiveBannerIfReady(BannerPosition position, BannerSize size)
{
    OnBannerBeforeVisibilityChanged(true);
    if (!Any(&AAdverts::Banner, [=](IBannerAds& ads) { return ads.ShowIfReady(position, size); }))
        return false;
    OnBannerVisibilityChange(true);
    return true;
}

void MultiSourceAdsManager::HideLiveBanner(BannerPosition position)
{
    OnBannerBeforeVisibilityChanged(false);
    Any(&AAdverts::Banner, [position](IBannerAds& ads) {
        if (ads.IsSetToVisible())
            ads.Hide(position);
        return false;
    });
    OnBannerVisibilityChange(false);
}

void MultiSourceAdsManager::DestroyLiveBanner()
{
    OnBannerBeforeVisibilityChanged(false);
    Any(&AAdverts::Banner, [](IBannerAds& ads) {
        if (ads.IsSetToVisible())
            ads.DestroyBanner();
        return false;
    });
    OnBannerVisibilityChange(false);
}

} // namespace velk
