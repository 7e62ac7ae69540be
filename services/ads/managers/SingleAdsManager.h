#pragma once

#include "services/ads/managers/BaseAdsManager.h"

namespace velk
{

// One network serves everything.
class SingleAdsManager : public BaseAdsManager
{
public:
    static void Describe(TypeBuilder<SingleAdsManager>& type);

    bool IsInitialized() const override { return _Adverts->IsInitialized(); }
    bool IsDeveloper() const override { return _isDeveloper; }
    void SetDeveloper(bool isDeveloper) override { _isDeveloper = isDeveloper; }
    using BaseAdsManager::GetAdverts;
    std::vector<Ref<AAdverts>> GetAdverts() const override;

    bool IsLiveInterstitialReady() const override;
    bool IsLiveRewardedInterstitialReady() const override;
    bool IsLiveRewardedVideoReady() const override;
    bool IsLiveOfferWallReady() const override;
    bool IsLiveBannerReady(BannerPosition position, BannerSize size) const override;
    bool IsLiveAppOpenReady() const override;
    bool IsPopupReady() const override;

    bool IsLiveAppOpenVisible() const override;
    bool IsLiveInterstitialVisible() const override;
    bool IsLiveRewardedInterstitialVisible() const override;
    bool IsLiveRewardedVideoVisible() const override;
    bool IsLiveOfferWallVisible() const override;
    bool IsLiveBannerSetToVisible() const override;

    bool ShowLiveAppOpenIfReady(const std::string& placementID) override;
    bool ShowLiveInterstitialIfReady(const std::string& placementID) override;
    bool ShowLiveRewardedVideoIfReady(const std::string& placementID) override;
    bool ShowLiveRewardedInterstitialIfReady(const std::string& placementID) override;
    bool ShowLiveOfferWallIfReady(const std::string& placementID) override;
    bool ShowPopupIfReady(const std::string& source) override;
    Ref<OfferWallCurrencyPromise> GetLiveOfferWallCurrencyUpdate() override;

    bool PreloadBanner(BannerPosition position, BannerSize size) override;
    bool ShowLiveBannerIfReady(BannerPosition position, BannerSize size) override;
    void HideLiveBanner(BannerPosition position) override;
    void DestroyLiveBanner() override;

    void OnStart() override;

protected:
    Ref<AAdverts> _Adverts;

private:
    template <class T>
    using Format = T* (AAdverts::*)() const;

    // The network's ads of one format. Null without a network, or if it lacks the format.
    template <class T>
    T* Ads(Format<T> format) const
    {
        return _Adverts ? (_Adverts.Get()->*format)() : nullptr;
    }
    template <class T>
    bool IsLoaded(Format<T> format) const
    {
        T* ads = Ads(format);
        return ads && ads->IsLoaded();
    }
    template <class T>
    bool IsVisible(Format<T> format) const
    {
        T* ads = Ads(format);
        return ads && ads->IsVisible();
    }
    template <class T>
    bool ShowIfReady(Format<T> format, AdType adType, const std::string& placementID);

    bool _isDeveloper = false;
    bool _bannerVisible = false; // the result of the latest show request
};

} // namespace velk
