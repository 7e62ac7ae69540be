#include "services/ads/mediation/ApplovinMaxAppOpenAds.h"

namespace velk
{

void ApplovinMaxAppOpenAds::Describe(TypeBuilder<ApplovinMaxAppOpenAds>& type)
{
    type.Base<AApplovinMaxFullScreenAds>().Implements<IAppOpenAds>().Field(
        "reloadProtection", &ApplovinMaxAppOpenAds::_ReloadProtection);
}

// Visibility is reported only once, when the network has displayed the ad.
bool ApplovinMaxAppOpenAds::ShowIfReady(const std::string&)
{
    if (!HasLoadedAd())
    {
        AutoLoad();
        return false;
    }
    ShowAd();
    SetVisibleSilently(true);
    return true;
}

void ApplovinMaxAppOpenAds::OnDisplayFailed(AdInfoRef info)
{
    SetVisibleSilently(false);
    OnFailedToDisplaySignal.Dispatch(std::move(info));
}

} // namespace velk
