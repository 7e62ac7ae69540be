#pragma once

#include "game/meta/rewards/RewardFactory.h"

namespace velk
{
class CurrencyDisplay;
}

namespace game
{

// Shows any one-shot reward in a display made for amounts of money.
void DisplayReward(velk::CurrencyDisplay& display, RewardType rewardType, double rewardAmount);

} // namespace game
