#pragma once

#include <vector>

#include "engine/core/Type.h"
#include "framework/data/currency/CurrencyID.h"

namespace velk
{

// So much of one currency: prices, rewards, costs.
struct CurrencyAmount
{
    static void Describe(TypeBuilder<CurrencyAmount>& type);

    CurrencyID ID = CurrencyID::Undefined;
    double Value = 0;

    std::string ToCustomString() const; // "Coins:5"

    // Raises the entry of the same currency or appends one. Nothing happens for amounts of 0 or less.
    static void AddCurrencyAmount(std::vector<CurrencyAmount>& amounts, const CurrencyAmount& added);

    friend CurrencyAmount operator*(double factor, const CurrencyAmount& amount)
    {
        return {amount.ID, factor * amount.Value};
    }
    friend bool operator==(const CurrencyAmount&, const CurrencyAmount&) = default;
};

} // namespace velk
