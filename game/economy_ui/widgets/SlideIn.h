#pragma once

#include "engine/motion/Animator.h"
#include "engine/motion/ObjectTweens.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/shell/layout/TransformUtils.h"
#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

enum class SlideState
{
    In = 0,
    Out = 1
};

// A part of a window that moves in and out on its own.
class SlideIn : public Component
{
public:
    static void Describe(TypeBuilder<SlideIn>& type);

    float SlideInDelay = 0, SlideOutDelay = 0; // seconds

    void SetStateIn() { Jump(SlideState::In); }
    void SetStateOut() { Jump(SlideState::Out); }
    void TweenSlideIn(float delayOffset);
    void TweenSlideOut(float delayOffset);

protected:
    virtual void SetStateInImpl() = 0;
    virtual void SetStateOutImpl() = 0;
    virtual Tween SlideInImpl() = 0; // empty if something else moves it
    virtual Tween SlideOutImpl() = 0;

    float Duration = 0.5f;

private:
    void Jump(SlideState state);
    SlideState _currentTargetState = SlideState::In;
    Ease _slideInTween = Ease::OutBack, _slideOutTween = Ease::InBack;
};

// Slides to the nearer side of the screen.
class SlideInHorizontal : public SlideIn
{
public:
    void OnCreate() override;

protected:
    void SetStateInImpl() override { Owner().SetAnchoredPosition(_inPosition); }
    void SetStateOutImpl() override { Owner().SetAnchoredPosition(_outPosition); }
    Tween SlideInImpl() override { return TweenAnchoredPosition(Owner(), _inPosition, Duration); }
    Tween SlideOutImpl() override { return TweenAnchoredPosition(Owner(), _outPosition, Duration); }

private:
    glm::vec2 _inPosition{0.f}, _outPosition{0.f};
};

class SlideInScale : public SlideIn, public IGrowsWhenShown
{
public:
    static void Describe(TypeBuilder<SlideInScale>& type)
    {
        type.Base<SlideIn>().Implements<IGrowsWhenShown>();
    }

protected:
    void SetStateInImpl() override { Owner().SetLocalScale(1); }
    void SetStateOutImpl() override { Owner().SetLocalScale(0); }
    Tween SlideInImpl() override { return TweenScale(Owner(), 1, Duration); }
    Tween SlideOutImpl() override { return TweenScale(Owner(), 0, Duration / 2); }
};

// Leaves the movement to an animator.
class SlideInAnimator : public SlideIn
{
public:
    static void Describe(TypeBuilder<SlideInAnimator>& type);

protected:
    void SetStateInImpl() override { Animate(true, true); }
    void SetStateOutImpl() override { Animate(false, true); }
    Tween SlideInImpl() override;
    Tween SlideOutImpl() override;

private:
    void Animate(bool isIn, bool skip);
    Ref<Animator> _animator;
    std::string _animatorStateBool, _animatorSkipTrigger;
    bool _invert = false;
};

class BaseAutoSlideIn : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<BaseAutoSlideIn>& type);

    // The further right and up it is, the later it slides in and the earlier it slides out.
    void InitDelays();

protected:
    static inline const glm::vec2 DefaultMultiplierByAxis{0.12f, 0.33f};
    virtual glm::vec2 MultiplierByAxis() const { return DefaultMultiplierByAxis; }
    virtual float AdditionalSlideInDelay() const { return 0; }

    Ref<game::SlideIn> SlideIn; // if null, the one on the same object
    float ExtraSlideInDelay = 0;
};

// Slides in and out with its window. Parts that are shown together follow each other closely.
class AutoSlideInView : public BaseAutoSlideIn
{
public:
    static bool UseWindowRevealAnims();

    void OnLinked(IParentViewBehaviour& parent) override;
    void OnUnlinked() override;
    using BaseAutoSlideIn::OnShowView;
    void OnShowView(BaseParentViewBehaviour* parentView) override;

protected:
    glm::vec2 MultiplierByAxis() const override { return {0.45f, 0.8f}; }

private:
    void QueueSlideIn();
    void QueueSlideOut();
    static Routine Synchronise(bool isSlidingIn);

    Ref<WindowControllerExtended> _parentWindow;
};

// Fades a group in, some time after it is shown.
class DelayedFadeIn : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<DelayedFadeIn>& type);
    void OnShow() override;

private:
    Ref<CanvasGroup> _targetCanvasGroup;            // if null, the one on the same object
    float _fadeInDelay = 2.2f, _fadeInDuration = 1; // seconds
    float _targetAlpha = 1;
    bool _interactable = true, _blocksRaycasts = true;
};

} // namespace game
