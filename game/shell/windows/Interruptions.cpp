#include "game/shell/windows/Interruptions.h"

#include <algorithm>

#include "engine/core/RunStatic.h"
#include "engine/core/Time.h"
#include "framework/core/sequence/Sequencer.h"
#include "framework/view/window/WindowManager.h"
#include "game/model/tutorials/ITutorialsManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/shell/screen/MainScreenController.h"
#include "game/shell/unlocks/FeatureUnlockAnim.h"
#include "game/shell/windows/WindowExtensions.h"

namespace game
{
namespace
{

constexpr double PeaceAfterInterruption = 60; // seconds
constexpr double TimeToLookRound = 1;
// On the clock of Time::UnscaledNow
RunStatic<double> NextInterruptionAt{0.};
RunStatic<double> HasLookedRoundAt{0.};

bool IsAnnouncing()
{
    const Ref<FeatureUnlockAnim> banner = FeatureUnlockAnim::Instance();
    return banner && banner->IsAnnouncing();
}

bool IsModeChanging()
{
    const Ref<MainScreenController> screen = MainScreenController::Instance();
    return screen && !screen->Ready();
}

// ---- What waits for its turn --------------------------------------------------------------------

struct News
{
    Func<bool> Come;
    Ref<GameModeDefinition> Mode;
};
RunStatic<std::vector<News>> WaitingNews; // oldest first
RunStatic<RoutineHandle> Watching;

Ref<GameModeDefinition> ModeNow()
{
    const Ref<GameMode> mode = GameMode::Current();
    return mode ? mode->Definition() : nullptr;
}

void TellNext()
{
    std::vector<News>& waiting = *WaitingNews;
    for (bool hasCome = false; !hasCome;)
    {
        const auto next = std::ranges::find(waiting, ModeNow(), &News::Mode);
        if (next == waiting.end())
            return;
        const Func<bool> come = next->Come;
        waiting.erase(next);
        hasCome = come();
    }
    Interruptions::Note();
}

Routine TellInTurn()
{
    for (bool wasFree = false; !WaitingNews->empty(); co_await NextFrame())
        if (const bool isFree = Interruptions::IsBoardFree();
            !std::exchange(wasFree, isFree) && isFree && Interruptions::IsOneDue())
            TellNext();
}

} // namespace

bool Interruptions::IsSomebodySpeaking()
{
    const Ref<WindowManager> windows = MergerGame::WindowMgr();
    return IsAnnouncing() || IsTutorialBlockingTouches() || (windows && windows->Foreground);
}

bool Interruptions::MayPopUp()
{
    const Ref<WindowManager> windows = MergerGame::WindowMgr();
    return windows && windows->IsFree() && !IsModeChanging() && !MainScreenController::IsAdOnScreen();
}

bool Interruptions::IsBoardFree()
{
    const Ref<WindowExtensions> popUps = MergerGame::WindowExt();
    return MayPopUp() && !IsSomebodySpeaking() && !(popUps && popUps->IsPopUpWaiting()) &&
           Time::UnscaledNow() >= *HasLookedRoundAt;
}

bool Interruptions::MaySpeak()
{
    const Ref<ISequencer> sequencer = AGame::Service<ISequencer>();
    return IsBoardFree() && !(sequencer && sequencer->IsPlaying());
}

bool Interruptions::IsOneDue()
{
    return Time::UnscaledNow() >= *NextInterruptionAt;
}

void Interruptions::Note()
{
    NextInterruptionAt = Time::UnscaledNow() + PeaceAfterInterruption;
}

void Interruptions::LetLookRound()
{
    HasLookedRoundAt = Time::UnscaledNow() + TimeToLookRound;
}

void Interruptions::InTurn(Func<bool> come)
{
    const bool isFirst = std::ranges::find(*WaitingNews, ModeNow(), &News::Mode) == WaitingNews->end();
    WaitingNews->push_back({std::move(come), ModeNow()});
    if (isFirst && IsOneDue() && !MainScreenController::IsAdOnScreen())
        TellNext();
    else if (!Watching->IsRunning())
        Watching = MergerGame::Instance()->Start(TellInTurn());
}

} // namespace game
