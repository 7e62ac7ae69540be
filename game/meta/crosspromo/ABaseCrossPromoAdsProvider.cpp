#include "game/meta/crosspromo/ABaseCrossPromoAdsProvider.h"

#include "engine/base/Random.h"
#include "engine/services/Device.h"
#include "engine/services/INetwork.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/view/window/WindowManager.h"
#include "game/meta/crosspromo/CrossPromotionManager.h"
#include "game/meta/crosspromo/InjectedCrossPromoContext.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/windows/Interruptions.h"
#include "game/shell/windows/WindowID.h"

namespace game
{

void ABaseCrossPromoAdsProvider::Describe(TypeBuilder<ABaseCrossPromoAdsProvider>& type)
{
    using Self = ABaseCrossPromoAdsProvider;
    type.Base<Component>()
        .Implements<IOnAdShownListener>()
        .Field("chance", &Self::_chanceToShow)
        .Field("adsBetween", &Self::_numAdsCooldown)
        .Field("remoteChance", &Self::_remoteConfigParamChance)
        .Field("remoteAdsBetween", &Self::_remoteConfigParamCooldownAds);
}

void ABaseCrossPromoAdsProvider::OnStart()
{
    Component::OnStart();
    Start(ConnectToManager());
}

Routine ABaseCrossPromoAdsProvider::ConnectToManager()
{
    while (!AGame::Service<CrossPromotionManager>())
        co_await NextFrame();
    RemoteConfigFetcher::GetValueInto(_remoteConfigParamChance, this,
                                      &ABaseCrossPromoAdsProvider::_chanceToShow);
    RemoteConfigFetcher::GetValueInto(_remoteConfigParamCooldownAds, this,
                                      &ABaseCrossPromoAdsProvider::_numAdsCooldown);
    if (AGame::Service<CrossPromotionManager>()->IsPreloadedCrossPromoReady())
        ReportLoaded();
    CrossPromotionManager::SignalOnPreloadReady().Add({this, &ABaseCrossPromoAdsProvider::ReportLoaded});
}

void ABaseCrossPromoAdsProvider::OnAdShown(const std::string&)
{
    CurrentCooldown() = CurrentCooldown() + 1;
}

// Without a connection, pictures may be missing, and the store is out of reach.
bool ABaseCrossPromoAdsProvider::IsGoodMoment()
{
    return Device<INetwork>().IsReachable() && Interruptions::IsCooldownOver();
}

bool ABaseCrossPromoAdsProvider::IsReady() const
{
    const Ref<CrossPromotionManager> manager = AGame::Service<CrossPromotionManager>();
    return random::Range(0.f, 1.f) <= _chanceToShow && manager && manager->IsPreloadedCrossPromoReady() &&
           CurrentCooldown() >= _numAdsCooldown && IsGoodMoment();
}

bool ABaseCrossPromoAdsProvider::TryShow(const std::string& source)
{
    const Ref<CrossPromotionManager> manager = AGame::Service<CrossPromotionManager>();
    const Ref<InjectedAdCrossPromotionResourcePackage> package =
        manager && IsGoodMoment() ? manager->GetCrossPromotionResourcePackage() : nullptr;
    if (!package)
        return false;
    // Behind a login page, for instance, the network is reachable, but no picture arrives.
    if (!package->IsPreloaded())
    {
        manager->StartScreenshotsPreload();
        return false;
    }
    if (!MergerGame::WindowMgr()->OpenWindowOnRoot(WindowID::InjectedCrossPromo,
                                                   InjectedCrossPromoContext{package, source, true, true},
                                                   {this, &ABaseCrossPromoAdsProvider::OnWindowClosed}))
        return false;
    Interruptions::StartCooldown();
    _isVisible = true;
    DispatchVisibleSignal(true);
    CurrentCooldown() = -1; // the ads service will count this ad, too
    return true;
}

void ABaseCrossPromoAdsProvider::OnWindowClosed()
{
    _isVisible = false;
    Interruptions::StartCooldown();
    DispatchVisibleSignal(false);
    DispatchResultSignal();
    // The manager is null while the game quits.
    if (const Ref<CrossPromotionManager> manager = AGame::Service<CrossPromotionManager>())
        manager->StartScreenshotsPreload();
}

} // namespace game
