#pragma once

#include "game/Framework.h"
#include "services/ads/managers/SingleAdsManager.h"

namespace game
{

// The game's ads service. Sounds and music are off while an ad is on the screen, and then return to the
// player's settings. The banner is loaded as soon as the ad network is ready.
class MergerAdsManager : public SingleAdsManager
{
public:
    static void Describe(TypeBuilder<MergerAdsManager>& type);

    velk::BannerPosition BannerPosition = velk::BannerPosition::Bottom;
    velk::BannerSize BannerSize = velk::BannerSize::Normal;

    void OnStart() override;
    void MuteSoundsAndMusic() override;
    void UnmuteSoundsAndMusic() override;

    // Only one ad at a time, from the request on: the network would refuse a second one, whose end would
    // bring the music back over the first.
    bool ShowLiveInterstitialIfReady(const std::string& placementID) override;
    bool ShowLiveRewardedVideoIfReady(const std::string& placementID) override;

private:
    Routine PreloadOnceInitialized();
    void Preload() { PreloadBanner(BannerPosition, BannerSize); }
};

} // namespace game
