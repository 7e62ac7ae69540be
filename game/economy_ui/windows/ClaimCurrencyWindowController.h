#pragma once

#include "framework/data/currency/CurrencyDisplay.h"
#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

// Presents an amount that the player is about to get. It opens with a ClaimCurrencyContext or a bare amount.
class ClaimCurrencyWindowController : public WindowControllerExtended
{
public:
    static void Describe(TypeBuilder<ClaimCurrencyWindowController>& type);

    void PrepareToOpenWindow(const Any& context) override;

private:
    Ref<CurrencyDisplay> _amountDisplay; // may be null
    Ref<CurrencyIconDisplay> _currencyIconDisplay;
};

} // namespace game
