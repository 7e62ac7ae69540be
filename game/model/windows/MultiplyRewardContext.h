#pragma once

#include <string>

#include "framework/data/currency/CurrencyAmount.h"
#include "framework/view/localization/LocalizationTermSelector.h"
#include "game/Framework.h"

namespace game
{

// What the window "MultiplyReward" offers: more of a reward for a video. The code that opens it pays.
struct MultiplyRewardContext
{
    CurrencyAmount BaseRewardAmount;
    CurrencyAmount MultipliedRewardAmount;
    std::string HintTerm;
    std::string VideoLocationID;
    std::string AnalyticsResultEventID; // for the code that opened the window
    int Multiplier;
};

struct MultiplyRewardResult
{
    CurrencyAmount BaseRewardAmount;
    CurrencyAmount MultipliedRewardAmount;
    bool Multiplied;
    int OfferedMultiplier;
};

// The offer as designers set it, without an amount.
struct MultiplyRewardPreset
{
    static void Describe(TypeBuilder<MultiplyRewardPreset>& type);

    MultiplyRewardContext GetContextInstance(const CurrencyAmount& baseRewardAmount) const;

    LocalizationTermSelector HintTerm;
    int Multiplier = 2;
    std::string VideoLocationID;
    std::string AnalyticsResultEventID;
};

} // namespace game
