#include "framework/data/rewards/ConditionalReward.h"

#include "engine/base/Random.h"
#include "engine/core/RunStatic.h"
#include "framework/core/random/RandomHelper.h"

namespace velk
{
namespace
{

RunStatic<LibraryRandom> ProbabilityRandom;

} // namespace

void RandomCurrencyAmount::Describe(TypeBuilder<RandomCurrencyAmount>& type)
{
    type.Field("CurrencyID", &RandomCurrencyAmount::CurrencyID)
        .Field("IsRandom", &RandomCurrencyAmount::IsRandom)
        .Field("UseModulo", &RandomCurrencyAmount::UseModulo)
        .Field("MinAmount", &RandomCurrencyAmount::MinAmount)
        .Field("MaxAmount", &RandomCurrencyAmount::MaxAmount)
        .Field("Modulo", &RandomCurrencyAmount::Modulo)
        .Field("Amount", &RandomCurrencyAmount::Amount);
}

CurrencyAmount RandomCurrencyAmount::GetCurrencyAmount() const
{
    int64_t amount = IsRandom ? RandomHelper::RandomRange(MinAmount, MaxAmount) : Amount;
    if (UseModulo)
        amount = Modulo == 0 ? 0 : amount - amount % Modulo;
    return {CurrencyID, double(amount)};
}

void IConditionalReward::GenerateCurrencyAmounts(std::vector<CurrencyAmount>& amounts,
                                                 bool useProbability) const
{
    if (useProbability && Probability < 100 && ProbabilityRandom->NextDouble() >= double(Probability) * 0.01)
        return;
    Generate(amounts);
}

void ConditionalRewardBase::Describe(TypeBuilder<ConditionalRewardBase>& type)
{
    type.Field("Amount", &ConditionalRewardBase::Amount)
        .Field("Probability", &ConditionalRewardBase::Probability);
}

void ConditionalRewardBase::Generate(std::vector<CurrencyAmount>& amounts) const
{
    CurrencyAmount::AddCurrencyAmount(amounts, Amount.GetCurrencyAmount());
}

void AConditionalReward::Generate(std::vector<CurrencyAmount>& amounts) const
{
    switch (Type)
    {
    case ConditionalRewardType::Reward:
        CurrencyAmount::AddCurrencyAmount(amounts, CurAmnt.GetCurrencyAmount());
        return;
    case ConditionalRewardType::OR:
    {
        std::vector<float> weights;
        for (int i = 0; i < GetNumOfRewards(); ++i)
            weights.push_back(GetRewardsAt(i).Probability);
        if (int picked = RandomHelper::RandomWeighted(weights); picked >= 0)
            GetRewardsAt(picked).GenerateCurrencyAmounts(amounts, false);
        return;
    }
    case ConditionalRewardType::AND:
        for (int i = 0; i < GetNumOfRewards(); ++i)
            GetRewardsAt(i).GenerateCurrencyAmounts(amounts, true);
        return;
    }
    throw ArgumentOutOfRange("Type", std::to_string(int(Type)));
}

void CurrencyMultiReward::Describe(TypeBuilder<CurrencyMultiReward>& type)
{
    type.Base<Asset>()
        .Field("RewardID", &CurrencyMultiReward::RewardID)
        .Field("SpecialID", &CurrencyMultiReward::SpecialID)
        .Field("PurchasePrice", &CurrencyMultiReward::PurchasePrice)
        .Field("ConditionalReward", &CurrencyMultiReward::ConditionalReward);
}

} // namespace velk
