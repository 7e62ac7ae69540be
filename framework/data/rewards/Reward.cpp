#include "framework/data/rewards/Reward.h"

#include "engine/base/Random.h"
#include "engine/ui/Sprite.h"

namespace velk
{

void ARewardSimple::Describe(TypeBuilder<ARewardSimple>& type)
{
    type.Field("type", &ARewardSimple::RewardType, Field::SaveOnly)
        .Field("reward", &ARewardSimple::RewardType, Field::ContentOnly) // in content "type" names a class
        .Field("size", &ARewardSimple::VisualSize)
        .Field("jack", &ARewardSimple::IsJackpot);
}

Ref<Sprite> ARewardSimple::GetSprite() const
{
    return RewardType->GetSprite(VisualSize, RewardType->ForceMainGameModeOnly);
}

// ---- RewardInstance ----------------------------------------------------------------------------------

void RewardInstance::Describe(TypeBuilder<RewardInstance>& type)
{
    type.Base<ARewardSimple>()
        .Field("amt", &RewardInstance::_amount)
        .Field("mult", &RewardInstance::_multiplier);
}

RewardInstance::RewardInstance(ABaseRewardTypeDefinition* type, double amount, RewardVisualSize size,
                               bool isJackpot)
    : _amount(amount)
{
    RewardType = type;
    VisualSize = size;
    IsJackpot = isJackpot;
}

void RewardInstance::SetMultiplier(float multiplier)
{
    _multiplier = multiplier;
    SignalRewardChanged.Dispatch();
}

bool RewardInstance::TryClaim(bool showPopUp)
{
    if (_isClaimed || !RewardType->IsValid())
        return false;
    RewardType->Grant(Amount());
    _isClaimed = true; // even if the pop-up fails
    if (showPopUp)
        RewardType->ShowClaimPopUp(Amount(), VisualSize);
    return true;
}

std::string RewardInstance::GetFormattedAmount() const
{
    return RewardType->FormatAmountWithUnits(Amount());
}

// ---- RewardDefinition --------------------------------------------------------------------------------

void RewardDefinition::Describe(TypeBuilder<RewardDefinition>& type)
{
    type.Base<ARewardSimple>()
        .Field("amt", &RewardDefinition::_amount)
        .Field("amtMax", &RewardDefinition::_amountMax);
}

RewardDefinition::RewardDefinition(ABaseRewardTypeDefinition* type, RewardVisualSize size, double amount,
                                   double amountMax)
    : _amount(amount), _amountMax(amountMax)
{
    RewardType = type;
    VisualSize = size;
}

double RewardDefinition::EvaluateAmount() const
{
    return IsRange() ? _amount + (_amountMax - _amount) * double(random::Range(0.f, 1.f)) : _amount;
}

Ref<RewardInstance> RewardDefinition::GenerateInstance() const
{
    return Make<RewardInstance>(RewardType.Get(), EvaluateAmount(), VisualSize, IsJackpot);
}

std::string RewardDefinition::GetFormattedAmount() const
{
    if (!RewardType)
        return {};
    return IsRange() ? RewardType->FormatAmountRangeWithUnits(_amount, _amountMax)
                     : RewardType->FormatAmountWithUnits(_amount);
}

std::vector<Ref<RewardInstance>> GenerateInstances(const std::vector<Ref<RewardDefinition>>& definitions)
{
    std::vector<Ref<RewardInstance>> instances;
    for (const Ref<RewardDefinition>& definition : definitions)
        instances.push_back(definition->GenerateInstance());
    return instances;
}

} // namespace velk
