#pragma once

#include <vector>

#include "engine/core/Type.h"
#include "framework/data/currency/CurrencyID.h"

namespace velk
{

// An amount of one currency: a price, a reward or a cost.
struct CurrencyAmount
{
    static void Describe(TypeBuilder<CurrencyAmount>& type);

    CurrencyID ID = CurrencyID::Undefined;
    double Value = 0;

    std::string ToCustomString() const; // "Coins:5"

    // Adds to the entry of the same currency or appends one. Amounts of 0 or less are ignored.
    static void AddCurrencyAmount(std::vector<CurrencyAmount>& amounts, const CurrencyAmount& added);

    friend CurrencyAmount operator*(double factor, const CurrencyAmount& amount)
    {
        return {amount.ID, factor * amount.Value};
    }
    friend bool operator==(const CurrencyAmount&, const CurrencyAmount&) = default;
};

} // namespace velk
