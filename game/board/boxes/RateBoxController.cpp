#include "game/board/boxes/RateBoxController.h"

#include "framework/view/window/WindowManager.h"
#include "game/board/bonus/RateAppManager.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/model/economy/Economy.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/windows/WindowID.h"

namespace game
{
namespace
{

constexpr float AutoRemoveDelay = 30; // seconds

} // namespace

void RateBoxController::OnSpawned()
{
    ABoxController::OnSpawned();
    _autoRemove = Start(AutoRemoveRoutine());
}

void RateBoxController::OnDespawned()
{
    CancelAutoRemove();
    ABoxController::OnDespawned();
}

Routine RateBoxController::AutoRemoveRoutine()
{
    for (float waited = 0; waited < AutoRemoveDelay;)
    {
        co_await NextFrame();
        if (IsBoardInFront())
            waited += Time::UnscaledDeltaTime();
    }
    PostponeAndRemove();
}

bool RateBoxController::ProcessClick()
{
    WindowManager& windows = *MergerGame::WindowMgr();
    if (windows.GetOpenedWindow(WindowID::RateApp)) // two fingers may tap at once
        return true;
    // The object may hold another box by the time the window closes.
    auto onAnswered = [this, box = Ref(AData())](const WindowReturnData& answer) {
        bool isRated = false;
        if (!answer.TryCastResult(isRated) || AData() != box.Get())
            return;
        if (!isRated)
            return PostponeAndRemove();
        Mode->UnitBoxManager()->RequestGoldenBoxDelivery(RateAppManager::NumGoldenBoxesReward, true);
        SignalRequestRemove().Dispatch(*this);
    };
    if (const Ref<WindowDetail> window = windows.OpenWindowOnRoot(WindowID::RateApp))
    {
        window->CallOnClosing({this, onAnswered});
        CancelAutoRemove();
    }
    return true;
}

void RateBoxController::PostponeAndRemove()
{
    CancelAutoRemove();
    Mode->Economy().PostponeRateApp();
    SignalRequestRemove().Dispatch(*this);
}

} // namespace game
