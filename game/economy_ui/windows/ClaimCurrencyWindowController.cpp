#include "game/economy_ui/windows/ClaimCurrencyWindowController.h"

#include "game/shell/windows/ClaimCurrencyContext.h"
#include "game/skins/SoundModel.h"

namespace game
{

void ClaimCurrencyWindowController::Describe(TypeBuilder<ClaimCurrencyWindowController>& type)
{
    type.Base<WindowControllerExtended>()
        .Field("amount", &ClaimCurrencyWindowController::_amountDisplay)
        .Field("icon", &ClaimCurrencyWindowController::_currencyIconDisplay);
}

void ClaimCurrencyWindowController::PrepareToOpenWindow(const Any& context)
{
    WindowControllerExtended::PrepareToOpenWindow(context);
    ClaimCurrencyContext claim;
    if (const auto* typed = context.TryGet<ClaimCurrencyContext>())
        claim = *typed;
    else if (const auto* amount = context.TryGet<CurrencyAmount>())
        claim.CurrencyAmount = *amount;
    if (_amountDisplay)
    {
        _amountDisplay->SetCurrency(claim.CurrencyAmount);
        _currencyIconDisplay->SetSpriteSize(claim.SpriteSize);
        _currencyIconDisplay->SetCurrency(claim.CurrencyAmount.ID);
    }
    SoundModel::Play(&SoundModel::CashRegister);
}

} // namespace game
