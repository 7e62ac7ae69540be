#include "services/ads/managers/PriorityAdsManager.h"

namespace velk
{

void PriorityAdsManager::Describe(TypeBuilder<PriorityAdsManager>& type)
{
    type.Base<BaseAdsManager>()
        .Field("firstPriority", &PriorityAdsManager::FirstPriority)
        .Field("middleRoundRobin", &PriorityAdsManager::MiddleRoundRobin)
        .Field("backFill", &PriorityAdsManager::BackFill)
        .Field("advertsWithOfferWall", &PriorityAdsManager::AdvertsWithOfferWall);
}

void PriorityAdsManager::OnStart()
{
    BaseAdsManager::OnStart();
    for (const Ref<AAdverts>& adverts : Tiers())
        LinkAdvertSignals(adverts);
}

std::vector<Ref<AAdverts>> PriorityAdsManager::Tiers() const
{
    std::vector<Ref<AAdverts>> all = FirstPriority;
    all.insert(all.end(), MiddleRoundRobin.begin(), MiddleRoundRobin.end());
    all.insert(all.end(), BackFill.begin(), BackFill.end());
    return all;
}

std::vector<Ref<AAdverts>> PriorityAdsManager::GetAdverts() const
{
    std::vector<Ref<AAdverts>> all = Tiers();
    if (_MockAdverts)
        all.push_back(_MockAdverts);
    return all;
}

bool PriorityAdsManager::IsInitialized() const
{
    return std::ranges::all_of(
        GetAdverts(), [](const Ref<AAdverts>& adverts) { return !adverts || adverts->IsInitialized(); });
}

template <class T, class Predicate>
T* PriorityAdsManager::FirstQualifying(T* (AAdverts::*format)() const, int middleStart,
                                       Predicate qualifies) const
{
    std::vector<Ref<AAdverts>> all = FirstPriority;
    const int count = int(MiddleRoundRobin.size());
    for (int i = 0; i < count; ++i)
        all.push_back(MiddleRoundRobin[size_t((i + middleStart) % count)]);
    all.insert(all.end(), BackFill.begin(), BackFill.end());

    for (const Ref<AAdverts>& adverts : all)
        if (T* ads = adverts ? (adverts.Get()->*format)() : nullptr; ads && qualifies(*ads))
            return ads;
    return nullptr;
}

// ---- Availability -------------------------------------------------------------------------------

bool PriorityAdsManager::IsLiveInterstitialReady() const
{
    return FirstQualifying(&AAdverts::Interstitial, _roundRobinInterstitialIndex, HasLoaded);
}

bool PriorityAdsManager::IsPopupReady() const
{
    return FirstQualifying(&AAdverts::Popup, _roundRobinPopupIndex, HasLoaded);
}

bool PriorityAdsManager::IsLiveRewardedVideoReady() const
{
    return FirstQualifying(&AAdverts::RewardedVideo, _roundRobinVideoIndex, HasLoaded);
}

bool PriorityAdsManager::IsLiveOfferWallReady() const
{
    return OfferWall() && OfferWall()->IsLoaded();
}

// ---- Showing ------------------------------------------------------------------------------------

bool PriorityAdsManager::NotifyAll(bool isShown, AdType adType, const std::string& placementID)
{
    if (isShown)
        for (const Ref<AAdverts>& adverts : Tiers())
            NotifyListenerOnAdvertType(adverts, adType, placementID);
    return isShown;
}

bool PriorityAdsManager::ShowInterstitialIfReady(const std::string& placementID)
{
    return NotifyAll(ShowLiveInterstitialIfReady(placementID), AdType::Interstitial, placementID);
}

bool PriorityAdsManager::ShowRewardedVideoIfReady(const std::string& placementID)
{
    return NotifyAll(ShowLiveRewardedVideoIfReady(placementID), AdType::RewardedVideo, placementID);
}

bool PriorityAdsManager::ShowPopupIfReady(const std::string& placementID)
{
    IPopupAds* ads = FirstQualifying(&AAdverts::Popup, _roundRobinPopupIndex, HasLoaded);
    return NotifyAll(ads && ads->ShowIfReady(placementID), AdType::Popup, placementID);
}

bool PriorityAdsManager::ShowOfferWallIfReady(const std::string& placementID)
{
    return NotifyAll(ShowLiveOfferWallIfReady(placementID), AdType::OfferWall, placementID);
}

// Networks don't know the game's placements.
bool PriorityAdsManager::ShowLiveInterstitialIfReady(const std::string&)
{
    IInterstitialAds* ads = FirstQualifying(&AAdverts::Interstitial, _roundRobinInterstitialIndex, HasLoaded);
    return ads && ads->ShowIfReady();
}

bool PriorityAdsManager::ShowLiveRewardedVideoIfReady(const std::string& placementID)
{
    IRewardedVideoAds* ads = FirstQualifying(&AAdverts::RewardedVideo, _roundRobinVideoIndex, HasLoaded);
    return ads && ads->ShowIfReady(placementID);
}

bool PriorityAdsManager::ShowLiveOfferWallIfReady(const std::string& placementID)
{
    return OfferWall() && OfferWall()->ShowIfReady(placementID);
}

Ref<OfferWallCurrencyPromise> PriorityAdsManager::GetLiveOfferWallCurrencyUpdate()
{
    if (IOfferWallAds* ads = OfferWall())
        return ads->GetCurrencyUpdate();
    auto failed = Make<OfferWallCurrencyPromise>();
    failed->Fail("OfferWall not available");
    return failed;
}

// ---- The banner ---------------------------------------------------------------------------------

bool PriorityAdsManager::PreloadBanner(BannerPosition position, BannerSize size)
{
    if (!_currentBannerAds)
        _currentBannerAds = FirstQualifying(&AAdverts::Banner, _roundRobinBannerIndex,
                                            [](const IBannerAds&) { return true; });
    if (!_currentBannerAds)
        return false;
    _currentBannerAds->Preload(position, size);
    return true;
}

bool PriorityAdsManager::ShowLiveBannerIfReady(BannerPosition position, BannerSize size)
{
    if (!_currentBannerAds)
        _currentBannerAds =
            FirstQualifying(&AAdverts::Banner, _roundRobinBannerIndex, [=](const IBannerAds& ads) {
                return ads.IsLoaded(position, BannerSize::Normal);
            });
    if (!_currentBannerAds)
        return false;
    _bannerVisible = _currentBannerAds->ShowIfReady(position, size);
    if (_bannerVisible)
        OnBannerSetToVisibleChange(true);
    return _bannerVisible;
}

void PriorityAdsManager::HideLiveBanner(BannerPosition position)
{
    if (!_currentBannerAds || !_bannerVisible)
        return;
    _currentBannerAds->Hide(position);
    OnBannerSetToVisibleChange(false);
}

void PriorityAdsManager::DestroyLiveBanner()
{
    if (!_currentBannerAds)
        return;
    _currentBannerAds->DestroyBanner();
    _bannerVisible = false;
    OnBannerSetToVisibleChange(false);
}

} // namespace velk
