#include "game/model/rewards/MysteryBoxRewardSubBox.h"

namespace game
{

void MysteryBoxRewardProbabilityPair::Describe(TypeBuilder<MysteryBoxRewardProbabilityPair>& type)
{
    using Self = MysteryBoxRewardProbabilityPair;
    type.Field("reward_type", &Self::RewardType)
        .Field("min_reward_value", &Self::MinRewardValue)
        .Field("max_reward_value", &Self::MaxRewardValue)
        .Field("reward_decision_value", &Self::RewardDecisionValue);
}

void MysteryBoxRewardSubBox::Describe(TypeBuilder<MysteryBoxRewardSubBox>& type)
{
    type.Field("reward_probability_pairs", &MysteryBoxRewardSubBox::RewardProbabilityPairs);
}

} // namespace game
