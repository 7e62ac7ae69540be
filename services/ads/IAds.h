#pragma once

#include "engine/core/Signal.h"
#include "framework/core/AServiceManager.h"

namespace velk
{

// The ads service. Who shows an ad names the place it is shown for, and hears that name again in the signals.
class IAds
{
public:
    virtual ~IAds() = default;
    virtual bool IsInitialized() const = 0;

    virtual bool IsRewardedVideoTurnedOff() const { return false; } // for this player
    virtual bool IsRewardedVideoReady() const = 0;
    virtual bool IsRewardedVideoVisible() const = 0;
    // False: nothing was asked of any network.
    virtual bool ShowRewardedVideoIfReady(const std::string& locationId) = 0;
    void UpdateRewardedVideoAvailability()
    {
        OnRewardedVideoAvailabilityChangeSignal.Dispatch(IsRewardedVideoReady());
    }

    Signal<bool> OnRewardedVideoAvailabilityChangeSignal;
    Signal<std::string> OnRewardedVideoCompletedSignal;           // watched to the reward
    Signal<std::string, bool> OnRewardedVideoVisibleChangeSignal; // appeared or disappeared
};

} // namespace velk
