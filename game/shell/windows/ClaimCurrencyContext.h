#pragma once

#include "framework/data/currency/CurrencyAmount.h"
#include "framework/data/currency/CurrencyDefinition.h"
#include "game/Framework.h"

namespace game
{

// What the window "ClaimCurrency" shows. Whoever opens it pays out the amount after it has closed.
struct ClaimCurrencyContext
{
    velk::CurrencyAmount CurrencyAmount;
    velk::SpriteSize SpriteSize = velk::SpriteSize::RewardMajor;
};

} // namespace game
