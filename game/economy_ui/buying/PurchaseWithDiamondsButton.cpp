#include "game/economy_ui/buying/PurchaseWithDiamondsButton.h"

#include <algorithm>

#include "engine/ui/Canvas.h"
#include "framework/data/currency/Currency.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/hints/HintMessagesManager.h"
#include "game/shell/windows/WindowExtensions.h"

namespace game
{

void PurchaseWithDiamondsButton::Describe(TypeBuilder<PurchaseWithDiamondsButton>& type)
{
    using Self = PurchaseWithDiamondsButton;
    type.Base<AViewBehaviour>()
        .Field("cost", &Self::_diamondCost)
        .Field("button", &Self::_purchaseButton)
        .Field("graphic", &Self::_graphic)
        .Field("costText", &Self::_diamondCostText);
}

void PurchaseWithDiamondsButton::SetDiamondCost(int diamonds)
{
    _diamondCost = std::max(diamonds, 0); // a negative remote price would pay the player
    if (_diamondCostText)
        _diamondCostText->SetText(std::to_string(_diamondCost));
}

void PurchaseWithDiamondsButton::DisableWithMessage(const std::string& term)
{
    _isDisabledWithMessage = true;
    _disabledMessageTerm = term;
    if (_graphic)
        _graphic->SetAlpha(0.5f);
}

void PurchaseWithDiamondsButton::ReEnable()
{
    _isDisabledWithMessage = false;
    _disabledMessageTerm.clear();
    if (_graphic)
        _graphic->SetAlpha(1.f);
}

void PurchaseWithDiamondsButton::OnShow()
{
    AViewBehaviour::OnShow();
    Listen(_purchaseButton->OnClick, &PurchaseWithDiamondsButton::OnPurchaseClicked);
    SetDiamondCost(_diamondCost);
}

void PurchaseWithDiamondsButton::OnPurchaseClicked()
{
    Currency& wallet = *Currency::Instance();
    if (_isDisabledWithMessage)
    {
        HintMessagesManager::Refuse(_purchaseButton->Owner(), _disabledMessageTerm);
        return;
    }
    if (HintMessagesManager::RefuseIfEventIsOver(_purchaseButton->Owner()))
        return;
    if (!wallet.HasEnoughCurrency(CurrencyID::Diamonds, _diamondCost))
    {
        MergerGame::WindowExt()->OnInsufficientGems();
        return;
    }
    wallet.SpendCurrency(CurrencyID::Diamonds, _diamondCost, true);
    OnPurchaseSuccess();
    SignalOnPurchaseSuccess.Dispatch();
}

} // namespace game
