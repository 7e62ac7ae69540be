#include "game/meta/leaderboards/LeaderboardBots.h"

#include <cmath>

#include "framework/core/random/RandomStateScope.h"

namespace game
{
namespace
{

constexpr int NamesPerBucket = 10'000; // name indices reserved for each kind of bot

double BotValue(BotProgressionBehaviourType behaviour, float start, float passOffset, double playerEarnings)
{
    const double ratio = playerEarnings / (double(start) + double(passOffset));
    if (behaviour == BotProgressionBehaviourType::NEMESIS)
        return start * std::sin(ratio) + playerEarnings;
    return start + passOffset * std::log2(1 + ratio);
}

} // namespace

std::vector<LeaderboardEntity> MakeBots(const LeaderboardPopulation& population, LeaderboardVersion version,
                                        double playerEarnings, int seed, const BaseRandomWordGenerator* names)
{
    const RandomStateScope scope(seed);
    std::vector<LeaderboardEntity> entities;
    entities.reserve(size_t(population.GetCompletePopulationSize()) + 1); // with room for the player
    if (names)
        names->ResetState();
    int firstName = 0;
    for (const LeaderboardBotEntityTypeData& bots : population.AllBotEntitiesTypeData)
    {
        const BotProgressionBehaviourType behaviour = bots.BotProgressionBehaviourType;
        for (int i = 0; i < bots.PopulationSize; ++i)
        {
            const float start =
                random::Range(bots.MinLeaderboardStartingValue, bots.MaxLeaderboardStartingValue);
            const float passOffset = random::Range(bots.MinLeaderboardPlayerPassOffsetValue,
                                                   bots.MaxLeaderboardPlayerPassOffsetValue);
            LeaderboardEntity& bot = entities.emplace_back();
            bot.LeaderboardValue = BotValue(behaviour, start, passOffset, playerEarnings);
            bot.BehaviourType = behaviour;
            if (names)
                bot.Name =
                    names->GenerateRandomLeaderboardName(int(version), firstName + i, behaviour).value_or("");
        }
        firstName += NamesPerBucket;
    }
    return entities;
}

} // namespace game
