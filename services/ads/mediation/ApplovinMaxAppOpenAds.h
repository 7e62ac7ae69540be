#pragma once

#include "services/ads/AdFormats.h"
#include "services/ads/mediation/AApplovinMaxFullScreenAds.h"

namespace velk
{

class ApplovinMaxAppOpenAds : public AApplovinMaxFullScreenAds, public IAppOpenAds
{
public:
    static void Describe(TypeBuilder<ApplovinMaxAppOpenAds>& type);
    ApplovinMaxAppOpenAds()
        : AApplovinMaxFullScreenAds(engine::AdFormat::AppOpen, &ApplovinMaxPlatformUnitIDs::_AppOpenAds)
    {
    }

    bool IsVisible() const override { return IsAdVisible(); }
    bool IsLoaded(const std::string& = "") const override { return HasLoadedAd(); }
    void Load(const std::string& = "") override { LoadAd(); }
    bool ShowIfReady(const std::string& = "") override;

protected:
    void NotifyLoaded(bool loaded) override { OnLoadedChangeSignal.Dispatch(loaded); }
    void NotifyVisible(bool visible) override { OnVisibleChangeSignal.Dispatch(visible); }
    void OnDisplayFailed(AdInfoRef info) override;
};

} // namespace velk
