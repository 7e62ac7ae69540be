#pragma once

#include "engine/core/Assets.h"
#include "framework/data/currency/CurrencyAmount.h"

// Trees of currency amounts with probabilities in percent.
namespace velk
{

enum class ConditionalRewardType
{
    Reward, // an amount of its own
    OR,     // one of the children, by their probabilities
    AND     // all of them, each with its own probability
};

// A fixed or random amount, optionally rounded down to a multiple of `Modulo`.
struct RandomCurrencyAmount
{
    static void Describe(TypeBuilder<RandomCurrencyAmount>& type);

    velk::CurrencyID CurrencyID = velk::CurrencyID::Undefined;
    bool IsRandom = false;
    bool UseModulo = false;
    int64_t MinAmount = 0, MaxAmount = 1; // the maximum itself is never drawn
    int64_t Modulo = 10;
    int64_t Amount = 1;

    CurrencyAmount GetCurrencyAmount() const;
};

class IConditionalReward
{
public:
    virtual ~IConditionalReward() = default;
    // Adds what it gives to the list, one entry per currency.
    void GenerateCurrencyAmounts(std::vector<CurrencyAmount>& amounts, bool useProbability) const;

    float Probability = 100;

protected:
    virtual void Generate(std::vector<CurrencyAmount>& amounts) const = 0;
};

// A leaf.
class ConditionalRewardBase : public IConditionalReward
{
public:
    static void Describe(TypeBuilder<ConditionalRewardBase>& type);
    RandomCurrencyAmount Amount;

protected:
    void Generate(std::vector<CurrencyAmount>& amounts) const override;
};

class AConditionalReward : public IConditionalReward
{
public:
    ConditionalRewardType Type = ConditionalRewardType::Reward;
    RandomCurrencyAmount CurAmnt; // for the type Reward

protected:
    void Generate(std::vector<CurrencyAmount>& amounts) const override;
    virtual int GetNumOfRewards() const = 0;
    virtual const IConditionalReward& GetRewardsAt(int index) const = 0;
};

template <class Child>
class ConditionalRewardLevel : public AConditionalReward
{
public:
    static void Describe(TypeBuilder<ConditionalRewardLevel>& type)
    {
        type.Field("Type", &ConditionalRewardLevel::Type)
            .Field("CurAmnt", &ConditionalRewardLevel::CurAmnt)
            .Field("Probability", &ConditionalRewardLevel::Probability)
            .Field("Rewards", &ConditionalRewardLevel::Rewards);
    }
    std::vector<Child> Rewards;

protected:
    int GetNumOfRewards() const override { return int(Rewards.size()); }
    const IConditionalReward& GetRewardsAt(int index) const override { return Rewards[size_t(index)]; }
};

using ConditionalRewardLevel1 = ConditionalRewardLevel<ConditionalRewardBase>;
using ConditionalRewardLevel2 = ConditionalRewardLevel<ConditionalRewardLevel1>;
using ConditionalRewardLevel3 = ConditionalRewardLevel<ConditionalRewardLevel2>;

// A tree with a price; the wallet finds it by its ids.
class CurrencyMultiReward : public Asset
{
public:
    static void Describe(TypeBuilder<CurrencyMultiReward>& type);

    std::string RewardID, SpecialID;
    CurrencyAmount PurchasePrice;
    ConditionalRewardLevel3 ConditionalReward;
};

} // namespace velk
