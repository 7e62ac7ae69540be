#pragma once

#include "engine/motion/Curve.h"
#include "framework/data/remote/RemoteConfigValue.h"
#include "game/meta/leaderboards/LeaderboardEntity.h"

namespace game
{

// Bots that behave alike. Each draws a starting value and an offset: it has the starting value while the
// player has nothing, and is overtaken when the player reaches the sum of both.
struct LeaderboardBotEntityTypeData
{
    static void Describe(TypeBuilder<LeaderboardBotEntityTypeData>& type);

    game::BotProgressionBehaviourType BotProgressionBehaviourType = game::BotProgressionBehaviourType::NOOB;
    int PopulationSize = 0;
    float MinLeaderboardStartingValue = 0, MaxLeaderboardStartingValue = 0;
    float MinLeaderboardPlayerPassOffsetValue = 0, MaxLeaderboardPlayerPassOffsetValue = 0;
};

// The bots of a leaderboard, and how far down it goes. Content and remote values use the same names.
struct LeaderboardPopulation
{
    static void Describe(TypeBuilder<LeaderboardPopulation>& type);

    double ApproxLeaderboardValueToEnterTop = 0;
    int LowestPossiblePosition = 0;
    int LastPositionOutsideTheTop = 0; // the board lists the positions before it
    // "0/1/1/0/": time and value of each key.
    std::string ProgressionCurveKeyframesString;
    std::vector<LeaderboardBotEntityTypeData> AllBotEntitiesTypeData; // in the order in which they are made

    int GetCompletePopulationSize() const;
    // Maps the player's share of the last listed value to their place between the top (0) and the lowest
    // position (1).
    Curve OutOfTopPlayerProgressCurve() const;
    // True if every bot would get a value and the board could be made in reasonable time.
    bool IsUsable() const;
    static constexpr int MaxPopulationSize = 50'000;
};

class LeaderboardGenerationSettings : public Asset
{
public:
    static void Describe(TypeBuilder<LeaderboardGenerationSettings>& type);

    game::LeaderboardVersion LeaderboardVersion = game::LeaderboardVersion::MAIN;
    LeaderboardPopulation Population;

    // Lets a remote value replace the population, unless the value makes no sense.
    void FetchUpdatedVersionFromFirebase();

private:
    void UpdateData(RemoteConfigValue value);

    bool _shouldOverrideWithFirebaseData = true;
};

} // namespace game
