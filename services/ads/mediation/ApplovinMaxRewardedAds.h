#pragma once

#include "services/ads/AdFormats.h"
#include "services/ads/mediation/AApplovinMaxFullScreenAds.h"
#include "services/ads/mediation/ApplovinMaxAdInfo.h"

namespace velk
{

// What the two rewarded formats have in common; `Ads` is their interface. They remember which place in the
// game an ad is shown for, and report everything about it with that place, however late.
template <class Ads>
class AApplovinMaxRewardedAds : public AApplovinMaxFullScreenAds, public Ads
{
public:
    static void Describe(TypeBuilder<AApplovinMaxRewardedAds>& type)
    {
        type.template Base<AApplovinMaxFullScreenAds>().template Implements<Ads>();
    }
    using AApplovinMaxFullScreenAds::AApplovinMaxFullScreenAds;

    // No other ad starts this soon after one has closed: the network may still report the reward.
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
        _locationId = uniqueLocationID;
        ShowAd();
        return true;
    }

    // Disabling stops its routines, and an ad that never ended would block every later one.
    void OnDisable() override
    {
        if (_confirmationRoutine.IsRunning())
            _isWatching = false;
        AApplovinMaxFullScreenAds::OnDisable();
    }

protected:
    void NotifyLoaded(bool loaded) override { this->OnLoadedChangeSignal.Dispatch(loaded); }
    void NotifyVisible(bool visible) override { this->OnVisibleChangeSignal.Dispatch(_locationId, visible); }
    void OnRewardReceived() override { this->OnWatchCompletedSignal.Dispatch(_locationId); }

    void OnDisplayFailed(AdInfoRef info) override
    {
        this->OnFailedToDisplaySignal.Dispatch(_locationId, std::move(info));
        SetVisible(false);
        _isWatching = false;
    }
    void OnHidden() override
    {
        SetVisible(false);
        if (IsActiveAndEnabled())
            _confirmationRoutine = Start(AwaitConfirmation());
        else
            _isWatching = false;
    }

private:
    Routine AwaitConfirmation()
    {
        co_await RealSeconds(CONFIRMATION_WAIT_TIME); // in real time, since the game may be paused
        _isWatching = false;
    }

    std::string _locationId; // the place that the latest ad was shown for
    bool _isWatching = false;
    RoutineHandle _confirmationRoutine;
};

class ApplovinMaxRewardedVideoAds : public AApplovinMaxRewardedAds<IRewardedVideoAds>
{
public:
    ApplovinMaxRewardedVideoAds()
        : AApplovinMaxRewardedAds(engine::AdFormat::RewardedVideo, &ApplovinMaxPlatformUnitIDs::_RewardedAds)
    {
    }
};

class ApplovinMaxRewardedInterstitialAds : public AApplovinMaxRewardedAds<IRewardedInterstitialAds>
{
public:
    ApplovinMaxRewardedInterstitialAds()
        : AApplovinMaxRewardedAds(engine::AdFormat::RewardedInterstitial,
                                  &ApplovinMaxPlatformUnitIDs::_RewardedInterstitialAds)
    {
    }
};

} // namespace velk
