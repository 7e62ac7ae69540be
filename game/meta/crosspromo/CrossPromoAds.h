#pragma once

#include "game/meta/crosspromo/ABaseCrossPromoAdsProvider.h"
#include "services/ads/AAdverts.h"

namespace game
{

// The ads for our own games. The two formats are components next to it.
class CrossPromoAds : public AAdverts
{
};

class CrossPromoPopupAds : public ABaseCrossPromoAdsProvider, public IPopupAds
{
public:
    static void Describe(TypeBuilder<CrossPromoPopupAds>& type)
    {
        type.Base<ABaseCrossPromoAdsProvider>().Implements<IPopupAds>();
    }

    void Load(const std::string& = "") override {} // the manager prepares them
    bool IsLoaded(const std::string& = "") const override { return IsReady(); }
    bool ShowIfReady(const std::string& source, const std::string& = "") override { return TryShow(source); }
    void LoadAndShow(const std::string&, const std::string& = "") override;

protected:
    Saved<int>& CurrentCooldown() const override;
    void DispatchLoadedSignal(bool isReady) override { OnPopupLoadedChangeSignal.Dispatch(isReady); }
    void DispatchResultSignal() override { OnPopupClosedSignal.Dispatch(); }
};

class CrossPromoInterstitialAds : public ABaseCrossPromoAdsProvider, public IInterstitialAds
{
public:
    static void Describe(TypeBuilder<CrossPromoInterstitialAds>& type)
    {
        type.Base<ABaseCrossPromoAdsProvider>().Implements<IInterstitialAds>();
    }

    Signal<> OnInterstitialClosedSignal;

    bool IsVisible() const override { return IsShown(); }
    void Load(const std::string& = "") override {}
    bool IsLoaded(const std::string& = "") const override { return IsReady(); }
    bool ShowIfReady(const std::string& = "") override;
    void LoadAndShow(const std::string& = "") override;

protected:
    Saved<int>& CurrentCooldown() const override;
    void DispatchVisibleSignal(bool isVisible) override { OnVisibleChangeSignal.Dispatch(isVisible); }
    void DispatchLoadedSignal(bool isReady) override { OnLoadedChangeSignal.Dispatch(isReady); }
    void DispatchResultSignal() override { OnInterstitialClosedSignal.Dispatch(); }
};

} // namespace game
