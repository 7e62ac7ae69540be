#pragma once

#include <cstdint>
#include <vector>

#include "engine/core/Promise.h"
#include "engine/core/Signal.h"
#include "services/ads/AdInfo.h"
#include "services/ads/BannerUtil.h"

// One interface for each kind of ad. A network's bundle has a component for each kind that it can show. Ad
// units and tags belong to the network; callers leave them empty.
namespace velk
{

class IAd
{
public:
    virtual ~IAd() = default;
    virtual bool IsVisible() const = 0;
};

class IAppOpenAds : public IAd
{
public:
    virtual bool ShowIfReady(const std::string& adUnitId = "") = 0;
    virtual void Load(const std::string& adUnitId = "") = 0;
    virtual bool IsLoaded(const std::string& adUnitId = "") const = 0;

    Signal<bool> OnLoadedChangeSignal;
    Signal<bool> OnVisibleChangeSignal;
    Signal<AdInfoRef> OnFailedToDisplaySignal;
};

class IInterstitialAds : public IAd
{
public:
    virtual void Load(const std::string& adUnitId = "") = 0;
    virtual bool ShowIfReady(const std::string& adUnitId = "") = 0;
    virtual void LoadAndShow(const std::string& adTag = "") = 0;
    virtual bool IsLoaded(const std::string& adTag = "") const = 0;

    Signal<bool> OnLoadedChangeSignal;
    Signal<bool> OnVisibleChangeSignal;
    Signal<AdInfoRef> OnFailedToDisplaySignal;
};

// Ads that give a reward when watched to the end. The signals repeat the location that the ad was shown for.
class IRewardedAds : public IAd
{
public:
    virtual void Load(const std::string& adUnitId = "") = 0;
    virtual bool ShowIfReady(const std::string& uniqueLocationID, const std::string& adUnitId = "") = 0;
    virtual bool IsLoaded(const std::string& adUnitId = "") const = 0;

    Signal<bool> OnLoadedChangeSignal;
    Signal<std::string> OnWatchCompletedSignal;
    Signal<std::string, bool> OnVisibleChangeSignal;
    Signal<std::string, AdInfoRef> OnFailedToDisplaySignal;
};

class IRewardedVideoAds : public IRewardedAds
{
};

class IRewardedInterstitialAds : public IRewardedAds
{
};

class IPopupAds
{
public:
    virtual ~IPopupAds() = default;
    virtual void Load(const std::string& adTag = "") = 0;
    virtual bool ShowIfReady(const std::string& source, const std::string& adTag = "") = 0;
    virtual void LoadAndShow(const std::string& source, const std::string& adTag = "") = 0;
    virtual bool IsLoaded(const std::string& adTag = "") const = 0;

    Signal<bool> OnPopupLoadedChangeSignal;
    Signal<> OnPopupClosedSignal;
};

class IBannerAds
{
public:
    virtual ~IBannerAds() = default;
    virtual bool ShowIfReady(BannerPosition position, BannerSize size) = 0;
    virtual void Hide(BannerPosition position) = 0;
    virtual bool IsLoaded(BannerPosition position, BannerSize size) const = 0;
    virtual void Preload(BannerPosition position, BannerSize size) = 0;
    virtual void DestroyBanner() = 0;
    virtual bool IsSetToVisible() const = 0; // requested, and not hidden since

    Signal<bool> OnSetToVisibleChangeSignal;
};

// What an offer wall credited.
struct OfferWallCurrencyUpdate
{
    std::string CurrencyID;
    int64_t Change = 0;
    int64_t Total = 0;
};

using OfferWallCurrencyUpdates = std::vector<OfferWallCurrencyUpdate>;
using OfferWallCurrencyPromise = Promise<OfferWallCurrencyUpdates>;

class IOfferWallAds : public IAd
{
public:
    virtual const std::string& CurrentPlacementID() const = 0;
    virtual bool IsLoaded() const = 0;
    virtual bool ShowIfReady(const std::string& placementID) = 0;
    virtual Ref<OfferWallCurrencyPromise> GetCurrencyUpdate() = 0;

    Signal<bool> OnLoadedChangeSignal;
    Signal<bool> OnVisibleChangeSignal;
    // With the custom wallet id.
    Signal<OfferWallCurrencyUpdates, std::string> OnOfferWallCurrencyChangeSignal;
};

// For a format that wants to know when the ads service has shown an ad of its kind, from any network.
class IOnAdShownListener
{
public:
    virtual ~IOnAdShownListener() = default;
    virtual void OnAdShown(const std::string& placementID) = 0;
};

} // namespace velk
