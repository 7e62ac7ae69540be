#pragma once

#include "framework/core/sequence/Sequencer.h"
#include "framework/core/sequence/TweenActions.h"
#include "framework/view/notifications/InGameNotificationView.h"

namespace velk
{

// Brings in a notification card and takes it away again. The subclass decides how that looks.
class AInGameNotificationController : public Component
{
public:
    static void Describe(TypeBuilder<AInGameNotificationController>& type) { type.Base<Component>(); }

    // The card has left and can be used for another notification.
    Signal<AInGameNotificationController&> OnComplete;

    virtual InGameNotificationView& View() const = 0;
    virtual void StartAnimation(ISequencer& sequencer) = 0; // dispatches OnComplete once, at its end
    void OnDestroy() override;

protected:
    void OnSequenceComplete(ISequenceAction&);

    Ref<TweenSequenceAction> SequenceAction;
};

} // namespace velk
