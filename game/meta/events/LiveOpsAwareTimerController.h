#pragma once

#include "framework/data/timers/TimerController.h"
#include "game/Framework.h"

namespace game
{

// Follows a timer that exists separately for the main game and each event. The timer of an event that is over
// is removed.
class LiveOpsAwareTimerController : public TimerController
{
public:
    std::string TimerID() const override;
    void SetTimerID(const std::string& id) override;

    void OnEnable() override;

private:
    std::string GetTimerIDByCurrentGameMode() const;
    bool IsCurrentlyAssignedToLiveOps() const
    {
        return !_cachedTimerID.empty() && _cachedTimerID != _timerID;
    }
    static bool IsLiveOpsInCooldown();
    void OnGameModeChanged();

    std::string _cachedTimerID; // of the mode that it followed last
};

} // namespace game
