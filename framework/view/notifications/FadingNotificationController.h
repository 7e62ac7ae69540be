#pragma once

#include "engine/ui/CanvasGroup.h"
#include "framework/view/notifications/AInGameNotificationController.h"

namespace velk
{

// Fades in, stays a while and fades out again. Its icon pops up a little later.
class FadingNotificationController : public AInGameNotificationController
{
public:
    static void Describe(TypeBuilder<FadingNotificationController>& type);

    InGameNotificationView& View() const override { return *_view; }
    void StartAnimation(ISequencer& sequencer) override;

private:
    Ref<InGameNotificationView> _view;
    Ref<CanvasGroup> _canvasGroup;
    float _fadeDuration = 0.25f, _stayDuration = 3; // seconds
};

} // namespace velk
