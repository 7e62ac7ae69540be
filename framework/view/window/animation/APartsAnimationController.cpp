#include "framework/view/window/animation/APartsAnimationController.h"

namespace velk
{

void APartsAnimationController::Describe(TypeBuilder<APartsAnimationController>& type)
{
    type.Base<AWindowAnimationController>().Field("framesBeforeOpening",
                                                  &APartsAnimationController::OpenAnimationFramesDelay);
}

void APartsAnimationController::SetToOpenedState()
{
    ShowPose(true);
    _state = WindowAnimationState::Opened;
}

void APartsAnimationController::SetToClosedState()
{
    ShowPose(false);
    _state = WindowAnimationState::Closed;
}

bool APartsAnimationController::StartOpenAnimation(Action<> callback)
{
    FinishAnimation();
    _finishedCallback = std::move(callback);
    if (HasOpeningParts())
        SetToClosedState();
    _state = WindowAnimationState::Opening;
    if (OpenAnimationFramesDelay <= 0 || !HasOpeningParts())
    {
        Begin(_state);
        return true;
    }
    _delayRoutine = Start(BeginAfterDelay());
    if (!_delayRoutine.IsRunning())
        FinishAnimation(); // the window is inactive
    return true;
}

Routine APartsAnimationController::BeginAfterDelay()
{
    for (int frame = 0; frame < OpenAnimationFramesDelay; ++frame)
        co_await NextFrame();
    Begin(WindowAnimationState::Opening);
}

bool APartsAnimationController::StartCloseAnimation(Action<> callback)
{
    FinishAnimation();
    _finishedCallback = std::move(callback);
    Begin(WindowAnimationState::Closing);
    return true;
}

// The start itself counts as a part, since the others may finish while they are being started.
void APartsAnimationController::Begin(WindowAnimationState state)
{
    _state = state;
    _unfinishedParts = 1;
    StartParts(state == WindowAnimationState::Opening);
    PartFinished();
}

void APartsAnimationController::PartFinished()
{
    if (_unfinishedParts > 0 && --_unfinishedParts == 0)
        Report();
}

void APartsAnimationController::FinishAnimation()
{
    if (!IsAnimating())
        return;
    _delayRoutine.Stop();
    _unfinishedParts = 0; // ignores what the parts report from now on
    StopParts();
    ShowPose(_state == WindowAnimationState::Opening);
    Report();
}

void APartsAnimationController::Report()
{
    const bool open = _state == WindowAnimationState::Opening;
    _state = open ? WindowAnimationState::Opened : WindowAnimationState::Closed;
    const Action<> callback = std::exchange(_finishedCallback, {});
    if (open)
    {
        callback();
        OnOpenAnimationFinishedSignal.Dispatch();
    }
    else
    {
        OnCloseAnimationFinishedSignal.Dispatch();
        callback();
    }
}

// A delay or an animator that is switched off with the window would never report.
void APartsAnimationController::OnDisable()
{
    FinishAnimation();
}

} // namespace velk
