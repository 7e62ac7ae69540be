#pragma once

#include <optional>
#include <vector>

#include "game/shell/mode/GameModeDefinition.h"

namespace game
{

// The bar that shows the player's money above screens and windows.
class ICurrencyOverlay
{
public:
    virtual ~ICurrencyOverlay() = default;
    // Shows the currencies that the screen or window in front wants; without any, the bar is empty.
    virtual void SetWindowCurrencies(const std::optional<std::vector<GameModeCurrencyID>>& currencies) = 0;
    // These currencies will be needed soon, so they should start to fly in.
    virtual void WillRequireCurrencies(const std::vector<GameModeCurrencyID>& currencies) = 0;
    // The player has too little of it: the amount turns red and shakes, if the bar shows it.
    virtual void AnimateNotEnoughCurrency(GameModeCurrencyID currency) = 0;
};

} // namespace game
