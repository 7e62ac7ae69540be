#include "game/shell/boot/MergerGameLoader.h"

#include "engine/core/RunStatic.h"
#include "engine/core/Time.h"
#include "engine/services/Device.h"
#include "engine/services/IAppHost.h"
#include "engine/services/INetwork.h"
#include "engine/sound/Audio.h"
#include "framework/core/versions/GameVersion.h"
#include "framework/view/screen/ScreenManager.h"
#include "framework/view/window/WindowManager.h"
#include "game/model/save/SaveData.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/mode/GameModeSaveData.h"
#include "game/shell/mode/Managers.h"
#include "game/shell/screen/ScreenIDs.h"
#include "services/ads/IAds.h"

namespace game
{
namespace
{

constexpr float RewardedVideoTimeout = 5; // seconds

// The loading bar's value after each step.
constexpr float ProgressAfterSettings = 0.2f;
constexpr float ProgressAfterGameMode = 0.5f;
constexpr float ProgressAfterRewardedVideo = 0.9f;

RunStatic<bool> IsFirstScreenOpen{false};

// Marks players from before played versions were recorded.
void CheckForLegacyUser()
{
    Ref<AppDataSO> player = SaveData::AppData();
    if (player->AppOpenCount > 0 && player->PlayedVersions().empty())
        player->IsLegacyUser = true;
}

void ApplySettings(const AppDataSO& player)
{
    Audio::Device().MuteEffects(!player.SoundsEnabled);
    Audio::Device().MuteMusic(!player.MusicEnabled);
    IAppHost& app = Device<IAppHost>();
    app.SetVsync(false);
    app.SetTargetFps(player.TargetFps());
}

bool IsGameModeLoaded()
{
    Ref<GameMode> mode = GameMode::Current();
    return SaveData::IsLoaded() && mode && mode->SaveData().IsLoaded();
}

} // namespace

bool MergerGameLoader::IsFinished()
{
    return *IsFirstScreenOpen;
}

void MergerGameLoader::OnStart()
{
    GameLoader::OnStart();
    SaveData::DoWhenLoaded(&CheckForLegacyUser);
    Start(WatchAdsStart());
}

Routine MergerGameLoader::WatchAdsStart()
{
    co_await Until([] {
        Ref<IAds> ads = AGame::Service<IAds>();
        return ads && ads->IsInitialized();
    });
    _adsStartedAt = Time::UnscaledNow();
}

Routine MergerGameLoader::InitializeGame()
{
    Ref<AppDataSO> player = SaveData::AppData();
    ApplySettings(*player);
    InitializationProgress = ProgressAfterSettings;

    co_await Until(&IsGameModeLoaded);
    InitializationProgress = ProgressAfterGameMode;
    player->AppOpenCount = player->AppOpenCount + 1;
    co_await MergerGame::WindowMgr()->PreloadWindowsAsyncRoutine();

    // Doubling the money earned while away is the first thing the player is offered.
    // Without a network, or with ads that didn't start, no video can come.
    if (_adsStartedAt && Device<INetwork>().IsReachable() &&
        !AGame::Service<IAds>()->IsRewardedVideoTurnedOff() && OfflineEarnings::IsEligible())
        co_await WaitForRewardedVideo();
    InitializationProgress = 1;
}

Routine MergerGameLoader::WaitForRewardedVideo()
{
    float waited = float(Time::UnscaledNow() - *_adsStartedAt);
    while (!AGame::Service<IAds>()->IsRewardedVideoReady() && Time::TimeScale() > 0 &&
           waited <= RewardedVideoTimeout)
    {
        InitializationProgress =
            std::lerp(ProgressAfterGameMode, ProgressAfterRewardedVideo, waited / RewardedVideoTimeout);
        co_await NextFrame();
        waited += Time::UnscaledDeltaTime();
    }
}

Routine MergerGameLoader::OpenFirstScreen()
{
    if (Ref<GameVersion> version = MergerGame::Version())
        SaveData::AppData()->TryRegisterPlayedVersion(version->Version);
    MergerGame::ScreenMgr()->ChangeScreen(ScreenIDs::MAIN_SCREEN);
    co_await NextFrame();
    co_await NextFrame();
    *IsFirstScreenOpen = true;
    // The loading picture stays until there is something behind it.
    co_await Until([] { return !MergerGame::ScreenMgr()->IsChanging(); });
    co_await NextFrame();
}

} // namespace game
