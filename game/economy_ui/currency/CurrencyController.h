#pragma once

#include "framework/data/currency/CurrencyDisplay.h"
#include "game/shell/mode/GameModeDefinition.h"

namespace game
{

// Shows the display value of a currency that is chosen by its role, so that it changes with the game mode.
class CurrencyController : public CurrencyDisplay
{
public:
    static void Describe(TypeBuilder<CurrencyController>& type);

    GameModeCurrencyID GetCurrencyID() const { return _currencyID; }
    void SetCurrencyID(GameModeCurrencyID id);
    Signal<> SignalOnCurrencyIDChanged;

    bool AutoUpdate() const { return _autoUpdate; }
    void SetAutoUpdate(bool autoUpdate) { _autoUpdate = autoUpdate; }
    virtual void UpdateValue();

    void OnEnable() override;

private:
    void OnGameModeChanged();
    void OnDisplayValueChanged(CurrencyID currency, double, double);

    GameModeCurrencyID _currencyID = GameModeCurrencyID::Undefined;
    bool _autoUpdate = true;
};

// Counts up or down to each new value.
class CurrencyControllerRotating : public CurrencyController
{
public:
    using CurrencyController::SetCurrency;
    void SetCurrency(double amount) override;

private:
    void Show(double amount);
    std::optional<double> _currentDisplayAmount;
};

} // namespace game
