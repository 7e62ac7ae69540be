#include "services/ads/mediation/ApplovinMaxBannerAds.h"

#include "engine/services/Device.h"
#include "services/ads/mediation/ApplovinMaxGlobalData.h"

namespace velk
{
namespace
{

constexpr int FIRST_LOAD_HIDE_DELAY_FRAMES = 5;

// The network supports only two positions.
AdBannerPosition ToNetwork(BannerPosition position)
{
    if (position < BannerPosition::None || position > BannerPosition::Center)
        throw ArgumentOutOfRange("bannerPosition", std::to_string(int(position)));
    return position == BannerPosition::Top ? AdBannerPosition::TopCenter : AdBannerPosition::BottomCenter;
}

IAdNetwork& Network()
{
    return Device<IAdNetwork>();
}

} // namespace

void ApplovinMaxBannerAds::Describe(TypeBuilder<Self>& type)
{
    type.Base<Component>()
        .Implements<IBannerAds>()
        .Field("adaptive", &Self::_AdaptiveBanners)
        .Field("autoRefresh", &Self::_AutoRefresh)
        .Field("position", &Self::_DefaultBannerPosition)
        .Field("background", &Self::_BackgroundColor);
}

void ApplovinMaxBannerAds::Initialize()
{
    _unitId = GlobalData::Get<ApplovinMaxGlobalData>()->CurrentPlatformUnitIDs()._BannerAds;
    Network().OnBanner.Loaded.Add({this, &Self::OnLoaded});
    Network().OnBanner.LoadFailed.Add({this, &Self::OnLoadFailed});
    Network().OnBanner.Clicked.Add({this, &Self::HideUnlessRequested});
    _initialized = true;

    _currentInternalPosition = ToNetwork(_DefaultBannerPosition);
    Network().CreateBanner(_unitId, _currentInternalPosition);
    if (!_AdaptiveBanners)
        Network().SetBannerParameter(_unitId, "adaptive_banner", "false");
    if (!_AutoRefresh)
        SetAutoRefresh(false);
    Network().SetBannerBackground(_unitId, _BackgroundColor);
}

void ApplovinMaxBannerAds::SetAutoRefresh(bool on)
{
    Network().SetBannerAutoRefresh(_unitId, on);
}

float ApplovinMaxBannerAds::GetBannerHeight() const
{
    return Network().AdaptiveBannerHeight(-1);
}

void ApplovinMaxBannerAds::Preload(BannerPosition position, BannerSize)
{
    if (!_initialized)
        return;
    if (const AdBannerPosition newPosition = ToNetwork(position); newPosition != _currentInternalPosition)
    {
        Network().MoveBanner(_unitId, newPosition);
        _currentInternalPosition = newPosition;
    }
    Load();
}

void ApplovinMaxBannerAds::Load()
{
    if (_isLoading || _isLoaded)
        return;
    _isLoading = true;
    SetAutoRefresh(false);
    Network().LoadBanner(_unitId);
}

// ---- Shown and hidden ---------------------------------------------------------------------------

void ApplovinMaxBannerAds::SetToVisible(bool visible)
{
    if (std::exchange(_isSetToVisible, visible) != visible)
        OnSetToVisibleChangeSignal.Dispatch(visible);
}

bool ApplovinMaxBannerAds::ShowIfReady(BannerPosition, BannerSize)
{
    if (_isSetToVisible)
        return true;
    SetToVisible(true);
    if (_isLoaded)
        Network().ShowBanner(_unitId);
    return true;
}

void ApplovinMaxBannerAds::Hide(BannerPosition)
{
    SetToVisible(false);
    if (_isLoaded)
        Network().HideBanner(_unitId);
}

void ApplovinMaxBannerAds::DestroyBanner()
{
    if (_isLoaded)
        Network().DestroyBanner(_unitId);
    SetToVisible(false);
    _isLoaded = false;
}

// ---- Reports from the network -------------------------------------------------------------------

void ApplovinMaxBannerAds::OnLoaded()
{
    _isLoading = false;
    _isLoaded = true;
    HideUnlessRequested();
    Start(HideAgain());
}

void ApplovinMaxBannerAds::OnLoadFailed()
{
    _isLoading = false;
    _isLoaded = false;
}

void ApplovinMaxBannerAds::HideUnlessRequested()
{
    if (!_isSetToVisible)
        Network().HideBanner(_unitId);
}

// The first time, the network may show the banner a little later.
Routine ApplovinMaxBannerAds::HideAgain()
{
    for (int frame = 0; frame < FIRST_LOAD_HIDE_DELAY_FRAMES; ++frame)
        co_await NextFrame();
    HideUnlessRequested();
}

} // namespace velk
