#pragma once

#include "engine/core/Component.h"
#include "framework/core/GlobalData.h"
#include "services/ads/AdFormats.h"

namespace velk
{

// The ads of one network. Each component next to it adds a format, for instance `IRewardedVideoAds`;
// disabling a component removes its format from the bundle.
class AAdverts : public Component
{
public:
    static void Describe(TypeBuilder<AAdverts>& type);

    bool IsInitialized() const { return _isInitialized; } // the network has started

    // Null if the network doesn't offer the format.
    IBannerAds* Banner() const { return _banner.Get(); }
    IPopupAds* Popup() const { return _popup.Get(); }
    IInterstitialAds* Interstitial() const { return _interstitial.Get(); }
    IRewardedVideoAds* RewardedVideo() const { return _rewardedVideo.Get(); }
    IRewardedInterstitialAds* RewardedInterstitial() const { return _rewardedInterstitial.Get(); }
    IOfferWallAds* OfferWall() const { return _offerWall.Get(); }
    IAppOpenAds* AppOpen() const { return _appOpen.Get(); }

    void OnCreate() override;
    void OnDestroy() override;

protected:
    void SetInitialized() { _isInitialized = true; }

    template <class T>
    class Format
    {
    public:
        Format() = default;
        explicit Format(T* ads) : Ads(ads), _component(dynamic_cast<Component*>(ads)) {}
        T* Get() const { return _component && _component->IsEnabled() ? Ads.Get() : nullptr; }

        Ref<T> Ads; // even if disabled

    private:
        Ref<Component> _component;
    };

    Format<IBannerAds> _banner;
    Format<IInterstitialAds> _interstitial;
    Format<IPopupAds> _popup;
    Format<IRewardedVideoAds> _rewardedVideo;
    Format<IRewardedInterstitialAds> _rewardedInterstitial;
    Format<IOfferWallAds> _offerWall;
    Format<IAppOpenAds> _appOpen;

private:
    bool _SetDontDestroyOnLoad = true;
    bool _isInitialized = false;
};

class AdvertsGlobalData : public Asset
{
public:
    static void Describe(TypeBuilder<AdvertsGlobalData>& type)
    {
        type.Base<Asset>().Field("reserveSpaceForBanner", &AdvertsGlobalData::ReserveSpaceForBanner);
    }
    bool ReserveSpaceForBanner = true;
};

} // namespace velk
