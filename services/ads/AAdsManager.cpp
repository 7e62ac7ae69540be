#include "services/ads/AAdsManager.h"

namespace velk
{

void AAdsManager::Describe(TypeBuilder<AAdsManager>& type)
{
    type.Base<AServiceManager<IAds>>().Implements<IAds>();
}

AAdsManager::AAdsManager() : _self(std::make_shared<IAds*>(this)) {}

void AAdsManager::OnDestroy()
{
    AServiceManager<IAds>::OnDestroy();
    *_self = nullptr;
}

template <class... Args>
void AAdsManager::DispatchLater(Signal<Args...> IAds::*signal, std::type_identity_t<Args>... args)
{
    AGame::CallOnMainThread([self = _self, signal, ... args = std::move(args)] {
        if (IAds* ads = *self)
            (ads->*signal).Dispatch(args...);
    });
}

void AAdsManager::OnRewardedVideoAvailabilityChange(bool loaded)
{
    DispatchLater(&IAds::OnRewardedVideoAvailabilityChangeSignal, loaded);
}

void AAdsManager::OnRewardedVideoCompleted(const std::string& locationId)
{
    DispatchLater(&IAds::OnRewardedVideoCompletedSignal, locationId);
}

void AAdsManager::OnRewardedVideoVisibleChange(const std::string& locationId, bool visible)
{
    DispatchLater(&IAds::OnRewardedVideoVisibleChangeSignal, locationId, visible);
}

void AAdsManager::OnRewardedVideoFailedToDisplay(const std::string& locationId, AdInfoRef info)
{
    DispatchLater(&IAds::OnRewardedVideoFailedToDisplaySignal, locationId, std::move(info));
}

void AAdsManager::OnRewardedInterstitialAvailabilityChange(bool loaded)
{
    DispatchLater(&IAds::OnRewardedInterstitialAvailabilityChangeSignal, loaded);
}

void AAdsManager::OnRewardedInterstitialCompleted(const std::string& locationId)
{
    DispatchLater(&IAds::OnRewardedInterstitialCompletedSignal, locationId);
}

void AAdsManager::OnRewardedInterstitialVisibleChange(const std::string& locationId, bool visible)
{
    DispatchLater(&IAds::OnRewardedInterstitialVisibleChangeSignal, locationId, visible);
}

void AAdsManager::OnRewardedInterstitialFailedToDisplay(const std::string& locationId, AdInfoRef info)
{
    DispatchLater(&IAds::OnRewardedInterstitialFailedToDisplaySignal, locationId, std::move(info));
}

void AAdsManager::OnInterstitialLoaded(bool loaded)
{
    DispatchLater(&IAds::OnInterstitialLoadedSignal, loaded);
}

void AAdsManager::OnInterstitialVisibleChange(bool visible)
{
    DispatchLater(&IAds::OnInterstitialVisibleChangeSignal, visible);
}

void AAdsManager::OnInterstitialFailedToDisplay(AdInfoRef info)
{
    DispatchLater(&IAds::OnInterstitialFailedToDisplaySignal, std::move(info));
}

void AAdsManager::OnAppOpenLoaded(bool loaded)
{
    DispatchLater(&IAds::OnAppOpenLoadedSignal, loaded);
}

void AAdsManager::OnAppOpenVisibleChange(bool visible)
{
    DispatchLater(&IAds::OnAppOpenVisibleChangeSignal, visible);
}

void AAdsManager::OnAppOpenFailedToDisplay(AdInfoRef info)
{
    DispatchLater(&IAds::OnAppOpenFailedToDisplaySignal, std::move(info));
}

void AAdsManager::OnPopupLoaded(bool loaded)
{
    DispatchLater(&IAds::OnPopupLoadedSignal, loaded);
}

void AAdsManager::OnPopupClosed()
{
    DispatchLater(&IAds::OnPopupClosedSignal);
}

void AAdsManager::OnOfferWallLoadedChange(bool loaded)
{
    DispatchLater(&IAds::OnOfferWallLoadedChangeSignal, loaded);
}

void AAdsManager::OnOfferWallVisibleChange(bool visible)
{
    DispatchLater(&IAds::OnOfferWallVisibleChangeSignal, visible);
}

void AAdsManager::OnOfferWallCurrencyChange(OfferWallCurrencyUpdates updates, const std::string& walletId)
{
    DispatchLater(&IAds::OnOfferWallCurrencyChangeSignal, std::move(updates), walletId);
}

} // namespace velk
