#pragma once

#include "engine/motion/Animator.h"
#include "framework/view/window/animation/APartsAnimationController.h"
#include "framework/view/window/animation/ATweenAnimation.h"

namespace velk
{

// One of several independent parts of a window's animation.
class AWindowAnimationSegment : public Component
{
public:
    static void Describe(TypeBuilder<AWindowAnimationSegment>& type);

    WindowAnimationState AnimationState() const { return _state; }
    bool IsAnimating() const
    {
        return _state == WindowAnimationState::Opening || _state == WindowAnimationState::Closing;
    }
    void SetToOpenedState();
    void SetToClosedState();
    // Return false, and report nothing, unless the segment is closed or opened, respectively.
    bool StartOpenAnimation();
    bool StartCloseAnimation();
    void FinishAnimation(); // jumps to the end and reports it

    // The animation has ended. Also called by the events of animation clips.
    virtual void OnOpenAnimationFinished();
    virtual void OnCloseAnimationFinished();

    Signal<> OnOpenAnimationFinishedSignal;
    Signal<> OnCloseAnimationFinishedSignal;

protected:
    virtual void ShowPose(bool opened) = 0;
    // Returns false if there is nothing to play.
    virtual bool Play(bool open) = 0;
    virtual void Stop() {}

private:
    WindowAnimationState _state = WindowAnimationState::Opened;
};

// Plays a list of segments.
class WindowAnimationController : public APartsAnimationController
{
public:
    static void Describe(TypeBuilder<WindowAnimationController>& type);

    std::vector<Ref<AWindowAnimationSegment>> AnimationSegments;

    void OnCreate() override;

private:
    void ShowPose(bool opened) override;
    bool HasOpeningParts() const override { return !AnimationSegments.empty(); }
    void StartParts(bool open) override;
    void StopParts() override;
};

// Plays an animator, which needs a parameter that opens it, the states "OpenIdle" and "ClosedIdle", and
// events at the end of its clips that call the segment's finished operations.
class WindowAnimationBridge : public AWindowAnimationSegment
{
public:
    static void Describe(TypeBuilder<WindowAnimationBridge>& type);

    Ref<engine::Animator> Animator;
    bool SkipAnimation = false;
    std::string AnimatorOpenParam = "isOpen";
    std::string AnimatorSkipParameter = "skipAnim";

private:
    void ShowPose(bool opened) override;
    bool Play(bool open) override;
};

// Moves one object with tween animations.
class WindowTweenSegments : public AWindowAnimationSegment
{
public:
    static void Describe(TypeBuilder<WindowTweenSegments>& type);

    Ref<SceneObject> AnimationTarget;
    std::vector<Ref<ATweenAnimation>> TweenAnimations;

private:
    void ShowPose(bool opened) override;
    bool Play(bool open) override;
    void Stop() override;
    void OnTweenFinished();

    std::vector<Tween> _currentTweeners;
    int _remainingCallbacks = 0;
};

} // namespace velk
