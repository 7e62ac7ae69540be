#include "services/ads/mediation/ApplovinMaxAdverts.h"

#include "engine/services/Device.h"
#include "engine/services/IAdNetwork.h"
#include "engine/services/LocalAnswers.h"
#include "framework/core/AGame.h"
#include "services/IDromUserIDProvider.h"
#include "services/ads/mediation/ApplovinMaxAppOpenAds.h"
#include "services/ads/mediation/ApplovinMaxBannerAds.h"
#include "services/ads/mediation/ApplovinMaxInterstitialAds.h"
#include "services/ads/mediation/ApplovinMaxRewardedAds.h"

namespace velk
{

void ApplovinMaxAdverts::Describe(TypeBuilder<ApplovinMaxAdverts>& type)
{
    type.Base<AAdverts>()
        .Implements<IHasLoadingRoutine>()
        .Field("sdkKey", &ApplovinMaxAdverts::_SDKKey)
        .Field("initializeOnStart", &ApplovinMaxAdverts::_InitializeOnStart);
}

std::string ApplovinMaxAdverts::SDKKey() const
{
    return _SDKKey.empty() ? LocalSettings::Of("ads")["key"].Or(std::string()) : _SDKKey;
}

// ---- Starting the network -----------------------------------------------------------------------

void ApplovinMaxAdverts::OnStart()
{
    AAdverts::OnStart();
    if (_InitializeOnStart)
        Start(InitializeWhenPlayerIsKnown());
}

Routine ApplovinMaxAdverts::InitializeWhenPlayerIsKnown()
{
    co_await WaitForService<IDromUserIDProvider>();
    Initialize();
}

void ApplovinMaxAdverts::Initialize()
{
    const std::string userId = AGame::Service<IDromUserIDProvider>()->GetDromUserID();
    if (std::exchange(_isStarted, true))
        return;
    IAdNetwork& network = Device<IAdNetwork>();
    network.OnStarted.Add({this, &ApplovinMaxAdverts::OnNetworkStarted});
    network.Start(SDKKey(), userId);
}

void ApplovinMaxAdverts::OnNetworkStarted()
{
    InitializeFormat<ApplovinMaxAppOpenAds>(_appOpen);
    InitializeFormat<ApplovinMaxBannerAds>(_banner);
    InitializeFormat<ApplovinMaxInterstitialAds>(_interstitial);
    InitializeFormat<ApplovinMaxRewardedInterstitialAds>(_rewardedInterstitial);
    InitializeFormat<ApplovinMaxRewardedVideoAds>(_rewardedVideo);
    SetInitialized();
    OnInitialized();
}

template <class Implementation, class T>
void ApplovinMaxAdverts::InitializeFormat(const Format<T>& format)
{
    if (auto* ads = dynamic_cast<Implementation*>(format.Ads.Get()))
        ads->Initialize();
}

Routine ApplovinMaxAdverts::LoadingRoutine()
{
    bool wasInitialized;
    do
    {
        wasInitialized = IsInitialized();
        co_await NextFrame();
    } while (!wasInitialized);
}

// ---- Passed on to the network -------------------------------------------------------------------

bool ApplovinMaxAdverts::IsVideoMuted() const
{
    return Device<IAdNetwork>().IsMuted();
}

void ApplovinMaxAdverts::SetVideoMuted(bool muted)
{
    Device<IAdNetwork>().SetMuted(muted);
}

void ApplovinMaxAdverts::SetConsent(bool given)
{
    Device<IAdNetwork>().SetConsent(given);
}

void ApplovinMaxAdverts::ShowCmpFlow()
{
    Device<IAdNetwork>().ShowConsentFlow([](const std::string&) {});
}

void ApplovinMaxAdverts::SetCreativeDebuggerEnabled(bool enabled)
{
    Device<IAdNetwork>().SetCreativeDebuggerEnabled(enabled);
}

void ApplovinMaxAdverts::ShowMediationDebugger()
{
    Device<IAdNetwork>().ShowMediationDebugger();
}

void ApplovinMaxAdverts::ShowCreativeDebugger()
{
    Device<IAdNetwork>().ShowCreativeDebugger();
}

} // namespace velk
