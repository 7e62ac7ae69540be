#include "framework/view/notifications/AInGameNotificationController.h"

namespace velk
{

void AInGameNotificationController::OnDestroy()
{
    if (SequenceAction && SequenceAction->IsActive())
        SequenceAction->Kill();
    Component::OnDestroy();
}

void AInGameNotificationController::OnSequenceComplete(ISequenceAction&)
{
    SequenceAction->OnComplete.Remove({this, &AInGameNotificationController::OnSequenceComplete});
    OnComplete.Dispatch(*this);
}

} // namespace velk
