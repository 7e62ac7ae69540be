#pragma once

#include "engine/core/Signal.h"
#include "framework/data/rewards/RewardTypeDefinition.h"

namespace velk
{

// The part of a reward that displays show.
class ARewardSimple : public Tracked
{
public:
    static void Describe(TypeBuilder<ARewardSimple>& type);

    Ref<ABaseRewardTypeDefinition> RewardType;
    RewardVisualSize VisualSize = RewardVisualSize::Default;
    bool IsJackpot = false;

    Signal<> SignalRewardChanged;

    Ref<Sprite> GetSprite() const;
    virtual std::string GetFormattedAmount() const = 0;
};
using IRewardSimple = ARewardSimple;

// A reward with its final amount. It can be claimed once.
class RewardInstance : public ARewardSimple
{
public:
    static void Describe(TypeBuilder<RewardInstance>& type);

    RewardInstance() = default;
    RewardInstance(ABaseRewardTypeDefinition* type, double amount, RewardVisualSize size,
                   bool isJackpot = false);

    double BaseAmount() const { return _amount; }
    double Amount() const { return _amount * double(Multiplier()); }
    float Multiplier() const { return _multiplier == 0 ? 1 : _multiplier; }
    void SetMultiplier(float multiplier);

    bool IsClaimed() const { return _isClaimed; }
    // Returns false if it was claimed before, or if this version doesn't know its type.
    bool TryClaim(bool showPopUp);
    std::string GetFormattedAmount() const override;

private:
    double _amount = 0;
    float _multiplier = 1;
    bool _isClaimed = false;
};

// A reward as designers define it: a type with an amount, or with a range of amounts.
class RewardDefinition : public ARewardSimple
{
public:
    static void Describe(TypeBuilder<RewardDefinition>& type);

    RewardDefinition() = default;
    RewardDefinition(ABaseRewardTypeDefinition* type, RewardVisualSize size, double amount,
                     double amountMax = 0);

    double EvaluateAmount() const; // both ends are possible; not rounded
    double MinAmount() const { return _amount; }
    Ref<RewardInstance> GenerateInstance() const;
    std::string GetFormattedAmount() const override;

private:
    bool IsRange() const { return _amount < _amountMax; }
    double _amount = 0, _amountMax = 0;
};

std::vector<Ref<RewardInstance>> GenerateInstances(const std::vector<Ref<RewardDefinition>>& definitions);

} // namespace velk
