#include "game/meta/crosspromo/CrossPromoAds.h"

#include "engine/base/Errors.h"
#include "game/model/save/SaveData.h"

namespace game
{

Saved<int>& CrossPromoPopupAds::CurrentCooldown() const
{
    return SaveData::AppData()->CrossPromoCooldownPopup;
}

void CrossPromoPopupAds::LoadAndShow(const std::string&, const std::string&)
{
    throw NotImplemented("our own ads are prepared beforehand");
}

Saved<int>& CrossPromoInterstitialAds::CurrentCooldown() const
{
    return SaveData::AppData()->CrossPromoCooldownInterstitial;
}

bool CrossPromoInterstitialAds::ShowIfReady(const std::string&)
{
    const bool isShown = TryShow("_interstitial");
    if (!isShown)
        OnFailedToDisplaySignal.Dispatch(nullptr);
    return isShown;
}

void CrossPromoInterstitialAds::LoadAndShow(const std::string&)
{
    throw NotImplemented("our own ads are prepared beforehand");
}

} // namespace game
