#include "game/shell/ads/MergerAdsManager.h"

#include "engine/sound/Audio.h"
#include "game/model/save/SaveData.h"
#include "services/ads/VideoButton.h"
#include "services/ads/mediation/ApplovinMaxAdverts.h"

namespace game
{

void MergerAdsManager::Describe(TypeBuilder<MergerAdsManager>& type)
{
    type.Base<SingleAdsManager>()
        .Field("bannerPosition", &MergerAdsManager::BannerPosition)
        .Field("bannerSize", &MergerAdsManager::BannerSize);
}

void MergerAdsManager::OnStart()
{
    SingleAdsManager::OnStart();
    if (dynamic_cast<ApplovinMaxAdverts*>(_Adverts.Get()))
        Start(PreloadOnceInitialized());
    else
        SaveData::DoWhenLoaded({this, &MergerAdsManager::Preload}, CallOrderPriority::Early);
}

Routine MergerAdsManager::PreloadOnceInitialized()
{
    co_await Until([this] { return _Adverts->IsInitialized(); });
    Preload();
}

void MergerAdsManager::MuteSoundsAndMusic()
{
    Audio::Device().MuteEffects(true);
    Audio::Device().MuteMusic(true);
}

void MergerAdsManager::UnmuteSoundsAndMusic()
{
    Ref<AppDataSO> player = SaveData::AppData();
    Audio::Device().MuteEffects(!player->SoundsEnabled);
    Audio::Device().MuteMusic(!player->MusicEnabled);
}

bool MergerAdsManager::ShowLiveInterstitialIfReady(const std::string& placementID)
{
    return !velk::VideoButton::IsAnyVideoRunning() &&
           SingleAdsManager::ShowLiveInterstitialIfReady(placementID);
}

bool MergerAdsManager::ShowLiveRewardedVideoIfReady(const std::string& placementID)
{
    return !IsInterstitialVisible() && SingleAdsManager::ShowLiveRewardedVideoIfReady(placementID);
}

} // namespace game
