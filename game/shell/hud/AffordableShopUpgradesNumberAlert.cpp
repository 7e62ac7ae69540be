#include "game/shell/hud/AffordableShopUpgradesNumberAlert.h"

#include "framework/data/currency/Currency.h"
#include "game/model/economy/Economy.h"
#include "game/shell/mode/GameMode.h"

namespace game
{

void NumberAlertHintDisplay::Describe(TypeBuilder<NumberAlertHintDisplay>& type)
{
    type.Base<Component>()
        .Field("text", &NumberAlertHintDisplay::_numberText)
        .Field("canvasGroup", &NumberAlertHintDisplay::_canvasGroup);
}

void NumberAlertHintDisplay::SetAlertNumber(int number)
{
    _numberText->SetText(std::to_string(number));
    _canvasGroup->SetAlpha(number > 0 ? 1.f : 0.f);
}

void AffordableShopUpgradesNumberAlert::Describe(TypeBuilder<AffordableShopUpgradesNumberAlert>& type)
{
    type.Base<AAutoGameModeBehaviour>().Field(
        "badge", &AffordableShopUpgradesNumberAlert::NumberAlertHintDisplay, Field::Main);
}

void AffordableShopUpgradesNumberAlert::OnShow()
{
    AAutoGameModeBehaviour::OnShow();
    if (Ref<Currency> wallet = Currency::Instance())
        Listen(wallet->SignalOnCurrencyChange, &AffordableShopUpgradesNumberAlert::OnCurrencyChanged);
}

// Events have coins of their own.
void AffordableShopUpgradesNumberAlert::OnCurrencyChanged(CurrencyID currency, double, double, glm::vec3)
{
    if (GameMode && currency == GameMode->PrimaryCurrency())
        Refresh();
}

void AffordableShopUpgradesNumberAlert::Refresh()
{
    const double coins = Currency::Instance()->GetCurrency(GameMode->PrimaryCurrency());
    NumberAlertHintDisplay->SetAlertNumber(GameMode->Economy().GetNumAffordableUpgradeTypes(coins));
}

} // namespace game
