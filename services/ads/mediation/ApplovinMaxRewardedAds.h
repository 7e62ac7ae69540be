#pragma once

#include "services/ads/AdFormats.h"
#include "services/ads/mediation/AApplovinMaxFullScreenAds.h"
#include "services/ads/mediation/ApplovinMaxAdInfo.h"

namespace velk
{

// What the two rewarded formats have in common; `Ads` is their interface. They remember for which place of
// the game the ad is shown, and all that happens to it is told with that place.
template <class Ads>
class AApplovinMaxRewardedAds : public AApplovinMaxFullScreenAds, public Ads
{
public:
    static void Describe(TypeBuilder<AApplovinMaxRewardedAds>& type)
    {
        type.template Base<AApplovinMaxFullScreenAds>().template Implements<Ads>();
    }
    using AApplovinMaxFullScreenAds::AApplovinMaxFullScreenAds;

    // The network may tell of the reward that long after the ad has closed.
    static constexpr float CONFIRMATION_WAIT_TIME = 0.25f; // seconds

    static std::string PrintAdInfo(const AdRecord& ad) { return ApplovinMaxAdInfo(ad).PrintInfo("\n"); }

    bool IsVisible() const override { return IsAdVisible(); }
    bool IsLoaded(const std::string& = "") const override { return HasLoadedAd(); }
    void Load(const std::string& = "") override { LoadAd(); }
    bool ShowIfReady(const std::string& uniqueLocationID, const std::string& = "") override
    {
        if (_isWatching)
            return false;
        if (!HasLoadedAd())
        {
            AutoLoad();
            return false;
        }
        _isWatching = true;
        _watching = uniqueLocationID;
        ShowAd();
        return true;
    }

    // Its routines end here, and a place that nobody forgets would refuse every later ad.
    void OnDisable() override
    {
        if (_forgetting.IsRunning())
            Forget();
        AApplovinMaxFullScreenAds::OnDisable();
    }

protected:
    void TellLoaded(bool loaded) override { this->OnLoadedChangeSignal.Dispatch(loaded); }
    void TellVisible(bool visible) override { this->OnVisibleChangeSignal.Dispatch(_watching, visible); }
    void OnRewardReceived() override { this->OnWatchCompletedSignal.Dispatch(_watching); }

    void OnDisplayFailed(AdInfoRef info) override
    {
        this->OnFailedToDisplaySignal.Dispatch(_watching, std::move(info));
        SetVisible(false);
        Forget();
    }
    void OnHidden() override
    {
        SetVisible(false);
        if (IsActiveAndEnabled())
            _forgetting = Start(ForgetLater());
        else
            Forget();
    }

private:
    Routine ForgetLater()
    {
        co_await RealSeconds(CONFIRMATION_WAIT_TIME); // a game that stands still must not hold it up
        Forget();
    }
    void Forget()
    {
        _isWatching = false;
        _watching.clear();
    }

    std::string _watching; // the place it is shown for
    bool _isWatching = false;
    RoutineHandle _forgetting;
};

class ApplovinMaxRewardedVideoAds : public AApplovinMaxRewardedAds<IRewardedVideoAds>
{
public:
    static void Describe(TypeBuilder<ApplovinMaxRewardedVideoAds>& type)
    {
        type.Base<AApplovinMaxRewardedAds<IRewardedVideoAds>>();
    }
    ApplovinMaxRewardedVideoAds()
        : AApplovinMaxRewardedAds(engine::AdFormat::RewardedVideo, &ApplovinMaxPlatformUnitIDs::_RewardedAds)
    {
    }
};

class ApplovinMaxRewardedInterstitialAds : public AApplovinMaxRewardedAds<IRewardedInterstitialAds>
{
public:
    static void Describe(TypeBuilder<ApplovinMaxRewardedInterstitialAds>& type)
    {
        type.Base<AApplovinMaxRewardedAds<IRewardedInterstitialAds>>();
    }
    ApplovinMaxRewardedInterstitialAds()
        : AApplovinMaxRewardedAds(engine::AdFormat::RewardedInterstitial,
                                  &ApplovinMaxPlatformUnitIDs::_RewardedInterstitialAds)
    {
    }
};

} // namespace velk
