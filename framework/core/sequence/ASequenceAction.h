#pragma once

#include "engine/core/Signal.h"
#include "framework/core/Engine.h"

namespace velk
{

class Sequence;

// One timed step. A container updates it each frame: first its delay runs down (seconds, then frames),
// then it plays until it is complete, and the container disposes it. `Reset` makes it ready again.
// Made with `Make<...>()` and held by `Ref`s.
class ASequenceAction : public Tracked
{
public:
    using Callback = Event<ASequenceAction&>;

    // Containers find the action by these; the action itself doesn't use them.
    int ID = 0;
    std::string StringID;
    Ref<Tracked> ObjectID;

    Callback OnPlay, OnPause, OnComplete, OnKill, OnDisposed;

    bool IsPlaying() const { return _isPlaying; }
    bool IsPaused() const { return _isPaused; }
    bool IsCompleted() const { return _isCompleted; }
    bool IsActive() const { return _isActive; } // false once disposed
    Sequence* ParentSequence() const { return _parentSequence; }

    float Delay() const { return _delay; }
    void SetDelay(float seconds) { _delay = _remainingDelay = seconds; }
    int FrameDelay() const { return _frameDelay; }
    void SetFrameDelay(int frames) { _frameDelay = _remainingFrameDelay = frames; }
    float RemainingDelay() const { return _remainingDelay; }

    // Local scale times those of all containers above.
    float TimeScale() const { return _timeScale; }
    float LocalTimeScale() const { return _localTimeScale; }
    virtual void SetLocalTimeScale(float scale);

    virtual void Update(float parentDeltaTime) = 0;
    virtual void Play();
    virtual void Pause();
    virtual void Complete(bool withCallbacks = true);
    virtual void Kill(bool complete = false);

    // Makes the action ready to play again and removes its callbacks. An action that is still active keeps
    // its place and is first completed (`completeActiveTween`) or stopped. Returns true if the action was
    // disposed and so must be added to a container again.
    virtual bool Reset(float delay = 0, bool completeActiveTween = false, bool withCallbacks = false);
    virtual void Dispose();

    // Called when its container is destroyed: releases whatever keeps the action itself alive.
    virtual void Abandon() {}

    // For containers: an error in a step is logged and removes only that step.
    void UpdateGuarded(float parentDeltaTime);
    void PlayGuarded();
    void DisposeGuarded();

    virtual std::string PrintIDs() const;
    // The string ids of the containers, outermost first, then its own.
    std::vector<std::string> GetTrackPath() const;
    std::string PrintTrackPath(char divider = '.', char nullValueAs = '_') const;

protected:
    virtual void OnTimeScaleChanged() {}
    virtual void DisposeActionOnReset() {}
    virtual void SetAsComplete();
    // True while the delay lasts.
    virtual bool ConsumeDelay(float deltaTime);

    bool IsIdle() const { return !_isPlaying && !_isPaused && !_isCompleted; }
    float GetLocalDeltaTime(float parentDeltaTime) const { return parentDeltaTime * _localTimeScale; }
    void ClearCallbacks();

private:
    friend class Sequence;
    void SetParentTimeScale(float scale);
    void OnFailed();

    bool _isPlaying = false, _isPaused = false, _isCompleted = false, _isActive = true;
    float _timeScale = 1, _parentTimeScale = 1, _localTimeScale = 1;
    float _delay = 0, _remainingDelay = 0; // seconds
    int _frameDelay = 0, _remainingFrameDelay = 0;
    Weak<Sequence> _parentSequence;
};

using ISequenceAction = ASequenceAction;

} // namespace velk
