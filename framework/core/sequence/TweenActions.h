#pragma once

#include "engine/motion/Tween.h"
#include "framework/core/sequence/ASequenceAction.h"

namespace velk
{

// Plays an existing tween, which is paused until then.
class TweenSequenceAction : public ASequenceAction
{
public:
    explicit TweenSequenceAction(Tween tween, float delay = 0);

    // Plays another tween next. Returns true if the action was disposed and so must be added again; one that
    // is still active keeps its place.
    bool Reset(Tween tween, float delay = 0, bool completeActiveTween = false, bool withCallbacks = false);
    using ASequenceAction::Reset;

    void Update(float parentDeltaTime) override;
    void Play() override;
    void Pause() override;
    void Complete(bool withCallbacks = true) override;
    void Kill(bool complete = false) override;

protected:
    TweenSequenceAction() = default; // the subclass calls SetTween
    void SetTween(Tween tween);

    virtual void HandleTweenCompleted() {}
    void OnTimeScaleChanged() override;
    void DisposeActionOnReset() override;

private:
    void OnTweenCompleted();
    Tween _tween;
};

// Makes its tween when it starts.
class CustomTweenSequenceAction : public ASequenceAction
{
public:
    void Update(float parentDeltaTime) override;
    void Play() override;
    void Pause() override;
    void Complete(bool withCallbacks = true) override;
    void Kill(bool complete = false) override;

protected:
    // Returns false if there is nothing to animate; the action is then complete.
    virtual bool TryGetAnimation(Tween& tween) = 0;
    virtual void HandleActionCompleted() = 0;
    void OnTimeScaleChanged() override;

    float DeltaTime = 0;

private:
    void StartAnimation();
    void OnTweenCompleted();
    Tween _tween;
};

} // namespace velk
