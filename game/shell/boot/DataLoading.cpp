#include "game/shell/boot/DataLoading.h"

#include "engine/base/Guid.h"
#include "engine/base/Log.h"
#include "engine/core/Time.h"
#include "framework/core/helpers/StringHelper.h"
#include "framework/core/versions/GameVersion.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/model/save/SaveData.h"
#include "game/shell/boot/MergerGame.h"
#include "services/ads/IAds.h"

namespace game
{
namespace
{

// Shares of the loading bar.
constexpr float RecordShare = 0.6f;
constexpr float RemoteShare = 0.2f;
constexpr float AdsShare = 0.2f;

constexpr double AdsTimeout = 10; // seconds of real time; then the game starts without them

bool IsFetching()
{
    return RemoteConfigFetcher::CurrentState() == FetchState::Fetching;
}

bool AreAdsInitialized()
{
    Ref<IAds> ads = AGame::Service<IAds>();
    return ads && ads->IsInitialized();
}

// The first start, and the first one of a new version, mustn't use outdated values.
void FetchRemoteValues()
{
    Ref<AppDataSO> player = SaveData::AppData();
    Ref<GameVersion> version = MergerGame::Version();
    const bool isKnownVersion =
        player->AppOpenCount != 0 && version && player->HasPlayedVersion(version->Version);
    RemoteConfigFetcher::Fetch(isKnownVersion ? std::nullopt : std::optional(TimeSpan()));
}

} // namespace

void TriggerGlobalDataLoad::OnStart()
{
    Component::OnStart();
    SaveData::LoadAsync();
    SaveData::DoWhenLoaded(&FetchRemoteValues);
}

Routine WaitForDataToLoad::LoadingRoutine()
{
    co_await Until(&SaveData::IsLoaded);
    const double start = Time::RealtimeSinceStartup(); // the ads start while the remote values are fetched
    co_await While(&IsFetching);
    co_await Until(
        [start] { return AreAdsInitialized() || Time::RealtimeSinceStartup() > start + AdsTimeout; });
    if (!AreAdsInitialized())
        log::Warning("[WaitForDataToLoad] The ads didn't start within {} s; playing without them",
                     AdsTimeout);
    _hasEnded = true;
}

float WaitForDataToLoad::GetLoadingProgress() const
{
    if (_hasEnded)
        return 1;
    if (SaveData::IsLoaded() && !IsFetching() && AreAdsInitialized())
        return 1;
    return RecordShare * SaveData::LoadingProgress() + (IsFetching() ? 0 : RemoteShare) +
           (AreAdsInitialized() ? AdsShare : 0);
}

Routine OfflineDromUserIDProvider::LoadingRoutineInternal()
{
    co_await Until(&SaveData::IsLoaded);
}

float OfflineDromUserIDProvider::GetLoadingProgress() const
{
    return SaveData::LoadingProgress();
}

std::string OfflineDromUserIDProvider::GetDromUserID()
{
    Ref<AppDataSO> player = SaveData::AppData();
    if (StringHelper::IsBlank(player->DromUserID.Get()))
        player->DromUserID = Guid::New().ToText();
    return player->DromUserID;
}

} // namespace game
