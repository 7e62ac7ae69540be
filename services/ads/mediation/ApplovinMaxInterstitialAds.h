#pragma once

#include "services/ads/AdFormats.h"
#include "services/ads/mediation/AApplovinMaxFullScreenAds.h"

namespace velk
{

class ApplovinMaxInterstitialAds : public AApplovinMaxFullScreenAds, public IInterstitialAds
{
public:
    static void Describe(TypeBuilder<ApplovinMaxInterstitialAds>& type);
    ApplovinMaxInterstitialAds()
        : AApplovinMaxFullScreenAds(engine::AdFormat::Interstitial,
                                    &ApplovinMaxPlatformUnitIDs::_InterstitialAds)
    {
    }

    bool IsVisible() const override { return IsAdVisible(); }
    bool IsLoaded(const std::string& = "") const override { return HasLoadedAd(); }
    void Load(const std::string& = "") override { LoadAd(); }
    bool ShowIfReady(const std::string& = "") override;
    void LoadAndShow(const std::string& = "") override { throw NotImplemented(); }

protected:
    void NotifyLoaded(bool loaded) override { OnLoadedChangeSignal.Dispatch(loaded); }
    void NotifyVisible(bool visible) override { OnVisibleChangeSignal.Dispatch(visible); }
    void OnDisplayFailed(AdInfoRef info) override;
};

} // namespace velk
