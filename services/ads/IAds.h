#pragma once

#include "framework/core/AServiceManager.h"
#include "services/ads/AAdverts.h"

namespace velk
{

// The ads service. The caller names the place that an ad is shown for, and the signals repeat that name. A
// show request returns true if a network had an ad and was asked to show it; if that fails, the format's
// failure signal follows. Signals are dispatched on the main thread, after the request has returned; only the
// banner's come while it still runs.
class IAds
{
public:
    virtual ~IAds() = default;

    virtual bool IsInitialized() const = 0; // the networks have started
    virtual bool IsDeveloper() const = 0;
    virtual void SetDeveloper(bool isDeveloper) = 0;
    bool ShowMockAds() const { return IsDeveloper(); }

    // ---- Rewarded videos ----------------------------------------------------------------------------
    virtual bool IsRewardedVideoTurnedOff() const = 0; // for this player
    virtual bool IsRewardedVideoReady() const = 0;
    virtual bool IsRewardedVideoVisible() const = 0;
    virtual bool ShowRewardedVideoIfReady(const std::string& locationId) = 0;
    void UpdateRewardedVideoAvailability()
    {
        OnRewardedVideoAvailabilityChangeSignal.Dispatch(IsRewardedVideoReady());
    }

    Signal<bool> OnRewardedVideoAvailabilityChangeSignal;
    Signal<std::string> OnRewardedVideoCompletedSignal;           // watched until the reward
    Signal<std::string, bool> OnRewardedVideoVisibleChangeSignal; // appeared or disappeared
    Signal<std::string, AdInfoRef> OnRewardedVideoFailedToDisplaySignal;

    // ---- Rewarded interstitials ---------------------------------------------------------------------
    virtual bool IsRewardedInterstitialReady() const = 0;
    virtual bool IsRewardedInterstitialVisible() const = 0;
    virtual bool ShowRewardedInterstitialIfReady(const std::string& locationId) = 0;

    Signal<bool> OnRewardedInterstitialAvailabilityChangeSignal;
    Signal<std::string> OnRewardedInterstitialCompletedSignal;
    Signal<std::string, bool> OnRewardedInterstitialVisibleChangeSignal;
    Signal<std::string, AdInfoRef> OnRewardedInterstitialFailedToDisplaySignal;

    // ---- Interstitials ------------------------------------------------------------------------------
    virtual bool IsInterstitialReady() const = 0;
    virtual bool IsInterstitialVisible() const = 0;
    virtual bool ShowInterstitialIfReady(const std::string& source) = 0;

    Signal<bool> OnInterstitialLoadedSignal;
    Signal<bool> OnInterstitialVisibleChangeSignal;
    Signal<AdInfoRef> OnInterstitialFailedToDisplaySignal;

    // ---- Ads when the app opens ---------------------------------------------------------------------
    virtual bool IsAppOpenReady() const = 0;
    virtual bool IsAppOpenVisible() const = 0;
    virtual bool ShowAppOpenIfReady(const std::string& source) = 0;

    Signal<bool> OnAppOpenLoadedSignal;
    Signal<bool> OnAppOpenVisibleChangeSignal;
    Signal<AdInfoRef> OnAppOpenFailedToDisplaySignal;

    // ---- Pop-ups ------------------------------------------------------------------------------------
    virtual bool IsPopupReady() const = 0;
    virtual bool ShowPopupIfReady(const std::string& source) = 0;

    Signal<bool> OnPopupLoadedSignal;
    Signal<> OnPopupClosedSignal;

    // ---- The banner ---------------------------------------------------------------------------------
    virtual bool IsBannerReady(BannerPosition position, BannerSize size) const = 0;
    virtual bool IsBannerSetToVisible() const = 0; // requested, and not hidden since
    virtual bool ShowBannerIfReady(BannerPosition position, BannerSize size) = 0;
    virtual void HideBanner(BannerPosition position) = 0;

    Signal<bool> OnBannerBeforeVisibilityChangedSignal;
    Signal<bool> OnBannerSetToVisibleChangeSignal;

    // ---- The offer wall -----------------------------------------------------------------------------
    virtual bool IsOfferWallTurnedOff() const = 0; // for this player
    virtual bool IsOfferWallReady() const = 0;
    virtual bool IsOfferWallVisible() const = 0;
    virtual bool ShowOfferWallIfReady(const std::string& placementId) = 0;
    // Null if no network has an offer wall.
    virtual Ref<OfferWallCurrencyPromise> GetOfferWallCurrencyUpdate() = 0;

    Signal<bool> OnOfferWallLoadedChangeSignal;
    Signal<bool> OnOfferWallVisibleChangeSignal;
    // With the custom wallet id.
    Signal<OfferWallCurrencyUpdates, std::string> OnOfferWallCurrencyChangeSignal;

    // ---- The networks -------------------------------------------------------------------------------
    virtual std::vector<Ref<AAdverts>> GetAdverts() const = 0;
    template <class T>
    std::vector<Ref<T>> GetAdverts() const
    {
        std::vector<Ref<T>> found;
        for (const Ref<AAdverts>& adverts : GetAdverts())
            if (T* typed = dynamic_cast<T*>(adverts.Get()))
                found.emplace_back(typed);
        return found;
    }
    template <class T>
    Ref<T> GetFirstAdvert() const
    {
        const std::vector<Ref<T>> found = GetAdverts<T>();
        return found.empty() ? nullptr : found.front();
    }
    template <class T>
    bool TryGetAdvertImplementation(Ref<T>& adverts) const
    {
        adverts = GetFirstAdvert<T>();
        return adverts;
    }
};

} // namespace velk
