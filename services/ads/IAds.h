#pragma once

#include "framework/core/AServiceManager.h"

namespace velk
{

// The ads service, as far as the game's start asks it.
class IAds
{
public:
    virtual ~IAds() = default;
    virtual bool IsInitialized() const = 0;
    virtual bool IsRewardedVideoTurnedOff() const = 0;
    virtual bool IsRewardedVideoReady() const = 0;
};

// Has nothing to show, and says so at once.
class InertAds : public AServiceManager<IAds>, public IAds
{
public:
    static void Describe(TypeBuilder<InertAds>& type) { type.Base<ABaseServiceManager<IAds>>(); }
    bool IsInitialized() const override { return true; }
    bool IsRewardedVideoTurnedOff() const override { return true; }
    bool IsRewardedVideoReady() const override { return false; }
};

} // namespace velk
