#pragma once

#include "framework/core/GlobalData.h"

namespace velk
{

// The network's names for the game's ads, one per format.
struct ApplovinMaxPlatformUnitIDs
{
    static void Describe(TypeBuilder<ApplovinMaxPlatformUnitIDs>& type)
    {
        type.Field("rewarded", &ApplovinMaxPlatformUnitIDs::_RewardedAds)
            .Field("interstitial", &ApplovinMaxPlatformUnitIDs::_InterstitialAds)
            .Field("rewardedInterstitial", &ApplovinMaxPlatformUnitIDs::_RewardedInterstitialAds)
            .Field("appOpen", &ApplovinMaxPlatformUnitIDs::_AppOpenAds)
            .Field("banner", &ApplovinMaxPlatformUnitIDs::_BannerAds);
    }
    void CopyFrom(const ApplovinMaxPlatformUnitIDs& other) { *this = other; }

    std::string _RewardedAds;
    std::string _InterstitialAds;
    std::string _RewardedInterstitialAds;
    std::string _AppOpenAds;
    std::string _BannerAds;
};

class ApplovinMaxGlobalData : public Asset
{
public:
    static void Describe(TypeBuilder<ApplovinMaxGlobalData>& type)
    {
        type.Base<Asset>()
            .Field("android", &ApplovinMaxGlobalData::_Android)
            .Field("ios", &ApplovinMaxGlobalData::_Ios);
    }

    // The game is out on Android only.
    const ApplovinMaxPlatformUnitIDs& CurrentPlatformUnitIDs() const { return _Android; }

private:
    ApplovinMaxPlatformUnitIDs _Android;
    ApplovinMaxPlatformUnitIDs _Ios;
};

} // namespace velk
