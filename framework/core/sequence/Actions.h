#pragma once

#include <memory>

#include "engine/core/Routine.h"
#include "framework/core/sequence/ASequenceAction.h"

// Base classes for the game's timed steps, and small steps that are ready to use. Those that play tweens are
// in TweenActions.h.
namespace velk
{

// Advances its routine once in each update while it plays, whatever the routine waits for. It completes when
// the routine ends.
//
//     Routine RoutineMethod() override
//     {
//         for (_time = 0; _time < 2; _time += DeltaTime)
//             co_await NextFrame();
//     }
class ARoutineSequenceAction : public ASequenceAction
{
public:
    void Update(float parentDeltaTime) override;
    void Play() override;
    void Complete(bool withCallbacks = true) override; // doesn't call HandleRoutineCompleted
    void Kill(bool complete = false) override;
    bool Reset(float delay = 0, bool completeActiveTween = false, bool withCallbacks = false) override;
    void Abandon() override { _activeRoutine = nullptr; } // it would keep the action alive

protected:
    virtual Routine RoutineMethod() = 0;
    virtual void HandleRoutineStarted() {}
    virtual void HandleRoutineCompleted() {}

    float DeltaTime = 0; // of this update, scaled by the action's time scale

private:
    std::shared_ptr<Routine> _activeRoutine;
};

// Waits until the predicate returns false.
class WaitWhileSequenceAction : public ARoutineSequenceAction
{
public:
    explicit WaitWhileSequenceAction(Func<bool> keepWaiting) : _keepWaitingPredicate(std::move(keepWaiting))
    {
    }

protected:
    Routine RoutineMethod() override;

private:
    Func<bool> _keepWaitingPredicate;
};

// Waits until other code sets `IsFinished`.
class WaitingSequenceAction : public ARoutineSequenceAction
{
public:
    bool IsFinished = false;

protected:
    Routine RoutineMethod() override;
};

// Acts once when its delay is over.
class ADelayedSequenceAction : public ASequenceAction
{
public:
    explicit ADelayedSequenceAction(float delay = 0) { SetDelay(delay); }
    explicit ADelayedSequenceAction(int delayInFrames) { SetFrameDelay(delayInFrames); }
    void Update(float parentDeltaTime) override;
    void Complete(bool withCallbacks = true) override;

protected:
    virtual void InvokeAction(bool withCallbacks = true) = 0;
};

class CallbackSequenceAction : public ADelayedSequenceAction
{
public:
    explicit CallbackSequenceAction(Action<> callback, float delay = 0)
        : ADelayedSequenceAction(delay), _callback(std::move(callback))
    {
    }
    CallbackSequenceAction(Action<> callback, int delayInFrames)
        : ADelayedSequenceAction(delayInFrames), _callback(std::move(callback))
    {
    }
    void Dispose() override;

protected:
    void InvokeAction(bool withCallbacks = true) override;

private:
    Action<> _callback;
    bool _isCalling = false;
};

} // namespace velk
