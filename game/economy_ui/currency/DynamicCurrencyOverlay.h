#pragma once

#include "game/economy_ui/currency/CurrencyOverlay.h"
#include "game/economy_ui/currency/DynamicCurrencyOverlayItem.h"

namespace game
{

// Its items slide in when they are requested or when coins fly to them, and out again a little later.
class DynamicCurrencyOverlay : public CurrencyOverlay
{
public:
    static void Describe(TypeBuilder<DynamicCurrencyOverlay>& type);

    void WillRequireCurrencies(const std::vector<GameModeCurrencyID>& currencies) override;
    void SetWindowCurrencies(const std::optional<std::vector<GameModeCurrencyID>>& currencies) override;

    void OnStart() override;

private:
    void OnGameModeStartChanging();

    std::vector<GameModeCurrencyID> _currencyOrder; // from left to right
};

} // namespace game
