#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Framework.h"

namespace game
{

// The close button of our own ads, which may only appear after a countdown.
class SimulatedAdCountdownCloseButton : public Component
{
public:
    static void Describe(TypeBuilder<SimulatedAdCountdownCloseButton>& type);

    Button* AssociatedButton() const { return _associatedButton; }
    bool CanClose() const { return _associatedButton && _associatedButton->Owner().IsActiveSelf(); }

    // Shows a countdown only if the remote values ask for one.
    void Initialize(bool allowCountdown);
    void EnableCloseButton();

private:
    Routine CountdownAnimation();

    int _countDownTime = 5; // seconds
    Ref<Button> _associatedButton;
    Ref<Image> _countdownImage; // empties during the countdown
    Ref<AText> _countdownText;
    RoutineHandle _countdown;
};

} // namespace game
