#pragma once

#include <memory>

#include "engine/core/Routine.h"
#include "framework/core/sequence/ASequenceAction.h"

// Bases of the game's timed steps, and the small steps that are ready to use. Those that play tweens stand
// in TweenActions.h.
namespace velk
{

// Goes one step on in each update in which it plays; what the routine waits for is ignored. It completes
// when the routine ends.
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
    void Complete(bool withCallbacks = true) override; // without HandleRoutineCompleted
    void Kill(bool complete = false) override;
    bool Reset(float delay = 0, bool completeActiveTween = false, bool withCallbacks = false) override;
    void Abandon() override { _activeRoutine = nullptr; } // which would keep its action

protected:
    virtual Routine RoutineMethod() = 0;
    virtual void HandleRoutineStarted() {}
    virtual void HandleRoutineCompleted() {}

    float DeltaTime = 0; // of this update, scaled as the action is

private:
    std::shared_ptr<Routine> _activeRoutine;
};

// Until the predicate says false.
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

// Until somebody sets `IsFinished`.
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
