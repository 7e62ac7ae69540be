#include "game/economy_ui/currency/WindowPrimaryCurrencyItem.h"

#include "framework/data/currency/Currency.h"
#include "framework/data/currency/LargeCurrencyFormatter.h"
#include "game/shell/mode/GameMode.h"

namespace game
{

void WindowPrimaryCurrencyItem::Describe(TypeBuilder<WindowPrimaryCurrencyItem>& type)
{
    type.Base<AViewBehaviour>()
        .Field("controller", &WindowPrimaryCurrencyItem::_currencyController)
        .Field("animator", &WindowPrimaryCurrencyItem::_animator)
        .Field("particles", &WindowPrimaryCurrencyItem::_particles)
        .Field("particlesPerGain", &WindowPrimaryCurrencyItem::_particleNumPerEmission);
}

void WindowPrimaryCurrencyItem::OnShow()
{
    Ref<Currency> wallet = Currency::Instance();
    if (!wallet)
        return;
    if (Ref<GameMode> mode = GameMode::Current())
        _currencyController->SetCurrency(
            mode->PrimaryCurrency(),
            LargeCurrencyFormatter::RoundDown(wallet->GetCurrency(mode->PrimaryCurrency())));
    Listen(wallet->SignalOnCurrencyDisplayValueChange, &WindowPrimaryCurrencyItem::OnDisplayValueChanged);
}

void WindowPrimaryCurrencyItem::OnDisplayValueChanged(CurrencyID currency, double, double difference)
{
    if (currency != _currencyController->CurrentCurrencyID() || difference == 0 || !_animator)
        return;
    _animator->SetTrigger(difference > 0 ? "Flash" : "Spent");
    if (difference > 0 && _particles)
        _particles->Emit(_particleNumPerEmission);
}

} // namespace game
