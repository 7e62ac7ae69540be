#include "game/economy_ui/currency/CurrencyController.h"

#include <algorithm>

#include "engine/motion/Tween.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/currency/LargeCurrencyFormatter.h"
#include "game/shell/mode/GameMode.h"

namespace game
{
namespace
{

constexpr float InterpDuration = 0.5f; // seconds

}

void CurrencyController::Describe(TypeBuilder<CurrencyController>& type)
{
    type.Base<CurrencyDisplay>()
        .Field("CurrencyID", &CurrencyController::_currencyID)
        .Field("AutoUpdate", &CurrencyController::_autoUpdate);
}

void CurrencyController::SetCurrencyID(GameModeCurrencyID id)
{
    _currencyID = id;
    UpdateGraphic(GameMode::GetGameModeCurrency(id));
    UpdateValue();
    SignalOnCurrencyIDChanged.Dispatch();
}

void CurrencyController::UpdateValue()
{
    Ref<Currency> wallet = Currency::Instance();
    if (wallet && CurrentCurrencyID() != CurrencyID::Undefined)
        // Spending while a gain is still flying can make it negative.
        SetCurrency(
            std::max(0., LargeCurrencyFormatter::RoundDown(wallet->GetDisplayValue(CurrentCurrencyID()))));
}

void CurrencyController::OnEnable()
{
    CurrencyDisplay::OnEnable();
    UpdateGraphic(GameMode::GetGameModeCurrency(_currencyID));
    Listen(GameMode::OnGameModeChanged(), &CurrencyController::OnGameModeChanged);
    if (Ref<Currency> wallet = Currency::Instance())
        Listen(wallet->SignalOnCurrencyDisplayValueChange, &CurrencyController::OnDisplayValueChanged);
    if (_autoUpdate)
        UpdateValue();
}

void CurrencyController::OnGameModeChanged()
{
    if (_autoUpdate)
        SetCurrencyID(_currencyID);
}

void CurrencyController::OnDisplayValueChanged(CurrencyID currency, double, double)
{
    if (_autoUpdate && currency == CurrentCurrencyID())
        UpdateValue();
}

// ---- Rotating -----------------------------------------------------------------------------------

void CurrencyControllerRotating::SetCurrency(double amount)
{
    Tween::KillOf(this);
    if (!_currentDisplayAmount)
        return Show(amount);
    Tween::To([this] { return *_currentDisplayAmount; }, [this](double value) { Show(value); }, amount,
              InterpDuration)
        .Ease(Ease::OutSine)
        .Target(this)
        .OnComplete({this, [this, amount] { Show(amount); }});
}

void CurrencyControllerRotating::Show(double amount)
{
    _currentDisplayAmount = amount;
    CurrencyController::SetCurrency(LargeCurrencyFormatter::RoundDown(amount));
}

} // namespace game
