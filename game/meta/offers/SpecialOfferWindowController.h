#pragma once

#include "framework/data/timers/ITimerManager.h"
#include "game/meta/offers/SpecialOfferDisplay.h"
#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

// Shows one special offer until the player takes it, closes it, or its time is over. Opened without an
// offer's context it ends the running offer.
class SpecialOfferWindowController : public WindowControllerExtended
{
public:
    static void Describe(TypeBuilder<SpecialOfferWindowController>& type);

    void Close(bool offerBought);

    void OnCreate() override;
    void PrepareToOpenWindow(const Any& context) override;
    void OnWindowReady() override;
    void OnWindowClosed(bool onPreload) override;
    void HandleBackKeyPress() override { OnCloseClicked(); }

private:
    void OnCloseClicked() { Close(false); }
    void OnTimerStateChange(TimerState newState);

    Ref<Button> _closeButton;
    Ref<SpecialOfferDisplay> _specialOfferDisplay;
    SpecialOfferSource _source = SpecialOfferSource::Undefined;
    Ref<SpecialOfferRewardPack> _currentOffer;
    bool _isAnswered = true; // each opening gives one answer, whatever else happens while it closes
};

} // namespace game
