#pragma once

#include "engine/core/Component.h"
#include "engine/core/Signal.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/core/Engine.h"

namespace velk
{

// One question, on a pop-up of its own that goes with the answer. A template needs all three buttons; at
// first accept and reject are shown. It hears no answer before it could be read: a second tap on the question
// before must not answer this one.
class ConsentController : public Component
{
public:
    static void Describe(TypeBuilder<ConsentController>& type);

    Event<bool> OnConsentResult; // true: accepted

    void SetAcceptOnlyMode();
    void SetContinueOnlyMode(); // what continues without a choice, rejects

    void OnCreate() override;

private:
    void Accept() { Answer(true); }
    void Reject() { Answer(false); }
    void Answer(bool accepted);
    Routine HearAnswersOnceItStandsStill();

    Ref<Button> _AcceptButton, _RejectButton, _ContinueButton;
    Ref<CanvasGroup> _answers; // above the buttons; none: they are heard at once
};

} // namespace velk
