#include "game/shell/windows/Interruptions.h"

#include <algorithm>

#include "engine/core/RunStatic.h"
#include "engine/core/Time.h"
#include "engine/ui/Pointer.h"
#include "framework/core/sequence/Sequencer.h"
#include "framework/view/window/WindowManager.h"
#include "game/model/economy/Economy.h"
#include "game/model/tutorials/ITutorialsManager.h"
#include "game/shell/ads/InterstitialDisplayManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/screen/MainScreenController.h"
#include "game/shell/unlocks/FeatureUnlockAnim.h"
#include "game/shell/windows/WindowExtensions.h"
#include "services/ads/VideoButton.h"

namespace game
{
namespace
{

constexpr double InterruptionCooldown = 60; // seconds
constexpr double NewWorldQuietPeriod = 1;

// On the clock of Time::UnscaledNow
RunStatic<double> InterruptionCooldownEnd{0.};
RunStatic<double> QuietUntil{0.};

bool IsUnlockBannerShowing()
{
    const Ref<FeatureUnlockAnim> banner = FeatureUnlockAnim::Instance();
    return banner && banner->IsAnnouncing();
}

bool IsModeChanging()
{
    const Ref<MainScreenController> screen = MainScreenController::Instance();
    return screen && !screen->Ready();
}

bool IsTrackBusy(const char* track)
{
    const Ref<ISequencer> sequencer = AGame::Service<ISequencer>();
    const Ref<Sequence> sequence = sequencer ? sequencer->GetTrackSequence(track) : nullptr;
    return sequence && !sequence->IsCompleted();
}

// A new level that waits for its moment holds up what follows, even until the player is in another mode.
bool IsPopUpTrackBusy()
{
    return IsTrackBusy(WindowExtensions::PopUpTrack);
}

// ---- The queue ----------------------------------------------------------------------------------

struct QueuedInterruption
{
    Func<bool> Show;
    Ref<GameModeDefinition> Mode;
    bool IsDue; // waits only for the pop-ups before it, even if one of them starts a cooldown
};

RunStatic<std::vector<QueuedInterruption>> InterruptionQueue; // oldest first
RunStatic<RoutineHandle> InterruptionQueueRoutine;

Ref<GameModeDefinition> CurrentModeDefinition()
{
    const Ref<GameMode> mode = GameMode::Current();
    return mode ? mode->Definition() : nullptr;
}

auto FindNextInterruption()
{
    return std::ranges::find(*InterruptionQueue, CurrentModeDefinition(), &QueuedInterruption::Mode);
}

bool IsNextInterruptionDue()
{
    const auto next = FindNextInterruption();
    return next != InterruptionQueue->end() && next->IsDue;
}

void ShowNextInterruption()
{
    for (bool hasShown = false; !hasShown;)
    {
        const auto next = FindNextInterruption();
        if (next == InterruptionQueue->end())
            return;
        const Func<bool> show = next->Show;
        InterruptionQueue->erase(next);
        hasShown = show();
    }
    Interruptions::StartCooldown();
}

Routine ShowQueuedInterruptions()
{
    for (bool wasFree = false; !InterruptionQueue->empty(); co_await NextFrame())
        if (const bool isFree =
                Interruptions::IsBoardFree() && !IsPopUpTrackBusy() && !Interruptions::IsLevelUpDue();
            !std::exchange(wasFree, isFree) && isFree &&
            (Interruptions::IsCooldownOver() || IsNextInterruptionDue()))
            ShowNextInterruption();
}

} // namespace

bool Interruptions::IsAdOnScreen()
{
    const Ref<InterstitialDisplayManager> interstitials = AGame::Service<InterstitialDisplayManager>();
    return velk::VideoButton::IsAnyVideoRunning() || velk::VideoButton::IsRewardPending() ||
           (interstitials && (interstitials->IsShowingInterstitial() || interstitials->IsVideoOnScreen()));
}

bool Interruptions::IsAnnouncementShowing()
{
    const Ref<WindowManager> windows = MergerGame::WindowMgr();
    return IsUnlockBannerShowing() || IsTutorialBlockingTouches() || (windows && windows->Foreground);
}

bool Interruptions::IsRewardShowing()
{
    return IsTrackBusy(WindowExtensions::RewardTrack);
}

bool Interruptions::IsLevelUpDue()
{
    const Ref<GameMode> mode = GameMode::Current();
    return mode && mode->IsInitializationComplete() && mode->Economy().IsLevelUpDue();
}

bool Interruptions::CanShowPopUp()
{
    const Ref<WindowManager> windows = MergerGame::WindowMgr();
    return windows && windows->IsFree() && !IsModeChanging() && !IsAdOnScreen();
}

bool Interruptions::IsPlayerDragging()
{
    const PointerRecord* gesture = Pointer::Current();
    return gesture && gesture->DragTarget;
}

bool QuietFrames::HavePassed(bool isQuiet)
{
    _passed = isQuiet && !Interruptions::IsPlayerDragging() ? _passed + 1 : 0;
    return _passed >= _needed;
}

bool Interruptions::IsBoardFree()
{
    const Ref<WindowExtensions> popUps = MergerGame::WindowExt();
    return CanShowPopUp() && !IsAnnouncementShowing() && !(popUps && popUps->IsPopUpWaiting()) &&
           Time::UnscaledNow() >= *QuietUntil;
}

bool Interruptions::CanAnnounce()
{
    return IsBoardFree() && !IsRewardShowing();
}

bool Interruptions::CanInterrupt()
{
    const Ref<ISequencer> sequencer = AGame::Service<ISequencer>();
    return IsBoardFree() && !(sequencer && sequencer->IsPlaying());
}

bool Interruptions::IsCooldownOver()
{
    return Time::UnscaledNow() >= *InterruptionCooldownEnd;
}

void Interruptions::StartCooldown()
{
    InterruptionCooldownEnd = Time::UnscaledNow() + InterruptionCooldown;
}

void Interruptions::StartQuietPeriod()
{
    QuietUntil = Time::UnscaledNow() + NewWorldQuietPeriod;
}

void Interruptions::Enqueue(Func<bool> show)
{
    const bool isFirst = FindNextInterruption() == InterruptionQueue->end();
    const bool isDue = isFirst && IsCooldownOver() && !IsAdOnScreen();
    InterruptionQueue->push_back({std::move(show), CurrentModeDefinition(), isDue});
    if (isDue && !IsPopUpTrackBusy())
        ShowNextInterruption();
    else if (!InterruptionQueueRoutine->IsRunning())
        InterruptionQueueRoutine = MergerGame::Instance()->Start(ShowQueuedInterruptions());
}

} // namespace game
