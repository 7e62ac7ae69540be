#include "game/model/windows/MultiplyRewardContext.h"

namespace game
{

void MultiplyRewardPreset::Describe(TypeBuilder<MultiplyRewardPreset>& type)
{
    using Self = MultiplyRewardPreset;
    type.Field("hint", &Self::HintTerm)
        .Field("multiplier", &Self::Multiplier)
        .Field("videoLocation", &Self::VideoLocationID)
        .Field("analyticsResultEvent", &Self::AnalyticsResultEventID);
}

MultiplyRewardContext MultiplyRewardPreset::GetContextInstance(const CurrencyAmount& baseRewardAmount) const
{
    CurrencyAmount multiplied = baseRewardAmount;
    multiplied.Value *= Multiplier;
    return {baseRewardAmount, multiplied, HintTerm.Term, VideoLocationID, AnalyticsResultEventID, Multiplier};
}

} // namespace game
