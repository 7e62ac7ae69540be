#pragma once

#include "engine/core/Component.h"
#include "engine/services/IAdNetwork.h"
#include "services/ads/AdInfo.h"
#include "services/ads/mediation/ApplovinMaxGlobalData.h"

namespace velk
{

// What all full-screen formats have in common: one ad is kept loaded. A load that failed is tried again after
// 2, 4, 8 ... at most 64 seconds. An ad that was asked for and never appears counts as broken.
class AApplovinMaxFullScreenAds : public Component
{
public:
    static void Describe(TypeBuilder<AApplovinMaxFullScreenAds>& type);

    Signal<AdInfoRef> OnRevenuePayedSignal;

    const std::string& ADUnitId() const { return _unitId; }
    // Called by the bundle once the network has started. Until then nothing is asked of it.
    void Initialize();

protected:
    using UnitOfFormat = std::string ApplovinMaxPlatformUnitIDs::*;
    AApplovinMaxFullScreenAds(engine::AdFormat format, UnitOfFormat unit) : _format(format), _unit(unit) {}

    bool HasLoadedAd() const;
    bool IsAdVisible() const { return _isVisible; }
    void LoadAd(); // unless there is one, one is on the way, or one is on the screen
    void ShowAd();
    void AutoLoad(); // where content wants it

    // Stores it and tells, changed or not.
    void SetVisible(bool visible);
    void SetVisibleSilently(bool visible) { _isVisible = visible; }

    // ---- Told by each format in its own way ---------------------------------------------------------
    virtual void TellLoaded(bool loaded) = 0;
    virtual void TellVisible(bool visible) = 0;
    virtual void OnDisplayFailed(AdInfoRef info) = 0;
    virtual void OnHidden() { SetVisible(false); }
    virtual void OnRewardReceived() {}

    bool _TryLoadOnFailedShowRequest = true;
    bool _ReloadProtection = true; // no second load while one is on the way

private:
    using Self = AApplovinMaxFullScreenAds;

    IAdNetwork::FullScreenSignals& Network() const;
    Routine InitializeLater();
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
    int _retryAttempt = 0;
    RoutineHandle _delayedAutoLoadRoutine;
    RoutineHandle _awaitedDisplay;
};

} // namespace velk
