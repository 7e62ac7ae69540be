#pragma once

#include "game/meta/leaderboards/LeaderboardGenerationSettings.h"

namespace game
{

// A whole population, as it is when the player has earned `playerEarnings`. The same seed gives the same
// bots. Without `names` they have no names.
std::vector<LeaderboardEntity> MakeBots(const LeaderboardPopulation& population, LeaderboardVersion version,
                                        double playerEarnings, int seed,
                                        const BaseRandomWordGenerator* names = nullptr);

} // namespace game
