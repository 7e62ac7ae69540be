#include "game/economy_ui/currency/DynamicCurrencyOverlay.h"

#include "game/shell/mode/GameMode.h"

namespace game
{

void DynamicCurrencyOverlay::Describe(TypeBuilder<DynamicCurrencyOverlay>& type)
{
    type.Base<CurrencyOverlay>().Field("order", &DynamicCurrencyOverlay::_currencyOrder);
}

void DynamicCurrencyOverlay::OnStart()
{
    CurrencyOverlay::OnStart();
    // Otherwise the bar would cover the picture that hides the change. The main screen requests it again.
    GameMode::OnGameModeStartChanging().Add({this, &DynamicCurrencyOverlay::OnGameModeStartChanging});
}

void DynamicCurrencyOverlay::OnGameModeStartChanging()
{
    for (const Ref<CurrencyOverlayItem>& item : CurrencyItems)
        static_cast<DynamicCurrencyOverlayItem&>(*item).HideImmediately();
}

void DynamicCurrencyOverlay::WillRequireCurrencies(const std::vector<GameModeCurrencyID>& currencies)
{
    for (const Ref<CurrencyOverlayItem>& item : CurrencyItems)
        if (std::ranges::find(currencies, item->CurrencyController->GetCurrencyID()) == currencies.end())
            static_cast<DynamicCurrencyOverlayItem&>(*item).SetRequested(false);
}

void DynamicCurrencyOverlay::SetWindowCurrencies(
    const std::optional<std::vector<GameModeCurrencyID>>& currencies)
{
    WillRequireCurrencies(currencies.value_or(std::vector<GameModeCurrencyID>()));
    if (!currencies)
        return;
    for (GameModeCurrencyID id : *currencies)
        if (IsDisplayedInBar(id))
            static_cast<DynamicCurrencyOverlayItem&>(GetCurrencyOverlayItemByCurrencyID(id))
                .SetRequested(true);
    for (GameModeCurrencyID id : _currencyOrder)
        for (const Ref<CurrencyOverlayItem>& item : CurrencyItems)
            if (item->CurrencyController->GetCurrencyID() == id)
                item->Owner().SetAsLastSibling();
    AimFlyIns();
}

} // namespace game
