#include "framework/data/rewards/RewardPool.h"

#include "framework/core/random/RandomHelper.h"

namespace velk
{

void ARewardPool::Describe(TypeBuilder<ARewardPool>& type)
{
    type.Base<SavedDefinition>();
}

void WeightedRewardEntry::Describe(TypeBuilder<WeightedRewardEntry>& type)
{
    type.Field("w", &WeightedRewardEntry::Weight).Field("r", &WeightedRewardEntry::Reward);
}

void WeightedRewardPool::Describe(TypeBuilder<WeightedRewardPool>& type)
{
    type.Base<ARewardPool>().Field("Rewards", &WeightedRewardPool::Rewards);
}

Ref<RewardInstance> WeightedRewardPool::GetNextReward()
{
    std::vector<float> weights;
    for (const WeightedRewardEntry& entry : Rewards)
        weights.push_back(entry.Weight);
    const int picked = RandomHelper::RandomWeighted(weights);
    return picked < 0 ? nullptr : Rewards[size_t(picked)].Reward->GenerateInstance();
}

std::vector<Ref<RewardInstance>> WeightedRewardPool::GetAllRewards()
{
    std::vector<Ref<RewardInstance>> instances;
    for (const WeightedRewardEntry& entry : Rewards)
        instances.push_back(entry.Reward->GenerateInstance());
    return instances;
}

void RewardPoolsTranslator::Describe(TypeBuilder<RewardPoolsTranslator>& type)
{
    type.Base<ADefinitionsTranslator<ARewardPool>>();
}

Ref<ARewardPool> RewardPoolsTranslator::CreateInvalidatedDefinition()
{
    return Make<WeightedRewardPool>(); // an empty one
}

} // namespace velk
