#include "services/ads/mediation/ApplovinMaxInterstitialAds.h"

namespace velk
{

void ApplovinMaxInterstitialAds::Describe(TypeBuilder<ApplovinMaxInterstitialAds>& type)
{
    type.Base<AApplovinMaxFullScreenAds>().Implements<IInterstitialAds>().Field(
        "reloadProtection", &ApplovinMaxInterstitialAds::_ReloadProtection);
}

bool ApplovinMaxInterstitialAds::ShowIfReady(const std::string&)
{
    if (HasLoadedAd())
    {
        ShowAd();
        SetVisible(true);
        return true;
    }
    if (_TryLoadOnFailedShowRequest)
        AutoLoad();
    return false;
}

void ApplovinMaxInterstitialAds::OnDisplayFailed(AdInfoRef info)
{
    SetVisible(false);
    OnFailedToDisplaySignal.Dispatch(std::move(info));
}

} // namespace velk
