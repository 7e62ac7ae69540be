#include "framework/data/rewards/RewardTypeDefinition.h"

#include "engine/base/NumberText.h"
#include "engine/ui/Sprite.h"

namespace velk
{
namespace
{

// Stands in for a type that this version doesn't have. Rewards of it can't be claimed.
class UnknownRewardType : public ABaseRewardTypeDefinition
{
public:
    void Grant(double) override {}
    void ShowClaimPopUp(double, RewardVisualSize) override {}
};

} // namespace

void ARewardSkin::Describe(TypeBuilder<ARewardSkin>& type)
{
    type.Base<Asset>().Field("_IconDisplay", &ARewardSkin::_iconDisplay);
}

void ABaseRewardTypeDefinition::Describe(TypeBuilder<ABaseRewardTypeDefinition>& type)
{
    type.Base<SavedDefinition>()
        .Field("Skin", &ABaseRewardTypeDefinition::Skin)
        .Field("ForceMainGameModeOnly", &ABaseRewardTypeDefinition::ForceMainGameModeOnly);
}

std::string ABaseRewardTypeDefinition::FormatAmountWithUnits(double amount) const
{
    return ToText(amount);
}

std::string ABaseRewardTypeDefinition::FormatAmountRangeWithUnits(double min, double max) const
{
    return ToText(min) + "-" + ToText(max);
}

Ref<Sprite> ABaseRewardTypeDefinition::GetSprite(RewardVisualSize size, bool forceMainGameMode) const
{
    return Skin->GetSprite(size, forceMainGameMode);
}

void RewardTypeDefinitionsTranslator::Describe(TypeBuilder<RewardTypeDefinitionsTranslator>& type)
{
    type.Base<ADefinitionsTranslator<ABaseRewardTypeDefinition>>();
}

Ref<ABaseRewardTypeDefinition> RewardTypeDefinitionsTranslator::CreateInvalidatedDefinition()
{
    return Make<UnknownRewardType>();
}

} // namespace velk
