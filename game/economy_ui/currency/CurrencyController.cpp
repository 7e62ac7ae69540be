#include "game/economy_ui/currency/CurrencyController.h"

#include "engine/motion/Tween.h"
#include "framework/data/currency/Currency.h"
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

void CurrencyController::SetAutoUpdate(bool autoUpdate)
{
    _autoUpdate = autoUpdate;
    Listen(autoUpdate);
}

void CurrencyController::UpdateValue()
{
    Ref<Currency> wallet = Currency::Instance();
    if (wallet && CurrentCurrencyID() != CurrencyID::Undefined)
        // Spending while a gain still flies can leave less than nothing.
        SetCurrency(std::max(0., wallet->GetDisplayValue(CurrentCurrencyID())));
}

void CurrencyController::OnEnable()
{
    CurrencyDisplay::OnEnable();
    UpdateGraphic(GameMode::GetGameModeCurrency(_currencyID));
    if (!_autoUpdate)
        return;
    Listen(true);
    UpdateValue();
}

void CurrencyController::OnDisable()
{
    Listen(false);
    CurrencyDisplay::OnDisable();
}

void CurrencyController::Listen(bool listen)
{
    const Action<> onModeChanged{this, &CurrencyController::OnGameModeChanged};
    listen ? GameMode::OnGameModeChanged().Add(onModeChanged)
           : GameMode::OnGameModeChanged().Remove(onModeChanged);
    Ref<Currency> wallet = Currency::Instance();
    if (!wallet)
        return;
    const Action<CurrencyID, double, double> onValueChanged{this, &CurrencyController::OnDisplayValueChanged};
    listen ? wallet->SignalOnCurrencyDisplayValueChange.Add(onValueChanged)
           : wallet->SignalOnCurrencyDisplayValueChange.Remove(onValueChanged);
}

void CurrencyController::OnDisplayValueChanged(CurrencyID currency, double, double)
{
    if (currency == CurrentCurrencyID())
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
        .OnComplete({this, [this, amount]
                     {
                         Show(amount);
                     }});
}

void CurrencyControllerRotating::Show(double amount)
{
    _currentDisplayAmount = amount;
    CurrencyController::SetCurrency(amount);
}

} // namespace game
