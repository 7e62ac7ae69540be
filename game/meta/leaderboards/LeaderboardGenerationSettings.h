#pragma once

#include "engine/motion/Curve.h"
#include "framework/data/remote/RemoteConfigValue.h"
#include "game/meta/leaderboards/LeaderboardEntity.h"

namespace game
{

// Bots that behave alike. Each draws a starting value and an offset: it shows the first while the player has
// nothing, and is overtaken when the player reaches their sum.
struct LeaderboardBotEntityTypeData
{
    static void Describe(TypeBuilder<LeaderboardBotEntityTypeData>& type);

    game::BotProgressionBehaviourType BotProgressionBehaviourType = game::BotProgressionBehaviourType::NOOB;
    int PopulationSize = 0;
    float MinLeaderboardStartingValue = 0, MaxLeaderboardStartingValue = 0;
    float MinLeaderboardPlayerPassOffsetValue = 0, MaxLeaderboardPlayerPassOffsetValue = 0;
};

// The players of a leaderboard, and how far down it goes. The same names in content and in remote values.
struct LeaderboardPopulation
{
    static void Describe(TypeBuilder<LeaderboardPopulation>& type);

    double ApproxLeaderboardValueToEnterTop = 0;
    int LowestPossiblePosition = 0;
    int LastPositionOutsideTheTop = 0; // the board lists those before it
    // "0/1/1/0/": time and value of each key.
    std::string ProgressionCurveKeyframesString;
    std::vector<LeaderboardBotEntityTypeData> AllBotEntitiesTypeData; // in the order of their making

    int GetCompletePopulationSize() const;
    // From the player's share of the last listed value to his place between the top (0) and the lowest (1).
    Curve OutOfTopPlayerProgressCurve() const;
    // Would every bot have a value, and the board come in time?
    bool IsUsable() const;
    static constexpr int MaxPopulationSize = 50'000;
};

class LeaderboardGenerationSettings : public Asset
{
public:
    static void Describe(TypeBuilder<LeaderboardGenerationSettings>& type);

    game::LeaderboardVersion LeaderboardVersion = game::LeaderboardVersion::MAIN;
    LeaderboardPopulation Population;

    // A remote value may take the population's place, unless it makes no sense.
    void FetchUpdatedVersionFromFirebase();

private:
    void UpdateData(RemoteConfigValue value);

    bool _shouldOverrideWithFirebaseData = true;
};

} // namespace game
