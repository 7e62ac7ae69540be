#pragma once

#include "engine/core/Component.h"
#include "engine/core/Signal.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/core/Engine.h"

namespace velk
{

// One question, on its own pop-up, which is destroyed with the answer. A template needs all three buttons; at
// first, accept and reject are shown. Answers are ignored until the question could be read: a second tap on
// the previous question must not answer this one.
class ConsentController : public Component
{
public:
    static void Describe(TypeBuilder<ConsentController>& type);

    Event<bool> OnConsentResult; // true if accepted

    void SetAcceptOnlyMode();
    void SetContinueOnlyMode(); // continuing without a choice counts as rejecting

    void OnCreate() override;

private:
    void Accept() { Answer(true); }
    void Reject() { Answer(false); }
    void Answer(bool accepted);
    Routine EnableAnswersAfterDelay();

    Ref<Button> _AcceptButton, _RejectButton, _ContinueButton;
    Ref<CanvasGroup> _answers; // parent of the buttons; if null, they work immediately
};

} // namespace velk
