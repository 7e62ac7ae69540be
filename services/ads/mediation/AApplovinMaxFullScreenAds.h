#pragma once

#include "engine/core/Component.h"
#include "engine/services/IAdNetwork.h"
#include "services/ads/AdInfo.h"
#include "services/ads/mediation/ApplovinMaxGlobalData.h"

namespace velk
{

// What all full-screen formats have in common: one ad is kept loaded. A failed load is retried after 2, 4, 8
// ... up to 64 seconds. A requested ad that never appears counts as broken.
class AApplovinMaxFullScreenAds : public Component
{
public:
    static void Describe(TypeBuilder<AApplovinMaxFullScreenAds>& type);

    Signal<AdInfoRef> OnRevenuePayedSignal;

    const std::string& ADUnitId() const { return _unitId; }
    // Called by the bundle once the network has started. The network isn't used before that.
    void Initialize();

protected:
    using UnitOfFormat = std::string ApplovinMaxPlatformUnitIDs::*;
    AApplovinMaxFullScreenAds(engine::AdFormat format, UnitOfFormat unit) : _format(format), _unit(unit) {}

    bool HasLoadedAd() const;
    bool IsAdVisible() const { return _isVisible; }
    void LoadAd(); // unless an ad is loaded, loading or on the screen
    void ShowAd();
    void AutoLoad(); // if content enables it

    // Stores the value and reports it, changed or not.
    void SetVisible(bool visible);
    void SetVisibleSilently(bool visible) { _isVisible = visible; }

    // ---- Reported by each format in its own way -----------------------------------------------------
    virtual void NotifyLoaded(bool loaded) = 0;
    virtual void NotifyVisible(bool visible) = 0;
    virtual void OnDisplayFailed(AdInfoRef info) = 0;
    virtual void OnHidden() { SetVisible(false); }
    virtual void OnRewardReceived() {}

    bool _TryLoadOnFailedShowRequest = true;
    bool _ReloadProtection = true; // no second load while one is in progress

private:
    using Self = AApplovinMaxFullScreenAds;

    IAdNetwork::FullScreenSignals& Network() const;
    Routine InitializeAfterDelay();
    void InitializeNow();
    bool IsLoading() const { return _ReloadProtection && _loadingAd; }
    Routine RetryAfter(float seconds);
    Routine GiveUpUnlessDisplayed();

    void OnNetworkLoaded();
    void OnNetworkLoadFailed();
    void OnNetworkDisplayed();
    void OnNetworkDisplayFailed(const std::string& unit, const std::string& error, const AdRecord& ad);
    void OnNetworkHidden();
    void OnNetworkRevenuePaid(const std::string& unit, const AdRecord& ad);
    void OnNetworkReward();

    const engine::AdFormat _format;
    const UnitOfFormat _unit;
    std::string _unitId;
    float _InitDelay = 0; // seconds
    bool _AutoLoad = true;

    bool _initialized = false;
    bool _loadingAd = false;
    bool _isVisible = false;
    bool _hasClosed = false;   // the latest ad
    bool _hasRewarded = false; // the latest ad
    int _retryAttempt = 0;
    RoutineHandle _delayedAutoLoadRoutine;
    RoutineHandle _displayTimeoutRoutine;
};

} // namespace velk
