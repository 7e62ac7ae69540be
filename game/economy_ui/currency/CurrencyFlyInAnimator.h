#pragma once

#include "game/economy_ui/currency/CurrencyOverlayItem.h"

namespace game
{

class GUIPositionTweener;

// An icon that flies to the bar. The amount on the screen includes what it carries once it has arrived.
class CurrencyFlyInAnimator : public Component
{
public:
    static void Describe(TypeBuilder<CurrencyFlyInAnimator>& type);

    CurrencyAmount CarriedAmount;
    float Delay = 0; // seconds
    Signal<CurrencyFlyInAnimator&> SignalOnFinished;

    bool DestinationReached() const { return _destinationReached; }
    // The target may change on the way.
    void SetTargetCurrencyOverlayItem(CurrencyOverlayItem& item);
    void Deliver(); // does nothing the second time

    void OnStart() override;

private:
    void Finish();

    Ref<CurrencyDisplay> _amountDisplay;
    Ref<CurrencyOverlayItem> _target;
    Ref<GUIPositionTweener> _tweener;
    bool _destinationReached = false;
};

} // namespace game
