#pragma once

#include "framework/data/remote/RemoteConfigGlobalData.h"
#include "framework/data/remote/RemoteConfigValueUpdater.h"
#include "framework/data/rewards/Reward.h"

namespace velk
{

// A pool that rewards are drawn from. A remote value may replace its rewards if the asset `RemoteConfig`
// lists the pool.
class ARewardPool : public SavedDefinition, public IRemoteConfigUpdatable
{
public:
    static void Describe(TypeBuilder<ARewardPool>& type);

    virtual Ref<RewardInstance> GetNextReward() = 0; // null if the pool is empty
    virtual std::vector<Ref<RewardInstance>> GetAllRewards() = 0;

protected:
    RemoteConfigValueUpdater _remoteConfigValueUpdater;
};

// An entry whose amount has been drawn.
struct WeightedRewardInstance
{
    static void Describe(TypeBuilder<WeightedRewardInstance>& type);

    float Weight = 1;
    Ref<RewardInstance> Reward;
};

struct WeightedRewardEntry
{
    static void Describe(TypeBuilder<WeightedRewardEntry>& type);
    WeightedRewardInstance GenerateInstance() const { return {Weight, Reward->GenerateInstance()}; }

    float Weight = 1;
    Ref<RewardDefinition> Reward;
};

// The heavier an entry, the more often it is drawn.
class WeightedRewardPool : public ARewardPool
{
public:
    static void Describe(TypeBuilder<WeightedRewardPool>& type);

    std::vector<WeightedRewardEntry> Rewards;

    Ref<RewardInstance> GetNextReward() override;
    std::vector<Ref<RewardInstance>> GetAllRewards() override;
    void OnRemoteUpdate() override;
};

// Lets save files refer to reward pools by id.
class RewardPoolsTranslator : public ADefinitionsTranslator<ARewardPool>
{
protected:
    Ref<ARewardPool> CreateInvalidatedDefinition() override;
};

} // namespace velk
