#pragma once

#include "services/ads/AAdsManager.h"

namespace velk
{

// Forwards every query and request to a "live" operation, which a strategy subclass answers from its
// networks. The game is silent while an ad is on the screen.
class BaseAdsManager : public AAdsManager
{
public:
    static void Describe(TypeBuilder<BaseAdsManager>& type);

    enum class AdType
    {
        Interstitial,
        RewardedVideo,
        RewardedInterstitial,
        Popup,
        OfferWall,
        AppOpen
    };

    // ---- Implemented by strategies ------------------------------------------------------------------
    virtual bool IsLiveInterstitialReady() const = 0;
    virtual bool IsLiveRewardedInterstitialReady() const = 0;
    virtual bool IsLiveRewardedVideoReady() const = 0;
    virtual bool IsLiveOfferWallReady() const = 0;
    virtual bool IsLiveBannerReady(BannerPosition position, BannerSize size) const = 0;
    virtual bool IsLiveAppOpenReady() const = 0;
    virtual bool IsLiveAppOpenVisible() const = 0;
    virtual bool IsLiveInterstitialVisible() const = 0;
    virtual bool IsLiveRewardedInterstitialVisible() const = 0;
    virtual bool IsLiveRewardedVideoVisible() const = 0;
    virtual bool IsLiveOfferWallVisible() const = 0;
    virtual bool IsLiveBannerSetToVisible() const = 0;

    // Called immediately, on the network's thread.
    virtual void MuteSoundsAndMusic() {}
    virtual void UnmuteSoundsAndMusic() {}

    virtual bool ShowLiveAppOpenIfReady(const std::string& placementID) = 0;
    virtual bool ShowLiveInterstitialIfReady(const std::string& placementID) = 0;
    virtual bool ShowLiveRewardedVideoIfReady(const std::string& placementID) = 0;
    virtual bool ShowLiveRewardedInterstitialIfReady(const std::string& placementID) = 0;
    virtual bool ShowLiveOfferWallIfReady(const std::string& placementID) = 0;
    virtual Ref<OfferWallCurrencyPromise> GetLiveOfferWallCurrencyUpdate() = 0;
    virtual bool ShowLiveBannerIfReady(BannerPosition position, BannerSize size) = 0;
    virtual void HideLiveBanner(BannerPosition position) = 0;
    virtual void DestroyLiveBanner() = 0;

    // ---- The service --------------------------------------------------------------------------------
    bool IsAppOpenReady() const override { return IsLiveAppOpenReady(); }
    bool IsInterstitialReady() const override { return IsLiveInterstitialReady(); }
    bool IsRewardedInterstitialReady() const override { return IsLiveRewardedInterstitialReady(); }
    bool IsRewardedVideoReady() const override { return IsLiveRewardedVideoReady(); }
    bool IsOfferWallReady() const override { return IsLiveOfferWallReady(); }
    bool IsBannerReady(BannerPosition position, BannerSize size) const override
    {
        return IsLiveBannerReady(position, size);
    }

    bool IsAppOpenVisible() const override { return IsLiveAppOpenVisible(); }
    bool IsInterstitialVisible() const override { return IsLiveInterstitialVisible(); }
    bool IsRewardedInterstitialVisible() const override { return IsLiveRewardedInterstitialVisible(); }
    bool IsRewardedVideoVisible() const override { return IsLiveRewardedVideoVisible(); }
    bool IsOfferWallVisible() const override { return IsLiveOfferWallVisible(); }
    bool IsBannerSetToVisible() const override { return IsLiveBannerSetToVisible(); }

    bool ShowAppOpenIfReady(const std::string& source) override { return ShowLiveAppOpenIfReady(source); }
    bool ShowInterstitialIfReady(const std::string& source) override
    {
        return ShowLiveInterstitialIfReady(source);
    }
    bool ShowRewardedVideoIfReady(const std::string& locationId) override
    {
        return ShowLiveRewardedVideoIfReady(locationId);
    }
    bool ShowRewardedInterstitialIfReady(const std::string& locationId) override
    {
        return ShowLiveRewardedInterstitialIfReady(locationId);
    }
    bool ShowOfferWallIfReady(const std::string& placementId) override
    {
        return ShowLiveOfferWallIfReady(placementId);
    }
    Ref<OfferWallCurrencyPromise> GetOfferWallCurrencyUpdate() override
    {
        return GetLiveOfferWallCurrencyUpdate();
    }
    bool ShowBannerIfReady(BannerPosition position, BannerSize size) override
    {
        return ShowLiveBannerIfReady(position, size);
    }
    void HideBanner(BannerPosition position) override { HideLiveBanner(position); }
    void DestroyBanner() override { DestroyLiveBanner(); }

    void OnAppOpenVisibleChange(bool visible) override;
    void OnInterstitialVisibleChange(bool visible) override;
    void OnRewardedVideoVisibleChange(const std::string& locationId, bool visible) override;
    void OnRewardedInterstitialVisibleChange(const std::string& locationId, bool visible) override;
    void OnOfferWallVisibleChange(bool visible) override;

protected:
    // For strategies: whether one ad, of any kind, has loaded.
    static constexpr auto HasLoaded = [](const auto& ad) { return ad.IsLoaded(); };

    // Listens to everything that the network's formats report, for as long as they exist.
    void LinkAdvertSignals(AAdverts* adverts);
    void NotifyListenerOnAdvertType(AAdverts* adverts, AdType adType, const std::string& placementID);

    Ref<AAdverts> _MockAdverts; // for developers

private:
    void MuteWhile(bool visible, bool shouldMute);

    bool _MuteOnRewardedVideo = true;
    bool _MuteOnRewardedInterstitial = true;
    bool _MuteOnAppOpen = true;
    bool _MuteOnInterstitial = true;
    bool _MuteOnOfferWall = true;
};

} // namespace velk
