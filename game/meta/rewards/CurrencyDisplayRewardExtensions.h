#pragma once

#include "game/meta/rewards/RewardFactory.h"

namespace velk
{
class CurrencyDisplay;
}

namespace game
{

// Shows any one-shot reward where else an amount of money stands.
void DisplayReward(velk::CurrencyDisplay& display, RewardType rewardType, double rewardAmount);

} // namespace game
