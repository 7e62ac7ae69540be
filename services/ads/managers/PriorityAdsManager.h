#pragma once

#include "services/ads/managers/BaseAdsManager.h"

namespace velk
{

// Networks in three tiers: the first one with a loaded ad serves it. One network has the offer wall. App-open
// ads, rewarded interstitials and questions about what is on the screen aren't supported and throw.
class PriorityAdsManager : public BaseAdsManager
{
public:
    static void Describe(TypeBuilder<PriorityAdsManager>& type);

    std::vector<Ref<AAdverts>> FirstPriority;
    std::vector<Ref<AAdverts>> MiddleRoundRobin;
    std::vector<Ref<AAdverts>> BackFill;
    Ref<AAdverts> AdvertsWithOfferWall;

    bool IsInitialized() const override; // once all networks are
    bool IsDeveloper() const override { throw NotImplemented(); }
    void SetDeveloper(bool) override { throw NotImplemented(); }
    using BaseAdsManager::GetAdverts;
    std::vector<Ref<AAdverts>> GetAdverts() const override;

    bool IsLiveInterstitialReady() const override;
    bool IsPopupReady() const override;
    bool IsLiveRewardedVideoReady() const override;
    bool IsLiveOfferWallReady() const override;
    bool IsLiveAppOpenReady() const override { throw NotImplemented(); }
    bool IsLiveRewardedInterstitialReady() const override { throw NotImplemented(); }
    bool IsLiveBannerReady(BannerPosition, BannerSize) const override { throw NotImplemented(); }

    bool IsLiveAppOpenVisible() const override { throw NotImplemented(); }
    bool IsLiveInterstitialVisible() const override { throw NotImplemented(); }
    bool IsLiveRewardedInterstitialVisible() const override { throw NotImplemented(); }
    bool IsLiveRewardedVideoVisible() const override { throw NotImplemented(); }
    bool IsLiveOfferWallVisible() const override { throw NotImplemented(); }
    bool IsLiveBannerSetToVisible() const override { throw NotImplemented(); }

    // All networks are told about an ad that was shown.
    bool ShowInterstitialIfReady(const std::string& placementID) override;
    bool ShowRewardedVideoIfReady(const std::string& placementID) override;
    bool ShowPopupIfReady(const std::string& placementID) override;
    bool ShowOfferWallIfReady(const std::string& placementID) override;

    bool ShowLiveInterstitialIfReady(const std::string& placementID) override;
    bool ShowLiveRewardedVideoIfReady(const std::string& placementID) override;
    bool ShowLiveOfferWallIfReady(const std::string& placementID) override;
    bool ShowLiveAppOpenIfReady(const std::string&) override { throw NotImplemented(); }
    bool ShowLiveRewardedInterstitialIfReady(const std::string&) override { throw NotImplemented(); }
    Ref<OfferWallCurrencyPromise> GetLiveOfferWallCurrencyUpdate() override;

    // The network chosen at the first request keeps the banner.
    bool PreloadBanner(BannerPosition position, BannerSize size) override;
    bool ShowLiveBannerIfReady(BannerPosition position, BannerSize size) override;
    void HideLiveBanner(BannerPosition position) override;
    void DestroyLiveBanner() override;

    void OnStart() override;

private:
    template <class T, class Predicate>
    T* FirstQualifying(T* (AAdverts::*format)() const, int middleStart, Predicate qualifies) const;
    bool NotifyAll(bool isShown, AdType adType, const std::string& placementID);
    IOfferWallAds* OfferWall() const
    {
        return AdvertsWithOfferWall ? AdvertsWithOfferWall->OfferWall() : nullptr;
    }
    std::vector<Ref<AAdverts>> Tiers() const;

    // Where the search of the middle tier begins.
    int _roundRobinInterstitialIndex = 0;
    int _roundRobinVideoIndex = 0;
    int _roundRobinBannerIndex = 0;
    int _roundRobinPopupIndex = 0;

    Ref<IBannerAds> _currentBannerAds;
    bool _bannerVisible = false;
};

} // namespace velk
