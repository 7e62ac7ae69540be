#include "framework/data/rewards/RewardPool.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "framework/core/random/RandomHelper.h"

namespace velk
{

void ARewardPool::Describe(TypeBuilder<ARewardPool>& type)
{
    type.Base<SavedDefinition>().Implements<IRemoteConfigUpdatable>().Field(
        "RemoteConfigValueUpdater", &ARewardPool::_remoteConfigValueUpdater);
}

void WeightedRewardEntry::Describe(TypeBuilder<WeightedRewardEntry>& type)
{
    type.Field("w", &WeightedRewardEntry::Weight).Field("r", &WeightedRewardEntry::Reward);
}

void WeightedRewardInstance::Describe(TypeBuilder<WeightedRewardInstance>& type)
{
    type.Field("w", &WeightedRewardInstance::Weight).Field("r", &WeightedRewardInstance::Reward);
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

void WeightedRewardPool::OnRemoteUpdate()
{
    using Entries = std::vector<WeightedRewardEntry>;
    _remoteConfigValueUpdater.UpdateValue<Entries>(
        {this, [this](Entries entries, RemoteUpdateResolveResult result) {
             if (result == RemoteUpdateResolveResult::Fail)
                 return;
             const auto isValidEntry = [](const WeightedRewardEntry& entry) {
                 return entry.Reward && entry.Reward->RewardType && entry.Reward->RewardType->IsValid() &&
                        entry.Reward->MinAmount() >= 0; // a negative amount would take instead of give
             };
             if (!entries.empty() && std::ranges::all_of(entries, isValidEntry))
                 Rewards = std::move(entries);
             else
                 log::Warning("[WeightedRewardPool] OnRemoteUpdate() - {} is empty or has an entry without a "
                              "reward or with a negative one; keeping the pool as it is",
                              Name());
         }});
}

Ref<ARewardPool> RewardPoolsTranslator::CreateInvalidatedDefinition()
{
    return Make<WeightedRewardPool>(); // an empty one
}

} // namespace velk
