#include "services/ads/managers/BaseAdsManager.h"

namespace velk
{

void BaseAdsManager::Describe(TypeBuilder<BaseAdsManager>& type)
{
    type.Base<AAdsManager>()
        .Field("mockAdverts", &BaseAdsManager::_MockAdverts)
        .Field("muteOnRewardedVideo", &BaseAdsManager::_MuteOnRewardedVideo)
        .Field("muteOnRewardedInterstitial", &BaseAdsManager::_MuteOnRewardedInterstitial)
        .Field("muteOnAppOpen", &BaseAdsManager::_MuteOnAppOpen)
        .Field("muteOnInterstitial", &BaseAdsManager::_MuteOnInterstitial)
        .Field("muteOnOfferWall", &BaseAdsManager::_MuteOnOfferWall);
}

// ---- Muting -------------------------------------------------------------------------------------

void BaseAdsManager::MuteWhile(bool visible, bool shouldMute)
{
    if (!shouldMute)
        return;
    if (visible)
        MuteSoundsAndMusic();
    else
        UnmuteSoundsAndMusic();
}

void BaseAdsManager::OnAppOpenVisibleChange(bool visible)
{
    MuteWhile(visible, _MuteOnAppOpen);
    AAdsManager::OnAppOpenVisibleChange(visible);
}

void BaseAdsManager::OnInterstitialVisibleChange(bool visible)
{
    MuteWhile(visible, _MuteOnInterstitial);
    AAdsManager::OnInterstitialVisibleChange(visible);
}

void BaseAdsManager::OnRewardedVideoVisibleChange(const std::string& locationId, bool visible)
{
    MuteWhile(visible, _MuteOnRewardedVideo);
    AAdsManager::OnRewardedVideoVisibleChange(locationId, visible);
}

void BaseAdsManager::OnRewardedInterstitialVisibleChange(const std::string& locationId, bool visible)
{
    MuteWhile(visible, _MuteOnRewardedInterstitial);
    AAdsManager::OnRewardedInterstitialVisibleChange(locationId, visible);
}

void BaseAdsManager::OnOfferWallVisibleChange(bool visible)
{
    MuteWhile(visible, _MuteOnOfferWall);
    AAdsManager::OnOfferWallVisibleChange(visible);
}

// ---- Networks -----------------------------------------------------------------------------------

void BaseAdsManager::LinkAdvertSignals(AAdverts* adverts)
{
    if (!adverts)
        return;
    if (IAppOpenAds* ads = adverts->AppOpen())
    {
        ads->OnLoadedChangeSignal.Add({this, &BaseAdsManager::OnAppOpenLoaded});
        ads->OnVisibleChangeSignal.Add({this, &BaseAdsManager::OnAppOpenVisibleChange});
        ads->OnFailedToDisplaySignal.Add({this, &BaseAdsManager::OnAppOpenFailedToDisplay});
    }
    if (IInterstitialAds* ads = adverts->Interstitial())
    {
        ads->OnLoadedChangeSignal.Add({this, &BaseAdsManager::OnInterstitialLoaded});
        ads->OnVisibleChangeSignal.Add({this, &BaseAdsManager::OnInterstitialVisibleChange});
        ads->OnFailedToDisplaySignal.Add({this, &BaseAdsManager::OnInterstitialFailedToDisplay});
    }
    if (IRewardedInterstitialAds* ads = adverts->RewardedInterstitial())
    {
        ads->OnWatchCompletedSignal.Add({this, &BaseAdsManager::OnRewardedInterstitialCompleted});
        ads->OnLoadedChangeSignal.Add({this, &BaseAdsManager::OnRewardedInterstitialAvailabilityChange});
        ads->OnVisibleChangeSignal.Add({this, &BaseAdsManager::OnRewardedInterstitialVisibleChange});
        ads->OnFailedToDisplaySignal.Add({this, &BaseAdsManager::OnRewardedInterstitialFailedToDisplay});
    }
    if (IRewardedVideoAds* ads = adverts->RewardedVideo())
    {
        ads->OnWatchCompletedSignal.Add({this, &BaseAdsManager::OnRewardedVideoCompleted});
        ads->OnLoadedChangeSignal.Add({this, &BaseAdsManager::OnRewardedVideoAvailabilityChange});
        ads->OnVisibleChangeSignal.Add({this, &BaseAdsManager::OnRewardedVideoVisibleChange});
        ads->OnFailedToDisplaySignal.Add({this, &BaseAdsManager::OnRewardedVideoFailedToDisplay});
    }
    if (IOfferWallAds* ads = adverts->OfferWall())
    {
        ads->OnLoadedChangeSignal.Add({this, &BaseAdsManager::OnOfferWallLoadedChange});
        ads->OnVisibleChangeSignal.Add({this, &BaseAdsManager::OnOfferWallVisibleChange});
        ads->OnOfferWallCurrencyChangeSignal.Add({this, &BaseAdsManager::OnOfferWallCurrencyChange});
    }
    if (IBannerAds* ads = adverts->Banner())
        ads->OnSetToVisibleChangeSignal.Add({this, &BaseAdsManager::OnBannerSetToVisibleChange});
    if (IPopupAds* ads = adverts->Popup())
    {
        ads->OnPopupLoadedChangeSignal.Add({this, &BaseAdsManager::OnPopupLoaded});
        ads->OnPopupClosedSignal.Add({this, &BaseAdsManager::OnPopupClosed});
    }
}

namespace
{

template <class T>
void NotifyShown(T* ads, const std::string& placementID)
{
    if (auto* listener = dynamic_cast<IOnAdShownListener*>(ads))
        listener->OnAdShown(placementID);
}

} // namespace

void BaseAdsManager::NotifyListenerOnAdvertType(AAdverts* adverts, AdType adType,
                                                const std::string& placementID)
{
    if (!adverts)
        return;
    switch (adType)
    {
    case AdType::Interstitial:
        return NotifyShown(adverts->Interstitial(), placementID);
    case AdType::RewardedVideo:
        return NotifyShown(adverts->RewardedVideo(), placementID);
    case AdType::RewardedInterstitial:
        return NotifyShown(adverts->RewardedInterstitial(), placementID);
    case AdType::Popup:
        return NotifyShown(adverts->Popup(), placementID);
    case AdType::OfferWall:
        return NotifyShown(adverts->OfferWall(), placementID);
    case AdType::AppOpen:
        return NotifyShown(adverts->AppOpen(), placementID);
    }
    throw ArgumentOutOfRange("adType", std::to_string(int(adType)));
}

} // namespace velk
