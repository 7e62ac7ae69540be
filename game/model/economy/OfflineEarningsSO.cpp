#include "game/model/economy/OfflineEarningsSO.h"

namespace game
{

void OfflineEarningStageModel::Describe(TypeBuilder<OfflineEarningStageModel>& type)
{
    type.Field("FromHrs", &OfflineEarningStageModel::FromHrs)
        .Field("ToHrs", &OfflineEarningStageModel::ToHrs)
        .Field("Multiplier", &OfflineEarningStageModel::Multiplier);
}

void OfflineEarningsSO::Describe(TypeBuilder<OfflineEarningsSO>& type)
{
    type.Field("startOffline", &OfflineEarningsSO::StartOffline)
        .Field("claimed", &OfflineEarningsSO::Claimed)
        .Field("offered", &OfflineEarningsSO::Offered)
        .Field("offeredSeconds", &OfflineEarningsSO::OfferedSeconds);
}

void OfflineEarningsSO::WriteDefaults()
{
    if (StartOffline->Year() == 1)
        StartOffline.Raw() = DateTime::Max();
    // Unpaid earnings are lost with the progress.
    Claimed.Raw() = Offered.Raw() = OfferedSeconds.Raw() = 0;
}

} // namespace game
