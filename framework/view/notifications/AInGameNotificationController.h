#pragma once

#include "framework/core/sequence/Sequencer.h"
#include "framework/core/sequence/TweenActions.h"
#include "framework/view/notifications/InGameNotificationView.h"

namespace velk
{

// Brings a card and takes it away again. How it looks meanwhile is up to the subclass.
class AInGameNotificationController : public Component
{
public:
    static void Describe(TypeBuilder<AInGameNotificationController>& type) { type.Base<Component>(); }

    // It has left and may be used for another notification.
    Signal<AInGameNotificationController&> OnComplete;

    virtual InGameNotificationView& View() const = 0;
    virtual void StartAnimation(ISequencer& sequencer) = 0; // dispatches OnComplete once, at its end
    void OnDestroy() override;

protected:
    void OnSequenceComplete(ISequenceAction&);

    Ref<TweenSequenceAction> SequenceAction;
};

} // namespace velk
