#include "game/economy_ui/currency/CurrencyFlyInAnimator.h"

#include "framework/data/currency/Currency.h"
#include "game/shell/layout/GUIPositionTweener.h"

namespace game
{
namespace
{

constexpr float FlightDuration = 0.75f; // seconds
constexpr float ScaleIncrease = 2;
constexpr float DelayAfterArrival = 3;

} // namespace

void CurrencyFlyInAnimator::Describe(TypeBuilder<CurrencyFlyInAnimator>& type)
{
    type.Base<Component>().Field("amount", &CurrencyFlyInAnimator::_amountDisplay);
}

void CurrencyFlyInAnimator::OnStart()
{
    Component::OnStart();
    if (_amountDisplay)
        _amountDisplay->SetCurrency(CarriedAmount);
    _tweener = GUIPositionTweener::Tween(&Owner(), _target ? _target->IconPosition() : Owner().Position(),
                                         FlightDuration, ScaleIncrease, DelayAfterArrival);
    _tweener->Delay = Delay;
    _tweener->SignalOnDestinationReached.Add({this, &CurrencyFlyInAnimator::Deliver});
    _tweener->SignalOnFinished.Add({this, &CurrencyFlyInAnimator::Finish});
}

void CurrencyFlyInAnimator::SetTargetCurrencyOverlayItem(CurrencyOverlayItem& item)
{
    _target = &item;
    if (_tweener)
        _tweener->SetTargetPosInScreenSpace(item.IconPosition());
}

void CurrencyFlyInAnimator::Deliver()
{
    if (std::exchange(_destinationReached, true))
        return;
    if (Ref<Currency> wallet = Currency::Instance())
        wallet->AddCurrencyDisplayValue(CarriedAmount.ID, CarriedAmount.Value);
}

void CurrencyFlyInAnimator::Finish()
{
    SignalOnFinished.Dispatch(*this);
    Destroy(&Owner());
}

} // namespace game
