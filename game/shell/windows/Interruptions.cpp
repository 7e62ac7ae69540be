#include "game/shell/windows/Interruptions.h"

#include "engine/core/RunStatic.h"
#include "engine/core/Time.h"
#include "framework/view/window/WindowManager.h"
#include "game/model/tutorials/ITutorialsManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"

namespace game
{
namespace
{

constexpr double PeaceAfterInterruption = 60; // seconds
RunStatic<double> NextInterruptionAt{0.};     // on the clock of Time::UnscaledNow

const GameModeDefinition* ModeNow()
{
    const Ref<GameMode> mode = GameMode::Current();
    return mode ? mode->Definition().Get() : nullptr;
}

bool IsBoardFree()
{
    const Ref<WindowManager> windows = MergerGame::WindowMgr();
    return windows && windows->IsFree();
}

Routine InterruptWhenDue(Action<> come)
{
    const GameModeDefinition* mode = ModeNow();
    for (bool wasFree = true; come; co_await NextFrame())
        if (const bool isFree = IsBoardFree(); !std::exchange(wasFree, isFree) && isFree &&
                                               Interruptions::IsOneDue() && ModeNow() == mode &&
                                               !IsAnyTutorialActive())
        {
            Interruptions::Note();
            come();
            co_return;
        }
}

} // namespace

bool Interruptions::IsOneDue()
{
    return Time::UnscaledNow() >= *NextInterruptionAt;
}

void Interruptions::Note()
{
    NextInterruptionAt = Time::UnscaledNow() + PeaceAfterInterruption;
}

void Interruptions::InTurn(Action<> come)
{
    if (!IsOneDue())
    {
        MergerGame::Instance()->Start(InterruptWhenDue(std::move(come)));
        return;
    }
    Note();
    come();
}

} // namespace game
