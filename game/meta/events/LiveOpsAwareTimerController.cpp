#include "game/meta/events/LiveOpsAwareTimerController.h"

#include "framework/data/timers/TimerManager.h"
#include "game/shell/events/AEventManager.h"
#include "game/shell/mode/GameMode.h"

namespace game
{

std::string LiveOpsAwareTimerController::GetTimerIDByCurrentGameMode() const
{
    const Ref<GameMode> mode = GameMode::Current();
    if (_timerID.empty() || !mode || !mode->Definition())
        return "";
    return mode->IsMainGameMode() ? _timerID : mode->Definition()->GameModePrefix() + _timerID;
}

std::string LiveOpsAwareTimerController::TimerID() const
{
    return _cachedTimerID.empty() ? GetTimerIDByCurrentGameMode() : _cachedTimerID;
}

void LiveOpsAwareTimerController::SetTimerID(const std::string& id)
{
    _cachedTimerID.clear();
    TimerController::SetTimerID(id);
    _cachedTimerID = GetTimerIDByCurrentGameMode();
}

void LiveOpsAwareTimerController::OnEnable()
{
    Listen(GameMode::OnGameModeChanged(), &LiveOpsAwareTimerController::OnGameModeChanged);
    OnGameModeChanged();
    TimerController::OnEnable();
}

bool LiveOpsAwareTimerController::IsLiveOpsInCooldown()
{
    const Ref<AEventManager> events = AEventManager::Instance();
    return events && !events->CurrentEvent();
}

void LiveOpsAwareTimerController::OnGameModeChanged()
{
    if (IsCurrentlyAssignedToLiveOps() && IsLiveOpsInCooldown())
        TimerManager::Service()->RemoveTimer(_cachedTimerID);
    _cachedTimerID = GetTimerIDByCurrentGameMode();
    Restart();
}

} // namespace game
