#include "game/shell/layout/AnimatedLayout.h"

#include "engine/motion/UiTweens.h"

namespace game
{

void AnimatedLayout::Describe(TypeBuilder<AnimatedLayout>& type)
{
    using Self = AnimatedLayout;
    type.Base<Component>()
        .Field("canvasGroup", &Self::_canvasGroup)
        .Field("content", &Self::AnimatedTransform)
        .Field("size", &Self::PreferredSize)
        .Field("inDuration", &Self::AnimateInDuration)
        .Field("outDuration", &Self::AnimateOutDuration)
        .Field("sizeDelay", &Self::SizeAnimationDelay)
        .Field("fadeRatio", &Self::FadeAnimationRatio)
        .Field("moveY", &Self::MoveDeltaY);
}

void AnimatedLayout::OnCreate()
{
    Component::OnCreate();
    _layoutElement = Get<LayoutElement>();
    AnimatedTransform->SetAnchoredPosition(glm::vec2(AnimatedTransform->AnchoredPosition().x, MoveDeltaY));
}

void AnimatedLayout::AnimateIn(Action<> onComplete)
{
    _currentSequence.Kill(true);
    const float fadeDuration = AnimateInDuration * FadeAnimationRatio;
    Tween sequence = Tween::Sequence();
    sequence.Append(
        TweenAnchoredPosition(*AnimatedTransform, Along::Y, 0, AnimateInDuration).Ease(Ease::OutQuad));
    sequence.Insert(AnimateInDuration - fadeDuration, TweenFade(*_canvasGroup, 1, fadeDuration));
    sequence.Insert(0,
                    TweenPreferredSize(*_layoutElement, PreferredSize, AnimateInDuration - SizeAnimationDelay)
                        .Ease(Ease::InOutCubic));
    Run(sequence, std::move(onComplete));
}

void AnimatedLayout::AnimateOut(Action<> onComplete)
{
    _currentSequence.Kill(true);
    Tween sequence = Tween::Sequence();
    sequence.Append(TweenAnchoredPosition(*AnimatedTransform, Along::Y, MoveDeltaY, AnimateOutDuration)
                        .Ease(Ease::InQuad));
    sequence.Insert(0, TweenFade(*_canvasGroup, 0, AnimateOutDuration * FadeAnimationRatio));
    sequence.Insert(SizeAnimationDelay,
                    TweenPreferredSize(*_layoutElement, {0, 0}, AnimateOutDuration - SizeAnimationDelay)
                        .Ease(Ease::InOutCubic));
    Run(sequence, std::move(onComplete));
}

void AnimatedLayout::Run(const Tween& sequence, Action<> onComplete)
{
    _currentSequence = sequence;
    sequence.Target(this).OnComplete({this, [this, onComplete] {
                                          _currentSequence = nullptr;
                                          onComplete();
                                      }});
}

} // namespace game
