#include "game/meta/crosspromo/ClaimCrossPromoWindowController.h"

#include "game/skins/SoundModel.h"

namespace game
{

void ClaimCrossPromoWindowController::Describe(TypeBuilder<ClaimCrossPromoWindowController>& type)
{
    using Self = ClaimCrossPromoWindowController;
    type.Base<WindowControllerExtended>()
        .Field("gameName", &Self::_appNameDisplay)
        .Field("amount", &Self::_amountDisplay)
        .Field("currencyIcon", &Self::_currencyIconDisplay);
}

void ClaimCrossPromoWindowController::PrepareToOpenWindow(const ClaimCrossPromoContext& context)
{
    _amountDisplay->SetCurrency(context.Reward);
    _appNameDisplay->SetText(context.Package->Name);
    _currencyIconDisplay->SetCurrency(context.Reward.ID);
    SoundModel::Play(&SoundModel::CashRegister);
}

} // namespace game
