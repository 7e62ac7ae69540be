#pragma once

#include "framework/effects/tweens/TweenSequenceSegments.h"

namespace velk
{

// For tools that show an animation without playing the game.
class ITweenPreview
{
public:
    virtual ~ITweenPreview() = default;
};

// An animation that a designer built from segments. By default it loops as long as its object is active.
//
//     "TweenAnimationController": { "sequence": [
//         { "type": "TweenSequenceSegment", "target": "Icon",
//           "do": { "type": "TransformScaleTweenAction", "to": [1.1, 1.1, 1], "duration": 0.4 } } ] }
class TweenAnimationController : public Component, public ITweenPreview
{
public:
    static void Describe(TypeBuilder<TweenAnimationController>& type);

    enum class PlayAction
    {
        None,
        PlayOrResume,
        PlayOrRestart
    };
    enum class StopAction
    {
        None,
        Rewind,
        Pause,
        RewindAndPause,
        Kill
    };

    bool IsLoopSequence() const { return _Loops != 0; }
    bool IsPlaying() const { return _playing.IsPlaying(); }
    bool IsPaused() const { return IsInitialized() && !_playing.IsPlaying() && !_playing.IsComplete(); }
    bool IsInitialized() const { return _playing && _playing.IsStarted(); }

    Tween CreateSequence(); // neither played nor kept

    void Play(); // always from the start
    void Kill();
    void Resume() { _playing.Play(); }
    void Pause() { _playing.Pause(); }
    void Rewind() { _playing.Rewind(); }

    void ExecutePlayAction(PlayAction action);
    void ExecuteStopAction(StopAction action);

    void OnCreate() override { ExecutePlayAction(_OnAwake); }
    void OnEnable() override { ExecutePlayAction(_OnEnable); }
    void OnStart() override { ExecutePlayAction(_OnStart); }
    void OnDisable() override { ExecuteStopAction(_OnDisable); }
    void OnDestroy() override { ExecuteStopAction(_OnDestroy); }

private:
    std::string _Description; // a designer's note
    int _Loops = -1;
    LoopType _LoopType = LoopType::Restart;
    float _Offset = 0; // seconds into the sequence at which it begins
    float _TimeScale = 1;
    bool _IgnoreEngineTimeScale = false;
    TweenUpdate _UpdateTime = TweenUpdate::Normal;
    PlayAction _OnAwake = PlayAction::None;
    PlayAction _OnStart = PlayAction::None;
    PlayAction _OnEnable = PlayAction::PlayOrRestart;
    StopAction _OnDisable = StopAction::Kill;
    StopAction _OnDestroy = StopAction::None;
    TweenSegments _Sequence;

    Tween _playing;
};

} // namespace velk
