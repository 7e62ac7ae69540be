#include "game/board/boxes/BoostBoxController.h"

#include <cmath>

#include "framework/data/timers/TimerUtils.h"
#include "game/board/bonus/BoostBoxBonusManager.h"
#include "game/board/slots/SlotManager.h"

namespace game
{

void BoostBoxController::Describe(TypeBuilder<BoostBoxController>& type)
{
    type.Base<ABaseBoxController<BoostBoxSO>>()
        .Field("timer", &BoostBoxController::_timer)
        .Field("fill", &BoostBoxController::_expirationFill)
        .Field("countdown", &BoostBoxController::_countdownNumber);
}

void BoostBoxController::OnSpawned()
{
    ABoxController::OnSpawned();
    CanBeOpened = true;
    _timer->SetActive(true);
}

void BoostBoxController::OnInitialize(bool isOnLoad)
{
    ABoxController::OnInitialize(isOnLoad);
    _expireRoutine.Stop();
    _expireRoutine = Start(ExpireRoutine());
}

// A saved box has aged in the meantime. One from the future, after the clock was set back, counts as new.
Routine BoostBoxController::ExpireRoutine()
{
    const double duration = double(Mode->BoostBoxBonusManager()->Config().ExpirationDuration);
    double elapsed = std::max(0.0, double(TimerUtils::GetTimeStampUTCForNow() - LinkedData()->TimeStamp));
    while (elapsed < duration)
    {
        _expirationFill->SetFillAmount(float(1 - elapsed / duration));
        _countdownNumber->SetText(std::to_string(int(std::ceil(duration - elapsed))));
        co_await NextFrame();
        if (IsBoardInFront())
            elapsed += double(Time::UnscaledDeltaTime() * AnimatorSpeed());
    }
    co_await NextFrame();
    StartDestroyAnim(false);
}

bool BoostBoxController::ProcessClick()
{
    if (!CanBeOpened)
        return false;
    // The object may hold another box by the time the window closes.
    Mode->BoostBoxBonusManager()->ShowBonusWindow(
        LinkedData()->CargoType, {this, [this, box = Ref(AData())](const BonusWindowResult& result) {
                                      if (result.ClaimedReward && AData() == box.Get())
                                          StartDestroyAnim(true);
                                  }});
    return true;
}

// Frees the slot at once, while the box still plays its last animation.
void BoostBoxController::StartDestroyAnim(bool)
{
    if (!std::exchange(CanBeOpened, false))
        return;
    _expireRoutine.Stop();
    _timer->SetActive(false);
    if (ABaseSlotController* slot = Mode->SlotManager()->GetSlotByContent(*this))
        slot->SetContent(nullptr);
    Mode->BoostBoxBonusManager()->RestartCooldownTimer();
    PlayOpening(true);
}

} // namespace game
