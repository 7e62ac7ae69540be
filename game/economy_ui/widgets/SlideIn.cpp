#include "game/economy_ui/widgets/SlideIn.h"

#include "engine/core/RunStatic.h"
#include "engine/motion/UiTweens.h"
#include "engine/ui/Canvas.h"
#include "framework/core/scene/RectTransformExtensions.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/shell/boot/MergerGame.h"

namespace game
{
namespace
{

// Seconds
constexpr float FirstSlideInDelay = 0.3f;
constexpr float MaxDelayBetweenSlideIns = 0.1f;
constexpr float MaxDelayBetweenSlideOuts = 0.05f;

constexpr float OutOffset = 50; // beyond the edge

struct Pending
{
    Ref<SlideIn> Part;
    float Delay;
};

RunStatic<std::vector<Pending>> SlideIns, SlideOuts;
RunStatic<std::optional<bool>> RevealAnims;

} // namespace

// ---- One part ---------------------------------------------------------------------------------------

void SlideIn::Describe(TypeBuilder<SlideIn>& type)
{
    type.Base<Component>()
        .Field("easeIn", &SlideIn::_slideInTween)
        .Field("easeOut", &SlideIn::_slideOutTween)
        .Field("duration", &SlideIn::Duration);
}

void SlideIn::Jump(SlideState state)
{
    _currentTargetState = state;
    Tween::KillOf(&Owner());
    if (state == SlideState::In)
        SetStateInImpl();
    else
        SetStateOutImpl();
}

void SlideIn::TweenSlideIn(float delayOffset)
{
    if (std::exchange(_currentTargetState, SlideState::In) == SlideState::In)
        return;
    Tween::KillOf(&Owner());
    if (Tween tween = SlideInImpl())
        tween.Ease(_slideInTween).Delay(SlideInDelay + delayOffset);
}

void SlideIn::TweenSlideOut(float delayOffset)
{
    if (std::exchange(_currentTargetState, SlideState::Out) == SlideState::Out)
        return;
    Tween::KillOf(&Owner());
    if (Tween tween = SlideOutImpl())
        tween.Ease(_slideOutTween).Delay(SlideOutDelay + delayOffset);
}

void SlideInHorizontal::OnCreate()
{
    SlideIn::OnCreate();
    const float side = Owner().Position().x >= 0 ? 1.f : -1.f;
    _inPosition = glm::vec2(Owner().AnchoredPosition());
    _outPosition = _inPosition + glm::vec2(side * (Owner().Size().x + OutOffset), 0);
}

void SlideInAnimator::Describe(TypeBuilder<SlideInAnimator>& type)
{
    type.Base<SlideIn>()
        .Field("animator", &SlideInAnimator::_animator)
        .Field("state", &SlideInAnimator::_animatorStateBool)
        .Field("skip", &SlideInAnimator::_animatorSkipTrigger)
        .Field("invert", &SlideInAnimator::_invert);
}

void SlideInAnimator::Animate(bool isIn, bool skip)
{
    _animator->SetBool(_animatorStateBool, isIn != _invert);
    if (skip)
        _animator->SetTrigger(_animatorSkipTrigger);
    else
        _animator->ResetTrigger(_animatorSkipTrigger);
}

Tween SlideInAnimator::SlideInImpl()
{
    Animate(true, false);
    return {};
}

Tween SlideInAnimator::SlideOutImpl()
{
    Animate(false, false);
    return {};
}

// ---- Order among the others -------------------------------------------------------------------------

void BaseAutoSlideIn::Describe(TypeBuilder<BaseAutoSlideIn>& type)
{
    type.Base<AViewBehaviour>()
        .Field("slideIn", &BaseAutoSlideIn::SlideIn)
        .Field("extraDelay", &BaseAutoSlideIn::ExtraSlideInDelay);
}

void BaseAutoSlideIn::InitDelays()
{
    const Canvas* canvas = Canvas::Of(Owner());
    if (!canvas)
        return;
    const Rect screen = GetScreenRect(canvas->Owner());
    const glm::vec2 position =
        glm::clamp((GetScreenRect(Owner()).Center() - screen.Min) / screen.Size, glm::vec2(0), glm::vec2(1));
    const glm::vec2 weight = MultiplierByAxis();
    const float extra = ExtraSlideInDelay + AdditionalSlideInDelay();
    SlideIn->SlideInDelay = extra + position.x * weight.x + position.y * weight.y;
    SlideIn->SlideOutDelay = ((1 - position.x) * weight.x - extra + (1 - position.y) * weight.y) / 2;
}

bool AutoSlideInView::UseWindowRevealAnims()
{
    if (!*RevealAnims)
        if (const RemoteConfigValue value =
                RemoteConfigFetcher::GetValueImmediately("use_window_reveal_anims");
            value.HasValue())
            *RevealAnims = value.Or(false);
    return RevealAnims->value_or(false);
}

void AutoSlideInView::OnLinked(IParentViewBehaviour& parent)
{
    BaseAutoSlideIn::OnLinked(parent);
    if (!SlideIn)
        SlideIn = Get<game::SlideIn>();
    _parentWindow =
        dynamic_cast<WindowControllerExtended*>(GetParentViewBehaviour(ViewBehaviourParentType::Root));
    if (_parentWindow)
        _parentWindow->SignalOnWindowClosing.Add({this, &AutoSlideInView::QueueSlideOut});
}

void AutoSlideInView::OnUnlinked()
{
    if (_parentWindow)
        _parentWindow->SignalOnWindowClosing.Remove({this, &AutoSlideInView::QueueSlideOut});
    _parentWindow = nullptr;
    BaseAutoSlideIn::OnUnlinked();
}

void AutoSlideInView::OnShowView(BaseParentViewBehaviour* parentView)
{
    if (!UseWindowRevealAnims())
        return;
    BaseAutoSlideIn::OnShowView(parentView);
    SlideIn->SetStateOut();
    MergerGame::Instance()->DoOnNextFrame({this, &AutoSlideInView::QueueSlideIn});
}

void AutoSlideInView::QueueSlideIn()
{
    InitDelays();
    SlideIns->push_back({SlideIn, SlideIn->SlideInDelay});
    if (SlideIns->size() == 1)
        MergerGame::Instance()->Start(Synchronise(true));
}

void AutoSlideInView::QueueSlideOut()
{
    const Ref<AGame> game = AGame::Instance();
    if (!UseWindowRevealAnims() || !game || !GetCanvasCamera(Owner())) // null while the game quits
        return;
    InitDelays();
    SlideOuts->push_back({SlideIn, SlideIn->SlideOutDelay});
    if (SlideOuts->size() == 1)
        game->Start(Synchronise(false));
}

// Keeps the order of the parts and shortens long gaps between them.
Routine AutoSlideInView::Synchronise(bool isSlidingIn)
{
    co_await EndOfFrame();
    std::vector<Pending> parts = std::exchange(isSlidingIn ? *SlideIns : *SlideOuts, {});
    std::ranges::stable_sort(parts, {}, &Pending::Delay);
    const float maxGap = isSlidingIn ? MaxDelayBetweenSlideIns : MaxDelayBetweenSlideOuts;
    float start = 0, previous = 0;
    for (size_t i = 0; i < parts.size(); ++i)
    {
        const auto& [part, delay] = parts[i];
        start = i == 0 ? std::min(isSlidingIn ? FirstSlideInDelay : 0, delay)
                       : start + std::min(maxGap, delay - previous);
        previous = delay;
        if (!part)
            continue;
        if (isSlidingIn)
            part->TweenSlideIn(start - delay);
        else
            part->TweenSlideOut(start - delay);
    }
}

// ---- Fading -----------------------------------------------------------------------------------------

void DelayedFadeIn::Describe(TypeBuilder<DelayedFadeIn>& type)
{
    using Self = DelayedFadeIn;
    type.Base<AViewBehaviour>()
        .Field("target", &Self::_targetCanvasGroup)
        .Field("delay", &Self::_fadeInDelay)
        .Field("duration", &Self::_fadeInDuration)
        .Field("alpha", &Self::_targetAlpha)
        .Field("interactable", &Self::_interactable)
        .Field("blocksRaycasts", &Self::_blocksRaycasts);
}

void DelayedFadeIn::OnShow()
{
    AViewBehaviour::OnShow();
    if (!_targetCanvasGroup)
        _targetCanvasGroup = &Owner().GetOrAdd<CanvasGroup>();
    CanvasGroup& group = *_targetCanvasGroup;
    Tween::KillOf(&group);
    group.SetAlpha(0);
    group.SetInteractable(false);
    group.SetBlocksRaycasts(false);
    Tween::Sequence()
        .Interval(_fadeInDelay)
        .Callback({this,
                   [this] {
                       _targetCanvasGroup->SetInteractable(_interactable);
                       _targetCanvasGroup->SetBlocksRaycasts(_blocksRaycasts);
                   }})
        .Append(TweenFade(group, _targetAlpha, _fadeInDuration))
        .Target(&group);
}

} // namespace game
