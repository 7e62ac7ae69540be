#pragma once

#include "game/meta/leaderboards/LeaderboardsManager.h"
#include "game/shell/unlocks/HideUntilUnitDiscovered.h"

namespace game
{

// Keeps the leaderboards' button away while they are closed or switched off.
class LeaderboardsButtonActivator : public HideUntilUnitDiscovered
{
public:
    bool IsReadyToUnlock() const override
    {
        return LeaderboardsManager::IsLeaderboardsEnabled() && HideUntilUnitDiscovered::IsReadyToUnlock();
    }
};

} // namespace game
