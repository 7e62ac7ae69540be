#pragma once

#include <string>

#include "game/model/names/RandomWordGenerator.h"

namespace game
{

enum class LeaderboardVersion
{
    UNDEFINED = 0,
    MAIN = 1,
    EVENT = 2 // of the running event, otherwise of the last one
};

// One row of a leaderboard.
struct LeaderboardEntity
{
    std::string Name;
    int Position = -1; // from 1; -1 until the rows are sorted
    double LeaderboardValue = 0;
    bool IsPlayer = false;
    BotProgressionBehaviourType BehaviourType = BotProgressionBehaviourType::NOOB;
};

} // namespace game
