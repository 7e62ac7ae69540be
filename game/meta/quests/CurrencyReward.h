#pragma once

#include "framework/data/currency/CurrencyAmount.h"
#include "game/Framework.h"

// In a namespace of its own, because there is also a `velk::CurrencyReward`.
namespace game::quests
{

// What a quest pays: a fixed amount, or what the player earns in some minutes.
struct CurrencyReward
{
    static void Describe(TypeBuilder<CurrencyReward>& type);

    velk::CurrencyAmount GetValue() const; // as of now

    bool IsTimeSkip = false;
    velk::CurrencyAmount CurrencyAmount{CurrencyID::Diamonds, 3};
    float SkipMinutes = 2;
    int RoundToLeadingDigits = 2;
    double MinValue = 900; // of a time skip

    // For time skips only. Remote value "quest_coin_reward_multiplier".
    static float QuestCoinRewardMultiplier();
};

} // namespace game::quests
