#pragma once

#include "game/meta/leaderboards/LeaderboardsManager.h"
#include "game/shell/unlocks/HideUntilUnitDiscovered.h"

namespace game
{

// Hides the leaderboards' button while they are locked or switched off.
class LeaderboardsButtonActivator : public HideUntilUnitDiscovered
{
public:
    bool IsReadyToUnlock() const override
    {
        return LeaderboardsManager::IsLeaderboardsEnabled() && HideUntilUnitDiscovered::IsReadyToUnlock();
    }
};

} // namespace game
