#include "framework/view/window/animation/WindowAnimationSegments.h"

namespace velk
{

// ---- Segment ------------------------------------------------------------------------------------

void AWindowAnimationSegment::Describe(TypeBuilder<AWindowAnimationSegment>& type)
{
    type.Base<Component>()
        .Operation("OnOpenAnimationFinished", &AWindowAnimationSegment::OnOpenAnimationFinished)
        .Operation("OnCloseAnimationFinished", &AWindowAnimationSegment::OnCloseAnimationFinished);
}

void AWindowAnimationSegment::SetToOpenedState()
{
    _state = WindowAnimationState::Opened;
    ShowPose(true);
}

void AWindowAnimationSegment::SetToClosedState()
{
    _state = WindowAnimationState::Closed;
    ShowPose(false);
}

bool AWindowAnimationSegment::StartOpenAnimation()
{
    if (_state != WindowAnimationState::Closed)
        return false;
    _state = WindowAnimationState::Opening;
    if (!Play(true))
        OnOpenAnimationFinished();
    return true;
}

bool AWindowAnimationSegment::StartCloseAnimation()
{
    if (_state != WindowAnimationState::Opened)
        return false;
    _state = WindowAnimationState::Closing;
    if (!Play(false))
        OnCloseAnimationFinished();
    return true;
}

void AWindowAnimationSegment::FinishAnimation()
{
    if (!IsAnimating())
        return;
    Stop();
    const bool open = _state == WindowAnimationState::Opening;
    ShowPose(open);
    open ? OnOpenAnimationFinished() : OnCloseAnimationFinished();
}

void AWindowAnimationSegment::OnOpenAnimationFinished()
{
    _state = WindowAnimationState::Opened;
    OnOpenAnimationFinishedSignal.Dispatch();
}

void AWindowAnimationSegment::OnCloseAnimationFinished()
{
    _state = WindowAnimationState::Closed;
    OnCloseAnimationFinishedSignal.Dispatch();
}

// ---- Controller ---------------------------------------------------------------------------------

void WindowAnimationController::Describe(TypeBuilder<WindowAnimationController>& type)
{
    type.Base<APartsAnimationController>().Field("segments", &WindowAnimationController::AnimationSegments);
}

void WindowAnimationController::OnCreate()
{
    std::erase(AnimationSegments, nullptr);
    for (const Ref<AWindowAnimationSegment>& segment : AnimationSegments)
    {
        segment->OnOpenAnimationFinishedSignal.Add({this, &WindowAnimationController::PartFinished});
        segment->OnCloseAnimationFinishedSignal.Add({this, &WindowAnimationController::PartFinished});
    }
}

void WindowAnimationController::ShowPose(bool opened)
{
    for (const Ref<AWindowAnimationSegment>& segment : AnimationSegments)
        opened ? segment->SetToOpenedState() : segment->SetToClosedState();
}

void WindowAnimationController::StartParts(bool open)
{
    for (const Ref<AWindowAnimationSegment>& segment : AnimationSegments)
    {
        PartStarted();
        const bool started = open ? segment->StartOpenAnimation() : segment->StartCloseAnimation();
        if (!started)
            PartFinished(); // already there, so there is nothing to wait for
    }
}

void WindowAnimationController::StopParts()
{
    for (const Ref<AWindowAnimationSegment>& segment : AnimationSegments)
        segment->FinishAnimation();
}

// ---- Animator -----------------------------------------------------------------------------------

void WindowAnimationBridge::Describe(TypeBuilder<WindowAnimationBridge>& type)
{
    type.Base<AWindowAnimationSegment>()
        .Field("animator", &WindowAnimationBridge::Animator)
        .Field("skip", &WindowAnimationBridge::SkipAnimation)
        .Field("openParameter", &WindowAnimationBridge::AnimatorOpenParam)
        .Field("skipParameter", &WindowAnimationBridge::AnimatorSkipParameter);
}

void WindowAnimationBridge::ShowPose(bool opened)
{
    if (!Animator)
        return;
    Animator->SetBool(AnimatorOpenParam, opened);
    Animator->Play(opened ? "OpenIdle" : "ClosedIdle");
}

bool WindowAnimationBridge::Play(bool open)
{
    if (!Animator || !Animator->IsActiveAndEnabled() || !Animator->HasParameter(AnimatorOpenParam))
        return false;
    if (Animator->HasParameter(AnimatorSkipParameter))
        Animator->SetBool(AnimatorSkipParameter, SkipAnimation);
    Animator->SetBool(AnimatorOpenParam, open);
    return true;
}

// ---- Tweens -------------------------------------------------------------------------------------

void WindowTweenSegments::Describe(TypeBuilder<WindowTweenSegments>& type)
{
    type.Base<AWindowAnimationSegment>()
        .Field("target", &WindowTweenSegments::AnimationTarget)
        .Field("animations", &WindowTweenSegments::TweenAnimations);
}

void WindowTweenSegments::ShowPose(bool opened)
{
    for (const Ref<ATweenAnimation>& animation : TweenAnimations)
        if (AnimationTarget && animation)
            opened ? animation->SetToEndState(*AnimationTarget)
                   : animation->SetToStartState(*AnimationTarget);
}

bool WindowTweenSegments::Play(bool open)
{
    const Action<> finished{this, &WindowTweenSegments::OnTweenFinished};
    for (const Ref<ATweenAnimation>& animation : TweenAnimations)
        if (AnimationTarget && animation)
            _currentTweeners.push_back(open ? animation->Animate(*AnimationTarget, finished)
                                            : animation->AnimateBack(*AnimationTarget, finished));
    _remainingCallbacks = int(_currentTweeners.size());
    return _remainingCallbacks > 0;
}

void WindowTweenSegments::OnTweenFinished()
{
    if (--_remainingCallbacks > 0)
        return;
    _currentTweeners.clear();
    AnimationState() == WindowAnimationState::Opening ? OnOpenAnimationFinished()
                                                      : OnCloseAnimationFinished();
}

void WindowTweenSegments::Stop()
{
    for (const Tween& tween : std::exchange(_currentTweeners, {}))
        tween.Kill();
}

} // namespace velk
