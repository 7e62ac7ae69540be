#include "game/meta/quests/CurrencyReward.h"

#include <algorithm>

#include "engine/core/RunStatic.h"
#include "framework/core/helpers/MathHelper.h"
#include "framework/data/remote/CredibleNumber.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/shell/mode/GameMode.h"
#include "game/track/ABaseEarningArea.h"

namespace game::quests
{
namespace
{

RunStatic<std::optional<float>> CoinRewardMultiplier;

} // namespace

void CurrencyReward::Describe(TypeBuilder<CurrencyReward>& type)
{
    type.Field("isTimeSkip", &CurrencyReward::IsTimeSkip)
        .Field("amount", &CurrencyReward::CurrencyAmount)
        .Field("skipMinutes", &CurrencyReward::SkipMinutes)
        .Field("roundToLeadingDigits", &CurrencyReward::RoundToLeadingDigits)
        .Field("minValue", &CurrencyReward::MinValue);
}

float CurrencyReward::QuestCoinRewardMultiplier()
{
    if (!*CoinRewardMultiplier)
    {
        *CoinRewardMultiplier = 1.f;
        RemoteConfigFetcher::GetValue("quest_coin_reward_multiplier", [](const RemoteConfigValue& value) {
            *CoinRewardMultiplier = RemoteIfCredible("quest_coin_reward_multiplier", 1.f, value.Or(1.f), 0.f,
                                                     float(MaxCredibleFactor));
        });
    }
    return **CoinRewardMultiplier;
}

velk::CurrencyAmount CurrencyReward::GetValue() const
{
    if (!IsTimeSkip)
        return CurrencyAmount;
    velk::CurrencyAmount amount =
        ABaseEarningArea::Current()->ComputeEarningsAfterTimeSkip(SkipMinutes).Currency;
    const double rounded =
        MathHelper::RoundToXLeadingDigits(amount.Value, RoundToLeadingDigits, MathHelper::RoundingMode::Ceil);
    amount.Value = std::max(rounded, MinValue) * double(QuestCoinRewardMultiplier());
    return amount;
}

} // namespace game::quests
