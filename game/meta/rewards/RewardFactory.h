#pragma once

#include "framework/data/currency/CurrencyDefinition.h"
#include "framework/data/rewards/CurrencyReward.h"
#include "game/model/save/AppDataSO.h"

namespace game
{

class GameMode;

// A reward that is claimed once, on the spot.
class IMergerReward : public Tracked, public IReward
{
public:
    virtual game::RewardType RewardType() const = 0;
    virtual SpriteSize RewardSize() const = 0; // at which it is shown
    virtual double Amount() const = 0;         // coins, boxes, seconds or levels, depending on the type
};

class RewardFactory
{
public:
    // Throws if there are no such rewards of this type.
    static Ref<IMergerReward> BuildReward(RewardType rewardType, double amount, SpriteSize rewardSize);
    // The level of a unit given as a reward. `amount` is relative to the highest level ever discovered.
    static int UnitLevelOf(GameMode& mode, int amount);
};

// A reward as the remote configuration defines it.
struct ConfigRewardDefinition
{
    static void Describe(TypeBuilder<ConfigRewardDefinition>& type);

    int RewardType = 0;
    double RewardValue = 0;
};

} // namespace game
