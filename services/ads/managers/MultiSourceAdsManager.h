#pragma once

#include "services/ads/managers/BaseAdsManager.h"

namespace velk
{

// Several networks in order: the first that can serve a request does.
class MultiSourceAdsManager : public BaseAdsManager
{
public:
    static void Describe(TypeBuilder<MultiSourceAdsManager>& type);

    bool IsInitialized() const override; // once all networks are
    bool IsDeveloper() const override { return _isDeveloper; }
    void SetDeveloper(bool isDeveloper) override { _isDeveloper = isDeveloper; }
    using BaseAdsManager::GetAdverts;
    std::vector<Ref<AAdverts>> GetAdverts() const override { return _Adverts; }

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
    Ref<OfferWallCurrencyPromise> GetLiveOfferWallCurrencyUpdate() override; // of the last offer wall

    bool PreloadBanner(BannerPosition position, BannerSize size) override;
    bool ShowLiveBannerIfReady(BannerPosition position, BannerSize size) override;
    void HideLiveBanner(BannerPosition position) override;
    void DestroyLiveBanner() override;

    void OnStart() override;

protected:
    std::vector<Ref<AAdverts>> _Adverts;

private:
    // Asks the networks that have the format in turn, until one returns true.
    template <class T, class Predicate>
    bool Any(T* (AAdverts::*format)() const, Predicate predicate) const
    {
        for (const Ref<AAdverts>& adverts : _Adverts)
            if (T* ads = adverts ? (adverts.Get()->*format)() : nullptr; ads && predicate(*ads))
                return true;
        return false;
    }

    bool _isDeveloper = false;
};

} // namespace velk
