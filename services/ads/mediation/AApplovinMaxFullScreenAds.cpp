#include "services/ads/mediation/AApplovinMaxFullScreenAds.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Time.h"
#include "engine/services/Device.h"
#include "services/ads/mediation/ApplovinMaxAdInfo.h"

namespace velk
{
namespace
{

constexpr int MaxRetryExponent = 6;         // 2^6 seconds
constexpr float DisplayTimeout = 10;        // seconds during which the game runs
constexpr float MaxPlayFrameSeconds = 0.1f; // seconds; a longer frame is a pause, for instance behind an ad

} // namespace

void AApplovinMaxFullScreenAds::Describe(TypeBuilder<Self>& type)
{
    type.Base<Component>()
        .Field("initDelay", &Self::_InitDelay)
        .Field("autoLoad", &Self::_AutoLoad)
        .Field("tryLoadOnFailedShowRequest", &Self::_TryLoadOnFailedShowRequest);
}

IAdNetwork::FullScreenSignals& AApplovinMaxFullScreenAds::Network() const
{
    return Device<IAdNetwork>().On(_format);
}

// ---- Start and end ------------------------------------------------------------------------------

void AApplovinMaxFullScreenAds::Initialize()
{
    if (_InitDelay > 0)
        Start(InitializeAfterDelay());
    else
        InitializeNow();
}

Routine AApplovinMaxFullScreenAds::InitializeAfterDelay()
{
    co_await Seconds(_InitDelay);
    InitializeNow();
}

void AApplovinMaxFullScreenAds::InitializeNow()
{
    _unitId = GlobalData::Get<ApplovinMaxGlobalData>()->CurrentPlatformUnitIDs().*_unit;
    IAdNetwork::FullScreenSignals& network = Network();
    network.Loaded.Add({this, &Self::OnNetworkLoaded});
    network.LoadFailed.Add({this, &Self::OnNetworkLoadFailed});
    network.Displayed.Add({this, &Self::OnNetworkDisplayed});
    network.DisplayFailed.Add({this, &Self::OnNetworkDisplayFailed});
    network.Hidden.Add({this, &Self::OnNetworkHidden});
    network.RevenuePaid.Add({this, &Self::OnNetworkRevenuePaid});
    network.RewardReceived.Add({this, &Self::OnNetworkReward});
    _initialized = true;
    AutoLoad();
}

// ---- Loading and showing ------------------------------------------------------------------------

bool AApplovinMaxFullScreenAds::HasLoadedAd() const
{
    return _initialized && Device<IAdNetwork>().IsReady(_format, _unitId);
}

void AApplovinMaxFullScreenAds::LoadAd()
{
    if (!_initialized || IsLoading() || HasLoadedAd() || _isVisible)
        return;
    _delayedAutoLoadRoutine.Stop();
    _loadingAd = true;
    Device<IAdNetwork>().Load(_format, _unitId);
}

void AApplovinMaxFullScreenAds::AutoLoad()
{
    if (_AutoLoad)
        LoadAd();
}

void AApplovinMaxFullScreenAds::ShowAd()
{
    _hasClosed = false;
    _hasRewarded = false;
    Device<IAdNetwork>().Show(_format, _unitId);
    if (IsActiveAndEnabled())
        _displayTimeoutRoutine = Start(GiveUpUnlessDisplayed());
}

// Otherwise no other ad could ever be shown, and the game would wait for this one to end.
Routine AApplovinMaxFullScreenAds::GiveUpUnlessDisplayed()
{
    for (float waited = 0; waited < DisplayTimeout;
         waited += std::min(Time::UnscaledDeltaTime(), MaxPlayFrameSeconds))
        co_await NextFrame();
    _displayTimeoutRoutine = {}; // or the answer would stop this routine
    OnNetworkDisplayFailed(_unitId, "No answer", {});
}

void AApplovinMaxFullScreenAds::SetVisible(bool visible)
{
    _isVisible = visible;
    NotifyVisible(visible);
}

Routine AApplovinMaxFullScreenAds::RetryAfter(float seconds)
{
    co_await Seconds(seconds);
    _delayedAutoLoadRoutine = {}; // loading stops a pending retry, but this one must continue
    LoadAd();
}

// ---- Reports from the network -------------------------------------------------------------------

void AApplovinMaxFullScreenAds::OnNetworkLoaded()
{
    _loadingAd = false;
    NotifyLoaded(HasLoadedAd());
    _retryAttempt = 0;
}

void AApplovinMaxFullScreenAds::OnNetworkLoadFailed()
{
    _loadingAd = false;
    ++_retryAttempt;
    if (_TryLoadOnFailedShowRequest)
        _delayedAutoLoadRoutine =
            Start(RetryAfter(std::exp2(float(std::min(MaxRetryExponent, _retryAttempt)))));
}

void AApplovinMaxFullScreenAds::OnNetworkDisplayed()
{
    _displayTimeoutRoutine.Stop();
    if (!_hasClosed) // otherwise the report is late, and nothing would end the ad again
        SetVisible(true);
}

void AApplovinMaxFullScreenAds::OnNetworkDisplayFailed(const std::string&, const std::string&,
                                                       const AdRecord& ad)
{
    _displayTimeoutRoutine.Stop();
    OnDisplayFailed(std::make_shared<ApplovinMaxAdInfo>(ad));
    AutoLoad();
}

void AApplovinMaxFullScreenAds::OnNetworkHidden()
{
    _displayTimeoutRoutine.Stop();
    _hasClosed = true;
    OnHidden();
    NotifyLoaded(HasLoadedAd());
    AutoLoad();
}

void AApplovinMaxFullScreenAds::OnNetworkRevenuePaid(const std::string&, const AdRecord& ad)
{
    OnRevenuePayedSignal.Dispatch(std::make_shared<ApplovinMaxAdInfo>(ad));
}

void AApplovinMaxFullScreenAds::OnNetworkReward()
{
    if (!std::exchange(_hasRewarded, true)) // a repeated report would count as another video
        OnRewardReceived();
}

} // namespace velk
