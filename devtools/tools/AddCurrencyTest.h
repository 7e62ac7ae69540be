#pragma once

#include <limits>

#include "devtools/tools/ADebugButton.h"

namespace devtools
{

// Gives some of one currency of the current mode, flying in from the button. Without a currency it gives
// experience.
class AddCurrencyTest : public ADebugButton
{
public:
    static void Describe(TypeBuilder<AddCurrencyTest>& type);

    GameModeCurrencyID ID = GameModeCurrencyID::Undefined;
    double FixedValueToAdd = std::numeric_limits<double>::max() / 5;

    // Gives an exact amount, without the flight.
    static void AddCurrency(GameModeCurrencyID id, double amount);
    static double GetCurrentCurrency(GameModeCurrencyID id); // for experience: what the next level needs
    void AddFixedValue() { AddCurrency(ID, FixedValueToAdd); }
    void AddMaxDouble() { AddCurrency(ID, std::numeric_limits<double>::max()); }

protected:
    void OnClick() override;
};

} // namespace devtools
