#include "framework/core/sequence/Actions.h"

namespace velk
{
namespace
{

bool IsIdle(const ASequenceAction& action)
{
    return !action.IsPlaying() && !action.IsPaused() && !action.IsCompleted();
}

} // namespace

// ---- Routines ------------------------------------------------------------------------------------

void ARoutineSequenceAction::Update(float parentDeltaTime)
{
    DeltaTime = GetLocalDeltaTime(parentDeltaTime);
    if (!IsPlaying())
    {
        if (!IsIdle(*this) || ConsumeDelay(DeltaTime))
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
    if (IsIdle(*this))
        Play();
    InvokeAction(true);
    SetAsComplete();
}

void ADelayedSequenceAction::Complete(bool withCallbacks)
{
    if (IsCompleted())
        return;
    InvokeAction(withCallbacks);
    SetAsComplete();
}

void CallbackSequenceAction::InvokeAction(bool withCallbacks)
{
    if (withCallbacks)
        _callback();
}

void CallbackSequenceAction::Dispose()
{
    _callback = {};
    ADelayedSequenceAction::Dispose();
}

// ---- Tweens --------------------------------------------------------------------------------------

TweenSequenceAction::TweenSequenceAction(Tween tween, float delay)
{
    SetDelay(delay);
    SetTween(std::move(tween));
}

void TweenSequenceAction::SetTween(Tween tween)
{
    if (!tween)
        throw ArgumentNull("tween");
    _tween = std::move(tween);
    _tween.OnComplete({this, &TweenSequenceAction::OnTweenCompleted}).Pause();
}

void TweenSequenceAction::OnTweenCompleted()
{
    _tween.Remove({this, &TweenSequenceAction::OnTweenCompleted});
    HandleTweenCompleted();
    SetAsComplete();
}

bool TweenSequenceAction::Reset(Tween tween, float delay, bool completeActiveTween, bool withCallbacks)
{
    bool wasDisposed = Reset(delay, completeActiveTween, withCallbacks);
    SetTween(std::move(tween));
    return wasDisposed;
}

void TweenSequenceAction::Update(float parentDeltaTime)
{
    if (IsIdle(*this) && !ConsumeDelay(GetLocalDeltaTime(parentDeltaTime)))
        Play();
}

void TweenSequenceAction::Play()
{
    _tween.TimeScale(TimeScale()).Play();
    ASequenceAction::Play();
}

void TweenSequenceAction::Pause()
{
    _tween.Pause();
    ASequenceAction::Pause();
}

void TweenSequenceAction::Complete(bool withCallbacks)
{
    if (IsCompleted())
        return;
    Tween tween = _tween; // still ours while its completion handler runs
    tween.Complete(withCallbacks);
    _tween = {};
    if (!IsCompleted())
        SetAsComplete();
}

void TweenSequenceAction::Kill(bool complete)
{
    if (!complete)
        _tween.Remove({this, &TweenSequenceAction::OnTweenCompleted});
    Tween tween = _tween;
    tween.Kill(complete);
    _tween = {};
    ASequenceAction::Kill(complete);
}

void TweenSequenceAction::DisposeActionOnReset()
{
    _tween.Remove({this, &TweenSequenceAction::OnTweenCompleted});
    _tween.Kill();
    _tween = {};
}

void TweenSequenceAction::OnTimeScaleChanged()
{
    _tween.TimeScale(TimeScale());
}

void CustomTweenSequenceAction::Update(float parentDeltaTime)
{
    DeltaTime = GetLocalDeltaTime(parentDeltaTime);
    if (!ConsumeDelay(DeltaTime) && IsIdle(*this))
        Play();
}

void CustomTweenSequenceAction::StartAnimation()
{
    if (!TryGetAnimation(_tween))
    {
        _tween = {};
        HandleActionCompleted();
        SetAsComplete();
        return;
    }
    _tween.TimeScale(TimeScale()).OnComplete({this, &CustomTweenSequenceAction::OnTweenCompleted}).Play();
}

void CustomTweenSequenceAction::OnTweenCompleted()
{
    _tween.Remove({this, &CustomTweenSequenceAction::OnTweenCompleted});
    HandleActionCompleted();
    SetAsComplete();
}

void CustomTweenSequenceAction::Play()
{
    if (_tween)
        _tween.Play();
    else
    {
        StartAnimation();
        if (!_tween)
            return;
    }
    ASequenceAction::Play();
}

void CustomTweenSequenceAction::Pause()
{
    _tween.Pause();
    ASequenceAction::Pause();
}

void CustomTweenSequenceAction::Complete(bool)
{
    if (IsCompleted())
        return;
    if (!_tween)
        StartAnimation();
    if (_tween)
    {
        _tween.Remove({this, &CustomTweenSequenceAction::OnTweenCompleted});
        _tween.Complete();
        HandleActionCompleted();
    }
    if (!IsCompleted())
        SetAsComplete();
}

void CustomTweenSequenceAction::Kill(bool complete)
{
    if (IsCompleted())
        return;
    _tween.Kill(complete);
    ASequenceAction::Kill(complete);
}

void CustomTweenSequenceAction::OnTimeScaleChanged()
{
    _tween.TimeScale(TimeScale());
}

} // namespace velk
