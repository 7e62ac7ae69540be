#include "framework/core/sequence/Actions.h"

namespace velk
{

// ---- Routines ------------------------------------------------------------------------------------

void ARoutineSequenceAction::Update(float parentDeltaTime)
{
    DeltaTime = GetLocalDeltaTime(parentDeltaTime);
    if (!IsPlaying())
    {
        if (!IsIdle() || ConsumeDelay(DeltaTime))
            return;
        Play();
        if (!IsPlaying())
            return;
    }

    auto routine = _activeRoutine;
    if (routine->Step() || routine != _activeRoutine) // its own step may have completed or reset the action
        return;
    _activeRoutine = nullptr;
    HandleRoutineCompleted();
    SetAsComplete();
}

void ARoutineSequenceAction::Play()
{
    if (!_activeRoutine)
    {
        _activeRoutine = std::make_shared<Routine>(RoutineMethod());
        HandleRoutineStarted();
    }
    ASequenceAction::Play();
}

void ARoutineSequenceAction::Complete(bool)
{
    if (IsCompleted())
        return;
    _activeRoutine = nullptr;
    SetAsComplete();
}

void ARoutineSequenceAction::Kill(bool complete)
{
    if (IsCompleted())
        return;
    _activeRoutine = nullptr;
    ASequenceAction::Kill(complete);
}

bool ARoutineSequenceAction::Reset(float delay, bool completeActiveTween, bool withCallbacks)
{
    bool wasDisposed = ASequenceAction::Reset(delay, completeActiveTween, withCallbacks);
    _activeRoutine = nullptr;
    return wasDisposed;
}

Routine WaitWhileSequenceAction::RoutineMethod()
{
    while (_keepWaitingPredicate())
        co_await NextFrame();
}

Routine WaitingSequenceAction::RoutineMethod()
{
    while (!IsFinished)
        co_await NextFrame();
}

// ---- One-shots -----------------------------------------------------------------------------------

void ADelayedSequenceAction::Update(float parentDeltaTime)
{
    if (ConsumeDelay(GetLocalDeltaTime(parentDeltaTime)))
        return;
    if (IsIdle())
        Play();
    InvokeAction(true);
    if (IsActive() && !IsCompleted()) // it may have ended itself
        SetAsComplete();
}

void ADelayedSequenceAction::Complete(bool withCallbacks)
{
    if (IsCompleted())
        return;
    InvokeAction(withCallbacks);
    SetAsComplete();
}

// The callback may complete or kill its own track, and so this action.
void CallbackSequenceAction::InvokeAction(bool withCallbacks)
{
    if (!withCallbacks || std::exchange(_isCalling, true))
        return;
    const Action<> callback = _callback;
    callback();
    _isCalling = false;
}

void CallbackSequenceAction::Dispose()
{
    _callback = {};
    ADelayedSequenceAction::Dispose();
}

} // namespace velk
