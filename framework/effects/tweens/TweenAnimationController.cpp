#include "framework/effects/tweens/TweenAnimationController.h"

namespace velk
{

void TweenAnimationController::Describe(TypeBuilder<TweenAnimationController>& type)
{
    using This = TweenAnimationController;
    type.Base<Component>()
        .Implements<ITweenPreview>()
        .Field("description", &This::_Description)
        .Field("loops", &This::_Loops)
        .Field("loopType", &This::_LoopType)
        .Field("offset", &This::_Offset)
        .Field("timeScale", &This::_TimeScale)
        .Field("ignoreTimeScale", &This::_IgnoreEngineTimeScale)
        .Field("update", &This::_UpdateTime)
        .Field("onAwake", &This::_OnAwake)
        .Field("onStart", &This::_OnStart)
        .Field("onEnable", &This::_OnEnable)
        .Field("onDisable", &This::_OnDisable)
        .Field("onDestroy", &This::_OnDestroy)
        .Field("sequence", &This::_Sequence)
        .Operation("Play", &This::Play)
        .Operation("Kill", &This::Kill)
        .Operation("Resume", &This::Resume)
        .Operation("Pause", &This::Pause)
        .Operation("Rewind", &This::Rewind);
}

Tween TweenAnimationController::CreateSequence()
{
    // Kept beyond its end, so that it can still be rewound; an endless one ends with this component.
    const Tween sequence = Tween::Sequence();
    sequence.Pause().Keep().Target(this).Update(_UpdateTime).Unscaled(_IgnoreEngineTimeScale);
    for (const Ref<ITweenSequenceSegment>& segment : _Sequence)
        if (segment)
            segment->AddToSequence(sequence);
    sequence.Loops(_Loops, _LoopType).TimeScale(_TimeScale);
    if (_Offset > 0)
        sequence.Goto(_Offset);
    return sequence;
}

void TweenAnimationController::Play()
{
    Kill();
    _playing = CreateSequence();
    _playing.Play();
}

void TweenAnimationController::Kill()
{
    _playing.Kill();
    _playing = {};
}

void TweenAnimationController::ExecutePlayAction(PlayAction action)
{
    switch (action)
    {
    case PlayAction::None:
        return;
    case PlayAction::PlayOrResume:
        return _playing ? Resume() : Play();
    case PlayAction::PlayOrRestart:
        return Play();
    }
    throw ArgumentOutOfRange("action");
}

void TweenAnimationController::ExecuteStopAction(StopAction action)
{
    switch (action)
    {
    case StopAction::None:
        return;
    case StopAction::Rewind:
        return Rewind();
    case StopAction::Pause:
        return Pause();
    case StopAction::RewindAndPause:
        Rewind();
        return Pause();
    case StopAction::Kill:
        return Kill();
    }
    throw ArgumentOutOfRange("action", std::to_string(int(action)));
}

} // namespace velk
