#pragma once

#include "game/meta/crosspromo/CrossPromotionResources.h"
#include "game/model/save/AppDataSO.h"
#include "services/ads/AdFormats.h"

namespace game
{

class CrossPromotionManager;

// Shows our other games in place of an ad: the ads service asks it like any ad network. After each of our
// ads, a number of others must be shown first.
class ABaseCrossPromoAdsProvider : public Component, public IOnAdShownListener
{
public:
    static void Describe(TypeBuilder<ABaseCrossPromoAdsProvider>& type);

    void OnAdShown(const std::string& placementID) override;
    void OnStart() override;

protected:
    // The number of ads of this format shown since our last one, saved in the player's record.
    virtual Saved<int>& CurrentCooldown() const = 0;
    virtual void DispatchVisibleSignal(bool /*isVisible*/) {}
    virtual void DispatchLoadedSignal(bool isReady) = 0;
    virtual void DispatchResultSignal() = 0; // the ad was closed

    bool IsReady() const; // partly random, so each call may answer differently
    bool TryShow(const std::string& source);
    bool IsShown() const { return _isVisible; }

private:
    static bool IsGoodMoment();
    Routine ConnectToManager();
    void ReportLoaded() { DispatchLoadedSignal(true); }
    void OnWindowClosed();

    float _chanceToShow = 1;
    int _numAdsCooldown = 3;
    std::string _remoteConfigParamChance = "cross_promo_rewarded_chance";
    std::string _remoteConfigParamCooldownAds = "cross_promo_cooldown_num_ads";
    bool _isVisible = false;
};

} // namespace game
