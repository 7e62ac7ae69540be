#pragma once

#include "services/ads/IAds.h"

namespace velk
{

// The ads service as the networks see it. They report events from any thread, and the signals are dispatched
// on the main one.
class AAdsManager : public AServiceManager<IAds>, public IAds
{
public:
    static void Describe(TypeBuilder<AAdsManager>& type);
    AAdsManager();

    // A banner has actually been shown or hidden.
    Signal<bool> OnBannerVisibilityChangeSignal;

    virtual bool PreloadBanner(BannerPosition position, BannerSize size) = 0;
    virtual void DestroyBanner() = 0;
    void UpdateRewardedInterstitialAvailability()
    {
        OnRewardedInterstitialAvailabilityChangeSignal.Dispatch(IsRewardedInterstitialReady());
    }

    bool IsRewardedVideoTurnedOff() const override { return false; }
    virtual bool IsRewardedInterstitialTurnedOff() const { return false; }
    bool IsOfferWallTurnedOff() const override { return false; }

    // ---- Reported by the networks -------------------------------------------------------------------
    void OnRewardedVideoAvailabilityChange(bool loaded);
    virtual void OnRewardedVideoCompleted(const std::string& locationId);
    virtual void OnRewardedVideoVisibleChange(const std::string& locationId, bool visible);
    void OnRewardedVideoFailedToDisplay(const std::string& locationId, AdInfoRef info);

    void OnRewardedInterstitialAvailabilityChange(bool loaded);
    virtual void OnRewardedInterstitialCompleted(const std::string& locationId);
    virtual void OnRewardedInterstitialVisibleChange(const std::string& locationId, bool visible);
    void OnRewardedInterstitialFailedToDisplay(const std::string& locationId, AdInfoRef info);

    void OnInterstitialLoaded(bool loaded);
    virtual void OnInterstitialVisibleChange(bool visible);
    void OnInterstitialFailedToDisplay(AdInfoRef info);

    void OnAppOpenLoaded(bool loaded);
    virtual void OnAppOpenVisibleChange(bool visible);
    void OnAppOpenFailedToDisplay(AdInfoRef info);

    void OnPopupLoaded(bool loaded);
    void OnPopupClosed();

    void OnOfferWallLoadedChange(bool loaded);
    virtual void OnOfferWallVisibleChange(bool visible);
    void OnOfferWallCurrencyChange(OfferWallCurrencyUpdates updates, const std::string& walletId);

    // Banner events are dispatched immediately, so that the screen can make room before the banner appears.
    void OnBannerSetToVisibleChange(bool visible) { OnBannerSetToVisibleChangeSignal.Dispatch(visible); }
    void OnBannerVisibilityChange(bool visible) { OnBannerVisibilityChangeSignal.Dispatch(visible); }
    void OnBannerBeforeVisibilityChanged(bool visible)
    {
        OnBannerBeforeVisibilityChangedSignal.Dispatch(visible);
    }

    void OnDestroy() override;

private:
    template <class... Args>
    void DispatchLater(Signal<Args...> IAds::*signal, std::type_identity_t<Args>... args);

    // What pending dispatches find: null once the service is destroyed. Only the main thread looks inside,
    // because a `Ref` must not be passed between threads.
    std::shared_ptr<IAds*> _self;
};

} // namespace velk
