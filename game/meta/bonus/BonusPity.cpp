#include "game/meta/bonus/BonusPity.h"

#include <algorithm>
#include <cmath>

#include "game/model/save/SaveData.h"

namespace game
{

void BonusPity::UpdateOpenedBoxCount(BonusType claimed)
{
    AppDataSO& app = *SaveData::AppData();
    const auto& weights = app.BoostBoxWeightByBonusTypes.Get();
    if (!weights.contains(claimed))
        return;
    int maxWeight = 0;
    for (const auto& [type, weight] : weights)
        maxWeight = std::max(maxWeight, weight);
    const int claimedWeight = weights.at(claimed);
    const int step = std::max(1, int(std::nearbyint(float(maxWeight) / float(std::max(claimedWeight, 2)))));
    const auto& pities = app.BoostBoxAccumulatedPityByBonusType.Get();
    const int pity = pities.contains(claimed) ? pities.at(claimed).value_or(0) : 0;
    app.BoostBoxWeightByBonusTypes.Edit([&](auto& table) { table[claimed] += step * std::max(pity, 1); });
}

void BonusPity::UpdateBoostBoxPity(BonusType offered)
{
    SaveData::AppData()->BoostBoxAccumulatedPityByBonusType.Edit([offered](auto& pities) {
        for (auto& [type, pity] : pities)
            if (type == offered)
                pity = 0;
            else if (pity)
                ++*pity;
    });
}

} // namespace game
