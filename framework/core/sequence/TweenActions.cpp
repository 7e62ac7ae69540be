#include "framework/core/sequence/TweenActions.h"

namespace velk
{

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
    if (IsIdle() && !ConsumeDelay(GetLocalDeltaTime(parentDeltaTime)))
        Play();
    if (IsPlaying() && !_tween.IsActive()) // killed, perhaps with its target: no callback reports that
        Complete();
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
    Tween tween = _tween; // a copy, since the completion handler still uses `_tween`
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
    if (!ConsumeDelay(DeltaTime) && IsIdle())
        Play();
    if (IsPlaying() && !_tween.IsActive())
    {
        HandleActionCompleted();
        SetAsComplete();
    }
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
